namespace Game;

/// <summary>All creatures of the player, what they are doing, and a mode in which many can be sent away at once.</summary>
public class AllUnit_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, AvailableBtn, BanishModeBtn, BanishBtn, TipBtn }

    public enum Images
    {
        BG, TouchGuard, AvailableCheck, BanishModeCheck, StateBaby, StateNest, StateHurt, StateHunt, StateLoot, StateRaid, StateTribe, StateFavorite,
    }

    public enum Texts { UnitCountText }

    /// <summary>So many farewells leave a bone flying; more would only cover each other.</summary>
    const int BoneEffects = 9;

    static readonly Color BanishGround = new(1, 234 / 255f, 230 / 255f);

    static readonly (Images Image, Define.StateType State)[] States =
    [
        (Images.StateNest, Define.StateType.Nest), (Images.StateHunt, Define.StateType.Hunt), (Images.StateLoot, Define.StateType.Loot),
        (Images.StateRaid, Define.StateType.Raid), (Images.StateHurt, Define.StateType.Hurt),
    ];

    /// <summary>In the order in which they were marked.</summary>
    readonly List<int> _banishList = [];
    bool _isBanishMode;
    RecyclingList _unitScroll = null!;
    UI_SlotBtn.BanishSetting _banishSetting = null!;
    UI_TagFilter _tagFilter = null!;
    SceneObject _stateCountRoot = null!, _banishHint = null!, _empty = null!;
    Unit[] _unitListTemp = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _stateCountRoot = Object.FindChild("StateCount")!;
        _banishHint = Object.FindChild("BanishHint")!;
        _empty = Object.FindChild("Empty")!;
        _tagFilter = Object.GetInChildren<UI_TagFilter>(inactive: true)!;
        _banishSetting = new UI_SlotBtn.BanishSetting
        {
            IsBanishMode = () => _isBanishMode,
            BanishSelect = BanishSelect,
            IsBanish = unit => _banishList.Contains(unit.UnitId),
        };
        _unitScroll = Util.FindChild<RecyclingList>(Object, "Body", true)!;
        _unitScroll.Fill += OnUnitSlotFill;

        GetButton(Buttons.AvailableBtn).AddButtonEvent(CheckAvailableButton);
        GetButton(Buttons.BanishModeBtn).AddButtonEvent(OnOffBanishMode);
        GetButton(Buttons.BanishBtn).AddButtonEvent(BanishCheck);
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_ZorvikState_Popup>();
    }

    public override void Init()
    {
        base.Init();
        SetBanishMode(false);
        GetImage(Images.AvailableCheck).Object.Active = Services.Unit.IsUnitAvailable;
        _tagFilter.Init(() => Settings.UnitTagFilter, tag =>
        {
            Settings.UnitTagFilter = tag;
            Prefs.Save();
        }, canSelectAll: true, canHideAll: false, onSelectTag: () => RefreshUI(true));
        this.SetListener(GameObserverType.Data.UnitDatas, () => RefreshUI(true));
    }

    public override void Reset() => _isBanishMode = false;

    // --- The list

    /// <param name="keepRefresh">Stays where the player has scrolled to.</param>
    public void RefreshUI(bool keepRefresh)
    {
        _unitListTemp = Services.Unit.GetUnits(Services.Unit.IsUnitAvailable, tagFilter: true);
        _unitScroll.RecycleAll();
        if (keepRefresh) _unitScroll.Refresh(_unitListTemp.Length);
        else _unitScroll.Init(_unitListTemp.Length);
        _empty.Active = _unitListTemp.Length == 0;
        GetTextMesh(Texts.UnitCountText).Text = Services.Unit.GetUnitCountToString();
        _banishHint.Active = _isBanishMode;
        _stateCountRoot.Active = !_isBanishMode;
        CountStates();
    }

    /// <summary>Over the whole herd, whatever the list leaves out.</summary>
    void CountStates()
    {
        var all = Services.Unit.GetUnits(available: false, tagFilter: false);
        foreach (var (image, state) in States) ShowCount(image, all.Count(unit => unit.UnitState == state));
        ShowCount(Images.StateBaby, all.Count(unit => unit.Info is { IsGrowthCompleted: false }));
        ShowCount(Images.StateFavorite, all.Count(unit => Me.IsFavoriteUnit(unit.UnitId)));
        // Who is on the tribe map is told there.
        ShowCount(Images.StateTribe, 0);
    }

    void ShowCount(Images image, int count)
    {
        var counter = GetImage(image).Object;
        counter.Active = count > 0;
        counter.GetInChildren<Label>(inactive: true)!.Text = $"{count}";
    }

    void OnUnitSlotFill(int index, SceneObject row)
    {
        var slot = row.Get<UI_SlotBtn>()!;
        slot.Init();
        slot.SetSlotButtonInfo(_unitListTemp[index], _banishSetting);
    }

    void CheckAvailableButton()
    {
        Services.Unit.SetUnitAvailable(!Services.Unit.IsUnitAvailable);
        GetImage(Images.AvailableCheck).Object.Active = Services.Unit.IsUnitAvailable;
        RefreshUI(false);
    }

    public void CheckTipReddot() => GetButton(Buttons.TipBtn).CheckTipReddot<Tip_ZorvikState_Popup>();

    // --- Farewells

    public void OnOffBanishMode() => SetBanishMode(!_isBanishMode);

    void SetBanishMode(bool isOn)
    {
        _isBanishMode = isOn;
        _banishList.Clear();
        GetImage(Images.BG).Color = isOn ? BanishGround : Color.White;
        GetImage(Images.BanishModeCheck).Object.Active = isOn;
        GetButton(Buttons.BanishBtn).Object.Active = isOn;
        RefreshUI(false);
    }

    /// <summary>A marked one is let go again; a favourite needs another yes.</summary>
    UI_SlotBtn.ChooseCheckType BanishSelect(Unit unit)
    {
        if (_banishList.Remove(unit.UnitId)) return UI_SlotBtn.ChooseCheckType.CONTAIN;
        if (Me.IsFavoriteUnit(unit.UnitId)) return UI_SlotBtn.ChooseCheckType.FAVORITE;
        _banishList.Add(unit.UnitId);
        return UI_SlotBtn.ChooseCheckType.SUCCESS;
    }

    /// <summary>Once is enough: a second mark would outlive the tap that takes the first one away.</summary>
    public void AddBanishUnit_FavoriteCheck(int unitId)
    {
        if (_isBanishMode && !_banishList.Contains(unitId)) _banishList.Add(unitId);
    }

    /// <summary>A pair has to stay.</summary>
    public void BanishCheck()
    {
        var grown = Me.UnitDatas.Count - Services.Unit.GetBabyCount();
        var leaving = _banishList.Count(id => Me.GetUnit(id) is { IsGrowthCompleted: true });
        if (grown - leaving >= Breeding.KeptAtHome) UI.ShowPopupUI<SelectQ_Popup>()?.SetType(Define.ChooseType.MultiBanish);
        else UI.ShowTextNotify("warning_all_zorvik_dead");
    }

    /// <summary>The player has said yes.</summary>
    public void MultiBanish()
    {
        int[] ids = [.. _banishList];
        Api.RemoveUnit(ids).OnResult((ok, reply) =>
        {
            if (!ok) return;
            Me.RemoveUnits(ids);
            foreach (var (i, id) in ids.Index()) Services.Unit.RemoveUnit_Client_Id(id, isBoneEffect: i < BoneEffects);
            Services.Breed.TakeConsumedFood(reply);
            if (IsAlive) SetBanishMode(false);
        });
    }
}
