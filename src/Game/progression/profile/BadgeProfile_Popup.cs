namespace Game;

/// <summary>The badges that the player owns, and the five on show.</summary>
public class BadgeProfile_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, EquipBadgeBtn, UnequipBadgeBtn }
    public enum Images { TouchGuard, SelectedBadgeImage }
    public enum Texts { SelectedBadgeNameText, SelectedBadgeDescText, HintText }

    const int LeastCells = 15;

    SceneObject _representative = null!, _owned = null!;
    ScrollView? _scroll;
    Medal? selectedBadges;
    int selectedId = -1;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _representative = Object.GetInChildren<UI_RepresentativeBadgesBeacon>(inactive: true)!.Object;
        _owned = Object.GetInChildren<UI_OwnedBadgeBeacon>(inactive: true)!.Object;
        _scroll = Object.GetInChildren<ScrollView>(inactive: true);
        GetButton(Buttons.EquipBadgeBtn).AddButtonEvent(OnClickAddBadgeToRep);
        GetButton(Buttons.UnequipBadgeBtn).AddButtonEvent(OnClickRemoveBadgeFromRep);
        this.SetListener(GameObserverType.Game.RepresentativeMedalsChange, () => UpdateUI(true));
    }

    public override void Init()
    {
        base.Init();
        UpdateUI(false);
    }

    /// <param name="isMoved">The badge that has just moved stands out for a moment.</param>
    public void UpdateUI(bool isMoved)
    {
        GetImage(Images.SelectedBadgeImage).Sprite = Pictures.Load<Sprite>("Transparent");
        GetTextMesh(Texts.SelectedBadgeNameText).Text = GetTextMesh(Texts.SelectedBadgeDescText).Text = "";
        GetTextMesh(Texts.HintText).Object.Active = true;
        ShowActions(canEquip: false, canUnequip: false);

        foreach (var (i, cell) in _representative.GetAllInChildren<UI_BadgeSlot>(inactive: true).Index())
        {
            cell.Reset();
            if (i >= Me.SelectMedals.Count || Me.Medals.Find(medal => medal.Id == Me.SelectMedals[i]) is not { } medal) continue;
            Fill(cell, medal, shown => Select(shown, isOnShow: true), isMoved, pops: true);
        }

        var position = _scroll?.ContentPosition;
        foreach (var cell in _owned.Children.ToList()) Pictures.Destroy(cell);
        var count = 0;
        foreach (var medal in Me.Medals.Where(medal => !Me.SelectMedals.Contains(medal.Id)))
        {
            if (AddCell() is { } cell) Fill(cell, medal, owned => Select(owned, isOnShow: false), isMoved, pops: false);
            count++;
        }
        for (; count < LeastCells; count++) AddCell();
        if (position is { } at) _scroll!.ContentPosition = at;
    }

    UI_BadgeSlot? AddCell() => Pictures.Instantiate("OwnedBadge", _owned)?.GetInChildren<UI_BadgeSlot>(inactive: true);

    void Fill(UI_BadgeSlot cell, Medal medal, Action<Medal> click, bool isMoved, bool pops)
    {
        var standsOut = isMoved && medal.Id == selectedId;
        cell.SettingSlot(medal, click, pops && !standsOut);
        cell.Init();
        if (standsOut) cell.Object.ScaleTo(1.1f, 0.15f).Ease(Ease.InOutSine).Loops(2, thereAndBack: true);
    }

    void ShowActions(bool canEquip, bool canUnequip) =>
        (GetButton(Buttons.EquipBadgeBtn).Object.Active, GetButton(Buttons.UnequipBadgeBtn).Object.Active) = (canEquip, canUnequip);

    void Select(Medal medal, bool isOnShow)
    {
        OnClickBadgeSlot(medal);
        ShowActions(!isOnShow, isOnShow);
    }

    public void OnClickBadgeSlot(Medal? medal)
    {
        if (medal == null) return;
        selectedBadges = medal;
        if (Pictures.GetMedalData(medal.Type) is not { } data) return;
        GetTextMesh(Texts.HintText).Object.Active = false;
        GetTextMesh(Texts.SelectedBadgeNameText).Say(data.NameKey);
        GetTextMesh(Texts.SelectedBadgeDescText).Say(data.DescKey);
        GetImage(Images.SelectedBadgeImage).Sprite = data.GetIcon((int)medal.Tier);
    }

    public void OnClickAddBadgeToRep()
    {
        if (selectedBadges is not { } badge || Me.Medals.TrueForAll(medal => medal.Id != badge.Id)) return;
        if (Me.SelectMedals.Count >= Define.RepresentativeBadgeMaxCount) UI.ShowTextNotify("full_representative_badges");
        else Choose([.. Me.SelectMedals.Where(id => id != badge.Id), badge.Id], badge);
    }

    public void OnClickRemoveBadgeFromRep()
    {
        if (selectedBadges is { } badge) Choose([.. Me.SelectMedals.Where(id => id != badge.Id)], badge);
    }

    /// <summary>A refused choice leaves everything as it was, so that it can be made again.</summary>
    void Choose(List<int> ids, Medal moved)
    {
        var before = Me.SelectMedals;
        Me.SelectMedals = ids;
        KeepGuard(true);
        Api.SelectMedals([.. ids]).OnResult((ok, _) =>
        {
            if (ok) selectedId = moved.Id;
            else Me.SelectMedals = before;
            if (IsAlive) KeepGuard(false);
            if (ok) GameObserver.Call(GameObserverType.Game.RepresentativeMedalsChange);
        });
    }
}
