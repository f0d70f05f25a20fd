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
    RecyclingList _unitScroll = null!;
    SceneObject _sortBtnSet = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _unitScroll = Util.FindChild<RecyclingList>(Object, "Body", true)!;
        _unitScroll.Fill += OnUnitSlotFill;
        _sortBtnSet = Object.FindChild("SortBtnSet")!;
        GetButton(Buttons.ChooseBtn).AddButtonEvent(OnChoose);
        GetButton(Buttons.SortBtn).AddButtonEvent(() => OnOffSortView(true));
        GetButton(Buttons.UI_UnitSort).AddButtonEvent(() => OnOffSortView(false));
        GetButton(Buttons.AutoSelectHighBtn).AddButtonEvent(() => AutoSelect(high: true));
        GetButton(Buttons.AutoSelectLowBtn).AddButtonEvent(() => AutoSelect(high: false));
        GetButton(Buttons.AscendingBtn).AddButtonEvent(() => SortUnitList((Define.SortType)Settings.PostApocalypseUnitSortType, !Settings.IsPostApocalypseUnitSortAscending));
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

    void OnUnitSlotFill(int index, SceneObject row) => row.Get<PostApocalypseUnitSlotBtn>()!.SetSlotButtonInfo(new(_unitList[index]),
        isChosen: _chooseUnitList.Contains(_unitList[index]), onTap: slot =>
        {
            if (_isMultiMode) Toggle(slot);
        });

    void Toggle(PostApocalypseUnitSlotBtn slot)
    {
        var id = slot.Unit.UnitId;
        if (_chooseUnitList.Remove(id)) slot.ShowChosen(false);
        else if (_chooseUnitList.Count >= Limit) UI.ShowTextNotify("noti_text_29");
        else if (Me.IsFavoriteUnit(id)) UI.Ask(Define.ChooseType.FavoriteCheck, () => Choose(slot));
        else Choose(slot);
    }

    void Choose(PostApocalypseUnitSlotBtn slot)
    {
        _chooseUnitList.Add(slot.Unit.UnitId);
        slot.ShowChosen(true);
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

/// <summary>A creature in that list.</summary>
public class PostApocalypseUnitSlotBtn : Component
{
    static readonly Color Chosen = new(196 / 255f, 1, 252 / 255f);

    public PostApocalypseUnitData Unit { get; private set; } = null!;

    void Write(string label, string text) => Object.FindChild(label)!.Get<Label>()!.Text = text;

    public void SetSlotButtonInfo(PostApocalypseUnitData unit, bool isChosen, Action<PostApocalypseUnitSlotBtn> onTap)
    {
        Unit = unit;
        Write("NameText", unit.Name);
        Write("LevelText", $"Lv{unit.UnitLv}");
        Write("HPText", unit.Hurt < 1 ? $"{unit.Hp}" : $"<color=#FF2F2F>{unit.GetCurrentHP()}</color>");
        Write("DamageText", $"{unit.Damage}");
        Write("SpeedText", $"{unit.Speed}");
        Object.FindChild("FavoriteIcon")!.Active = Me.IsFavoriteUnit(unit.UnitId);
        Object.GetInChildren<UI_UnitImage>(inactive: true)!.SetUnitInfo(unit.Skin);
        Get<Button>()!.AddButtonEvent(() => onTap(this));
        ShowChosen(isChosen);
    }

    public void ShowChosen(bool isChosen)
    {
        Get<Image>()!.Color = isChosen ? Chosen : Color.White;
        Object.FindChild("StateIcon")!.Active = isChosen;
    }
}
