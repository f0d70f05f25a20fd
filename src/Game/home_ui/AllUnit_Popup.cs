namespace Game;

/// <summary>All creatures of the player, what they are doing, and a mode in which many can be sent away at once.</summary>
public class AllUnit_Popup : UnitList_Popup
{
    public new enum Buttons { BGExitBtn, AvailableBtn, BanishModeBtn, BanishBtn, TipBtn }

    public new enum Images
    {
        BG, TouchGuard, AvailableCheck, BanishModeCheck, StateBaby, StateNest, StateHurt, StateHunt, StateLoot, StateRaid, StateTribe, StateFavorite,
    }

    public enum Texts { UnitCountText }

    /// <summary>So many farewells leave a bone flying; more would only cover each other.</summary>
    const int BoneEffects = 9;

    const int Few = 4;

    static readonly Color BanishGround = new(1, 234 / 255f, 230 / 255f);

    static readonly (Images Image, Define.StateType State)[] States =
    [
        (Images.StateNest, Define.StateType.Nest), (Images.StateHunt, Define.StateType.Hunt), (Images.StateLoot, Define.StateType.Loot),
        (Images.StateRaid, Define.StateType.Raid), (Images.StateHurt, Define.StateType.Hurt),
    ];

    /// <summary>In the order in which they were marked.</summary>
    readonly List<int> _banishList = [];
    bool _isBanishMode;
    UI_SlotBtn.BanishSetting _banishSetting = null!;
    SceneObject _stateCountRoot = null!, _banishHint = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _stateCountRoot = Part("StateCount");
        _banishHint = Part("BanishHint");
        _banishSetting = new UI_SlotBtn.BanishSetting
        {
            IsBanishMode = () => _isBanishMode,
            BanishSelect = BanishSelect,
            IsBanish = unit => _banishList.Contains(unit.UnitId),
        };
        GetButton(Buttons.BanishModeBtn).AddButtonEvent(OnOffBanishMode);
        GetButton(Buttons.BanishBtn).AddButtonEvent(BanishCheck);
    }

    public override void Init()
    {
        base.Init();
        SetBanishMode(false);
    }

    public override void Reset() => _isBanishMode = false;

    // --- The list

    public override void RefreshUI(bool keepRefresh)
    {
        base.RefreshUI(keepRefresh);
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

    protected override Unit[] ListedUnits(bool isAvailable) => Services.Unit.GetUnits(isAvailable, tagFilter: true);

    protected override void Fill(UI_SlotBtn row, Unit unit) => row.SetSlotButtonInfo(unit, _banishSetting);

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
        if (_banishList.Count == 0)
        {
            SetBanishMode(false);
            return;
        }
        var grown = Me.UnitDatas.Count - Services.Unit.GetBabyCount();
        var leaving = _banishList.Count(id => Me.GetUnit(id) is { IsGrowthCompleted: true });
        if (grown - leaving >= Breeding.KeptAtHome) AskForAll();
        else UI.ShowTextNotify("warning_all_zorvik_dead");
    }

    /// <summary>A filter may hide some of them, so the question tells how many leave, and who, when they are few.</summary>
    void AskForAll()
    {
        var question = UI.ShowPopupUI<SelectQ_Popup>();
        question.SetType(Define.ChooseType.MultiBanish);
        question.SetText($"{Words.GetDynamicText("banish_count", $"{_banishList.Count}")}<br>{Words.GetText("selectq_2")}");
        if (_banishList.Count <= Few) question.ShowNames(_banishList.Select(id => Me.GetUnit(id)?.Name ?? ""));
    }

    /// <summary>The player has said yes.</summary>
    public void MultiBanish()
    {
        int[] ids = [.. _banishList];
        Api.RemoveUnit(ids).OnResult((ok, _) =>
        {
            if (!ok) return;
            Me.RemoveUnits(ids);
            foreach (var (i, id) in ids.Index()) Services.Unit.RemoveUnit_Client_Id(id, isBoneEffect: i < BoneEffects);
            if (IsAlive) SetBanishMode(false);
        });
    }
}
