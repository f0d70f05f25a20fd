namespace Game;

/// <summary>The order of the ice box. It is remembered.</summary>
public class UI_IceBoxSort : UI_Base
{
    public enum Buttons
    {
        SortBtn, AscendingBtn, IndexSortBtn, NameSortBtn, LevelSortBtn, HPSortBtn, DamageSortBtn, SpeedSortBtn, FavoriteSortBtn,
    }

    public enum Texts { SortText }
    public enum Transforms { SortBtnSet }

    static readonly (Define.IceBoxSortType Type, Buttons Button, string Key)[] Keys =
    [
        (Define.IceBoxSortType.Index, Buttons.IndexSortBtn, "default"), (Define.IceBoxSortType.Name, Buttons.NameSortBtn, "name"),
        (Define.IceBoxSortType.Level, Buttons.LevelSortBtn, "zorvik_level"), (Define.IceBoxSortType.HP, Buttons.HPSortBtn, "hp"),
        (Define.IceBoxSortType.Damage, Buttons.DamageSortBtn, "damage"), (Define.IceBoxSortType.Speed, Buttons.SpeedSortBtn, "speed"),
        (Define.IceBoxSortType.Favorite, Buttons.FavoriteSortBtn, "favorite"),
    ];

    Menu _menu = null!;
    Action? onSortChanged;
    bool _init;

    static Define.IceBoxSortType Current => (Define.IceBoxSortType)Settings.IceBoxSortType;

    public override void Init()
    {
        if (!_init) FirstSetting();
        RefreshUI();
    }

    void FirstSetting()
    {
        _init = true;
        BindControls();
        _menu = new Menu(Get<Button>()!, GetTransform(Transforms.SortBtnSet));
        GetButton(Buttons.SortBtn).AddButtonEvent(() => OnOffExitBtn(true));
        GetButton(Buttons.AscendingBtn).AddButtonEvent(OnAscendingSort);
        foreach (var (type, button, _) in Keys) GetButton(button).AddButtonEvent(() => OnSort(type));
    }

    public void Setting(Action changed) => onSortChanged = changed;

    public void RefreshUI()
    {
        RefreshSortText(Current);
        RefreshAscendingBtn();
    }

    public void RefreshSortText(Define.IceBoxSortType type)
    {
        if (Keys.FirstOrDefault(key => key.Type == type).Key is { } text) GetTextMesh(Texts.SortText).Say(text);
    }

    public void RefreshAscendingBtn() => GetButton(Buttons.AscendingBtn).Get<Overlay>()!.Sprite =
        Pictures.Load<Sprite>(Settings.IceBoxAscendingSort == 1 ? "DescendingImage" : "AscendingImage");

    public void OnOffExitBtn(bool isOn) => _menu.Show(isOn);

    public void OnSort(Define.IceBoxSortType type)
    {
        OnOffExitBtn(false);
        if (type == Current) return;
        Settings.IceBoxSortType = (int)type;
        RefreshUI();
        onSortChanged?.Invoke();
    }

    public void OnAscendingSort()
    {
        Settings.IceBoxAscendingSort = Settings.IceBoxAscendingSort == 1 ? 0 : 1;
        RefreshUI();
        onSortChanged?.Invoke();
    }
}
