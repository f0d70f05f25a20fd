namespace Game;

/// <summary>Prey, and what it yields.</summary>
public class HuntTargetInfo_Popup : FieldInfo_Popup
{
    const float MetalScale = 0.8f, Spacing = 10;

    static readonly Color _boosted = new(0.8862745f, 0.32941177f, 0.18431373f), _plain = Tones.Ink;

    public new enum Buttons { HuntBtn }
    public new enum Images { Item1Icon, Item2Icon, Item5Slot, Item2feverIcon, Item3feverIcon, Item4feverIcon, Item5feverIcon }

    public enum Texts
    {
        TargetNameText, TargetLevelText, Item1CountText, Item1BoostText, Item2CountText, Item3CountText, Item4CountText, Item5CountText,
        MiniGameItemText, MiniGameLevelText, Item2BoostText, Item3BoostText, Item4BoostText, Item5BoostText,
    }

    public enum Panels { NormalPanel, MiniGamePanel }

    SceneObject[] _slots = [];
    Grid _gridGroup = null!;
    Sprite? _defaultBGSpr;
    HuntTarget _target = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _defaultBGSpr = GetImage(BubblePopup.Images.BG).Sprite;
        _slots = [.. Enumerable.Range(1, 5).Select(number => Part($"Item{number}Slot"))];
        _gridGroup = Object.GetInChildren<Grid>(inactive: true)!;
        GetButton(Buttons.HuntBtn).AddButtonEvent(FollowTarget);
    }

    public void SetTarget(HuntTarget target)
    {
        _target = target;
        PlaceOver(target.Object.Position);
        var (prey, isGold) = (target.TargetData, target.TargetData.UnitType == FieldEnemyType.MINIGAME);
        GetObject(Panels.NormalPanel).Active = !isGold;
        GetObject(Panels.MiniGamePanel).Active = isGold;
        GetImage(BubblePopup.Images.BG).Sprite = isGold ? Pictures.Load<Sprite>("Target_Gold_UI") : _defaultBGSpr;
        if (isGold) ShowGold(prey);
        else ShowPrey(prey);
    }

    // --- Ordinary prey

    void ShowPrey(FieldEnemy prey)
    {
        GetTextMesh(Texts.TargetNameText).Say(Define.HuntTargetNameKeys[prey.TargetType]);
        GetTextMesh(Texts.TargetLevelText).Text = $"Lv{prey.GetLevel()}";
        ShowFood(prey);
        ShowMetal(Hunting.GetMost(Define.ItemType.Metal, Me.Map.Level, prey.TargetIndex) > 0);
        GetImage(Images.Item2Icon).Sprite = Pictures.GetItemSprite(Define.ItemType.Thatch, Define.EggType.NORMAL);
        foreach (var (place, type) in Hunting.Resources.Index()) ShowResource(place, type, Hunting.GetMost(type, Me.Map.Level, prey.TargetIndex));
    }

    void ShowFood(FieldEnemy prey)
    {
        var (food, scale) = (Hunting.GetFood(prey, Me.Map.Level), Hunting.GetFoodScale(Me));
        var isBoosted = scale != 1;
        GetImage(Images.Item1Icon).Sprite = Pictures.Load<Sprite>(isBoosted ? "Food_Fever_icon" : "Food_Icon");
        var count = GetTextMesh(Texts.Item1CountText);
        (count.Text, count.Color) = ($"{food * scale:F0}", isBoosted ? _boosted : _plain);
        GetTextMesh(Texts.Item1BoostText).Text = isBoosted ? $"({food})" : "";
    }

    /// <summary>Five kinds stand closer than four.</summary>
    void ShowMetal(bool isShown)
    {
        _slots[^1].Active = isShown;
        _gridGroup.Spacing = isShown ? -Spacing : Spacing;
        foreach (var slot in _slots) slot.LocalScale = new Vector3(isShown ? MetalScale : 1);
    }

    void ShowResource(int place, Define.ItemType type, int most)
    {
        var (scale, count, boost) = (Hunting.GetResourceScale(Me, type), GetTextMesh(Texts.Item2CountText + place), GetTextMesh(Texts.Item2BoostText + place));
        var isBoosted = scale > 1;
        (count.Text, count.Color) = (Words.Range(Hunting.Raise(1, scale), Hunting.Raise(most, scale)), isBoosted ? _boosted : _plain);
        boost.Text = $"({Words.Range(1, most)})";
        boost.Object.Active = GetImage(Images.Item2feverIcon + place).Object.Active = isBoosted;
    }

    // --- Gold prey

    void ShowGold(FieldEnemy prey)
    {
        GetTextMesh(Texts.MiniGameLevelText).Text = $"Lv{prey.GetLevel()}";
        var coming = Me.Map.HuntingData.Count(hunt => hunt.TargetIndex >= Hunting.FirstGold
            && Hunting.IsSuccess(hunt.GetTarget(), hunt.UnitIds.Select(id => Me.GetUnit(id)?.Status)));
        var isLimit = Me.Map.DailyCoin + coming >= DataRepository.Event.MiniGameData.DailyGetCoinCount;
        GetObject(Panels.MiniGamePanel).Part("Limit").Active = isLimit;
        GetTextMesh(Texts.MiniGameItemText).SayWords(isLimit
            ? Words.GetText("gold_coin_limit")
            : $"{Words.GetText("minigamecoin")} {Words.Embed("x 1")}");
    }

    // --- On to the hunt

    public void FollowTarget()
    {
        if (Me.GetHuntingUnitGroupCount() >= Trips.MostHunts) UI.ShowTextNotify("noti_text_11");
        else Leave(arrived => Services.Input.CamFollowHuntTarget(_target.Object.Position, arrived), ShowHuntSetting);
    }

    void ShowHuntSetting() => UI.ShowPopupUI<HuntSetting_Popup>().SetTarget(_target);
}
