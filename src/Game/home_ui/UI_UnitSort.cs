namespace Game;

/// <summary>The order of all lists of creatures. It is remembered, and every list follows it.</summary>
public class UI_UnitSort : Component
{
    static readonly (Define.SortType Type, string Key)[] _keys =
    [
        (Define.SortType.Name, "name"), (Define.SortType.Level, "level"), (Define.SortType.HP, "hp"), (Define.SortType.Damage, "damage"),
        (Define.SortType.Speed, "speed"), (Define.SortType.Recent, "recent"), (Define.SortType.Favorite, "favorite"),
        (Define.SortType.Mating, "mating_time"),
    ];

    Label _sortBtnText = null!;
    Overlay _ascendingIcon = null!;
    Menu _menu = null!;

    /// <summary>Another key or another direction.</summary>
    public event Action? OnChanged;

    protected override void OnCreate()
    {
        var (sortBtn, ascendingBtn, list) = (Object.Child(0)!, Object.Child(1)!, Object.Child(2)!);
        _sortBtnText = sortBtn.Child(0)!.Get<Label>()!;
        _ascendingIcon = ascendingBtn.Get<Overlay>()!;
        _menu = new Menu(Get<Button>()!, list);
        sortBtn.Get<Button>()!.AddButtonEvent(() => _menu.Toggle());
        ascendingBtn.Get<Button>()!.AddButtonEvent(OnAscendingSort);
        foreach (var (i, (type, _)) in _keys.Index()) list.Child(i)!.Get<Button>()!.AddButtonEvent(() => OnSort(type));
        RefreshUI();
    }

    public void RefreshUI()
    {
        RefreshSortText((Define.SortType)Settings.UnitSortType);
        ShowDirection(Settings.UnitAscendingSort == 0);
    }

    public void RefreshSortText(Define.SortType type)
    {
        if (_keys.FirstOrDefault(key => key.Type == type).Key is { } text) _sortBtnText.Say(text);
    }

    public void RefreshAscendingBtn(bool isAscending)
    {
        Settings.UnitAscendingSort = isAscending ? 0 : 1;
        ShowDirection(isAscending);
    }

    void ShowDirection(bool isAscending) =>
        _ascendingIcon.Sprite = Pictures.Load<Sprite>(isAscending ? "AscendingImage" : "DescendingImage");

    public void OnOffExitBtn(bool isOn) => _menu.Show(isOn);

    /// <summary>A new key begins with its greatest.</summary>
    public void OnSort(Define.SortType type)
    {
        OnOffExitBtn(false);
        if (type != (Define.SortType)Settings.UnitSortType) Sort(type, isAscending: false);
    }

    public void OnAscendingSort() => Sort((Define.SortType)Settings.UnitSortType, Settings.UnitAscendingSort == 1);

    void Sort(Define.SortType type, bool isAscending)
    {
        RefreshSortText(type);
        Services.Unit.SortUnitList(type, isAscending);
        RefreshAscendingBtn(isAscending);
        Unit.PopupRefresh();
        OnChanged?.Invoke();
        Prefs.Save();
    }
}
