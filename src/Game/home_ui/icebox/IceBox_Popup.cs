namespace Game;

/// <summary>Creatures that sleep in the ice, where they take no room at home. One by one or many at once they come and go.</summary>
public partial class IceBox_Popup : UI_Popup
{
    public enum Buttons { ExitBtn, TipBtn, ChangeLayoutBtn, MeltBtn, MeltConfirmBtn, MultiFreezeBtn, BackPanel, AutoSelectBtn }
    public enum Images { MeltModeCheck, Panel }
    public enum Texts { MeltModeText, IceBoxCountText }

    /// <summary>A place in the ice, and who lies there.</summary>
    public readonly record struct MappedUnitInfo(UnitInfo? unitInfo, int iceBoxIndex);

    /// <summary>By layout: side by side, or one below the other.</summary>
    static readonly string[] layoutTypeSpritePath = ["Grid_layout_icon", "Horizontal_layout_icon"];

    static readonly Dictionary<Define.IceBoxSortType, Func<UnitInfo?, UnitInfo?, bool, int>> Comparers = new()
    {
        [Define.IceBoxSortType.Name] = UnitManager.UnitCompare_Name,
        [Define.IceBoxSortType.Level] = UnitManager.UnitCompare_Level,
        [Define.IceBoxSortType.HP] = UnitManager.UnitCompare_HP,
        [Define.IceBoxSortType.Damage] = UnitManager.UnitCompare_Damage,
        [Define.IceBoxSortType.Speed] = UnitManager.UnitCompare_Speed,
        [Define.IceBoxSortType.Favorite] = UnitManager.UnitCompare_Favorite,
    };

    RecyclingList[] _scrolls = [];
    UI_TagFilter _tagFilter = null!;
    UI_IceBoxSort _unitSort = null!;
    int currentLayoutType;

    /// <summary>The places shown, in their order. A locked one follows them.</summary>
    public List<MappedUnitInfo> MappedIceBoxUnits { get; private set; } = [];

    RecyclingList Scroll => _scrolls[currentLayoutType];

    public override void FirstSetting()
    {
        base.FirstSetting();
        _tagFilter = Object.GetInChildren<UI_TagFilter>(inactive: true)!;
        _unitSort = Object.GetInChildren<UI_IceBoxSort>(inactive: true)!;
        _unitSort.RefreshUI();
        _unitSort.OnChanged += () => UpdateUI(true);
        _scrolls = [Part<RecyclingList>("Scroll_Grid"), Part<RecyclingList>("Scroll_Vertical")];
        foreach (var scroll in _scrolls) scroll.Fill += OnUnitSlotFill;
        _meltSetting = new UI_IceBoxSlot.MeltSetting { isMeltMode = () => _isMeltMode, meltSelect = MeltSelect, checkSelected = IsSelected };

        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_IceBox_Popup>();
        GetButton(Buttons.ChangeLayoutBtn).AddButtonEvent(ChangeLayout);
        GetButton(Buttons.MeltBtn).AddButtonEvent(OnOffMeltMode);
        GetButton(Buttons.MeltConfirmBtn).AddButtonEvent(Melt);
        GetButton(Buttons.AutoSelectBtn).AddButtonEvent(AutoMeltSelect);
        GetButton(Buttons.MultiFreezeBtn).AddButtonEvent(FreezeMany);
        GetButton(Buttons.BackPanel).AddButtonEvent(() =>
        {
            if (_isMeltMode) OnOffMeltMode();
        });
    }

    public override void Init()
    {
        base.Init();
        SetMeltMode(false);
        UpdateUI(true);
        _tagFilter.Init(() => Settings.IceBoxTagFilter, tag =>
        {
            Settings.IceBoxTagFilter = tag;
            Prefs.Save();
        }, canSelectAll: true, canHideAll: false, onSelectTag: () => UpdateUI(true));
        this.SetListener(GameObserverType.Data.IceUnitDatas, () => UpdateUI(true));
        this.SetListener(GameObserverType.Data.IceBoxCount, () => UpdateUI(true));
    }

    public void CheckTipReddot() => GetButton(Buttons.TipBtn).CheckTipReddot<Tip_IceBox_Popup>();

    // --- The places

    /// <param name="keepRefresh">Stays where the player has scrolled to.</param>
    public void UpdateUI(bool keepRefresh)
    {
        GenerateSortedIceBoxUnits();
        currentLayoutType = Math.Clamp(Settings.IceBoxLayoutType, 0, _scrolls.Length - 1);
        GetButton(Buttons.ChangeLayoutBtn).Get<Overlay>()!.Sprite = Pictures.Load<Sprite>(layoutTypeSpritePath[currentLayoutType]);
        foreach (var (i, scroll) in _scrolls.Index()) scroll.Object.Active = i == currentLayoutType;
        RefreshUI(keepRefresh);
    }

    public void RefreshUI(bool keepRefresh)
    {
        var places = MappedIceBoxUnits.Count + 1;
        Scroll.RecycleAll();
        if (keepRefresh) Scroll.Refresh(places);
        else Scroll.Init(places);
        GetTextMesh(Texts.IceBoxCountText).Text = $"{MappedIceBoxUnits.Count(place => place.unitInfo != null)} / {MappedIceBoxUnits.Count}";
        ShowMeltMode();
    }

    /// <summary>A group hides the others; free places always show.</summary>
    public void GenerateSortedIceBoxUnits()
    {
        var tag = Settings.IceBoxTagFilter;
        MappedIceBoxUnits = [.. Me.IceUnitDatas.Select((unit, place) => new MappedUnitInfo(unit, place))
            .Where(place => tag == -1 || place.unitInfo == null || place.unitInfo.Tag == tag)];
        SortUnitList((Define.IceBoxSortType)Settings.IceBoxSortType, Settings.IceBoxAscendingSort == 0);
    }

    /// <summary>Equals keep the order of their places.</summary>
    public void SortUnitList(Define.IceBoxSortType type, bool isAscending)
    {
        if (type == Define.IceBoxSortType.Index && isAscending) MappedIceBoxUnits.Reverse();
        else if (Comparers.TryGetValue(type, out var compare))
            MappedIceBoxUnits = [.. MappedIceBoxUnits.Order(Comparer<MappedUnitInfo>.Create((a, b) => compare(a.unitInfo, b.unitInfo, isAscending)))];
    }

    void OnUnitSlotFill(int index, SceneObject cell) =>
        cell.Get<UI_IceBoxSlot>()!.Init(index < MappedIceBoxUnits.Count ? MappedIceBoxUnits[index] : null, _meltSetting, () => UpdateUI(true));

    void ChangeLayout()
    {
        Settings.IceBoxLayoutType = currentLayoutType == 0 ? 1 : 0;
        UpdateUI(false);
    }

    // --- Into the ice

    /// <summary>The picker stays open until the server has answered.</summary>
    static void FreezeMany()
    {
        if (Me.GetEmptyIceBoxIndex() < 0)
        {
            UI.ShowTextNotify("freeze_max_noti");
            return;
        }
        var picker = UI.ShowPopupUI<UnitChoose_Popup>();
        picker.SetChooseMode(true);
        picker.SetChooseType(Define.ChooseType.FreezeUnit);
        picker.forceExit = false;
    }
}
