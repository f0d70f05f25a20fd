namespace Game;

/// <summary>Picks up to ten creatures for a group of the wasteland.</summary>
public class PostApocalypseUnitChoose_Popup : UI_Popup
{
    public enum Buttons
    {
        BGExitBtn, ChooseBtn, SortBtn, AscendingBtn, NameSortBtn, LevelSortBtn, HPSortBtn, DamageSortBtn, SpeedSortBtn, UI_UnitSort,
        AutoSelectHighBtn, AutoSelectLowBtn,
    }

    public enum Images { BG, TouchGuard }
    public enum Texts { SortText, UnitCountText }

    const int Limit = PostApocalypseDefine.GroupUnitCount;

    static readonly (Buttons Button, Define.SortType Type)[] _sorts =
    [
        (Buttons.NameSortBtn, Define.SortType.Name), (Buttons.LevelSortBtn, Define.SortType.Level), (Buttons.HPSortBtn, Define.SortType.HP),
        (Buttons.DamageSortBtn, Define.SortType.Damage), (Buttons.SpeedSortBtn, Define.SortType.Speed),
    ];

    readonly List<int> _chooseUnitList = [];
    List<int> _unitList = [];
    bool _isMultiMode;
    PostApocalypseUnitSlotBtn.PostApocalypseChooseSetting _chooseSetting = null!;
    RecyclingList _unitScroll = null!;
    SceneObject _sortBtnSet = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _chooseSetting = new()
        {
            ChooseSelect = ChooseSelect,
            IsMultiMode = () => _isMultiMode,
            IsChoose = unit => _chooseUnitList.Contains(unit.UnitId),
        };
        _unitScroll = Part<RecyclingList>("Body");
        _unitScroll.Fill += OnUnitSlotFill;
        _sortBtnSet = Part("SortBtnSet");
        GetButton(Buttons.ChooseBtn).AddButtonEvent(OnChoose);
        GetButton(Buttons.SortBtn).AddButtonEvent(() => OnOffSortView(true));
        GetButton(Buttons.UI_UnitSort).AddButtonEvent(() => OnOffSortView(false));
        GetButton(Buttons.AutoSelectHighBtn).AddButtonEvent(() => AutoSelect(high: true));
        GetButton(Buttons.AutoSelectLowBtn).AddButtonEvent(() => AutoSelect(high: false));
        GetButton(Buttons.AscendingBtn)
            .AddButtonEvent(() => SortUnitList((Define.SortType)Settings.PostApocalypseUnitSortType, !Settings.IsPostApocalypseUnitSortAscending));
        foreach (var (button, type) in _sorts) GetButton(button).AddButtonEvent(() => SortUnitList(type, ascending: false));
    }

    public override void Init()
    {
        base.Init();
        _chooseUnitList.Clear();
        OnOffSortView(false);
    }

    public void SetChooseMode(bool multi)
    {
        _isMultiMode = multi;
        GetButton(Buttons.ChooseBtn).Object.Active = multi;
    }

    public void SetUnitList(IEnumerable<int> ids, bool automatic)
    {
        _unitList = [.. ids];
        if (automatic) AutoSelect(high: true);
        SortUnitList((Define.SortType)Settings.PostApocalypseUnitSortType, Settings.IsPostApocalypseUnitSortAscending);
        GetTextMesh(Texts.UnitCountText).Text = $"{_unitList.Count}/{Services.Unit.MaxUnitCount}";
    }

    void OnOffSortView(bool isOn)
    {
        _sortBtnSet.Active = isOn;
        GetButton(Buttons.UI_UnitSort).Object.Active = isOn;
    }

    public void SortUnitList(Define.SortType type, bool ascending)
    {
        (Settings.PostApocalypseUnitSortType, Settings.IsPostApocalypseUnitSortAscending) = ((int)type, ascending);
        GetTextMesh(Texts.SortText).Say($"{type}".ToLowerInvariant());
        GetButton(Buttons.AscendingBtn).Get<Image>()!.Sprite = Pictures.Load<Sprite>(ascending ? "AscendingImage" : "DescendingImage");
        _unitList.Sort((a, b) => UnitManager.Compare(type, a, b, ascending));
        OnOffSortView(false);
        RefreshUI();
    }

    void RefreshUI()
    {
        _unitScroll.RecycleAll();
        _unitScroll.Init(_unitList.Count);
    }

    void OnUnitSlotFill(int index, SceneObject row) => row.Get<PostApocalypseUnitSlotBtn>()!.SetSlotButtonInfo(new(_unitList[index]), _chooseSetting);

    UI_SlotBtn.ChooseCheckType ChooseSelect(PostApocalypseUnitData unit)
    {
        if (_chooseUnitList.Remove(unit.UnitId)) return UI_SlotBtn.ChooseCheckType.CONTAIN;
        if (_chooseUnitList.Count >= Limit) return UI_SlotBtn.ChooseCheckType.FULL;
        if (Me.IsFavoriteUnit(unit.UnitId)) return UI_SlotBtn.ChooseCheckType.FAVORITE;
        _chooseUnitList.Add(unit.UnitId);
        return UI_SlotBtn.ChooseCheckType.SUCCESS;
    }

    /// <summary>The player sends it all the same.</summary>
    public void AddChooseUnit_FavoriteCheck(PostApocalypseUnitData unit)
    {
        if (!_chooseUnitList.Contains(unit.UnitId)) _chooseUnitList.Add(unit.UnitId);
    }

    void AutoSelect(bool high)
    {
        _chooseUnitList.Clear();
        SortUnitList(Define.SortType.Level, ascending: !high);
        _chooseUnitList.AddRange(_unitList.Where(id => !Me.IsFavoriteUnit(id)).Take(Limit));
        RefreshUI();
    }

    /// <summary>They take their places in the group that is being put together.</summary>
    void OnChoose()
    {
        UI.PostApocalypseSetUnit?.SetSelectedUnits(_chooseUnitList);
        Exit();
    }
}
