namespace Game;

/// <summary>The order of the ice box.</summary>
public class UI_IceBoxSort : SortMenu<Define.IceBoxSortType>
{
    public enum Buttons
    {
        SortBtn, AscendingBtn, IndexSortBtn, NameSortBtn, LevelSortBtn, HPSortBtn, DamageSortBtn, SpeedSortBtn, FavoriteSortBtn,
    }

    public enum Texts { SortText }
    public enum Transforms { SortBtnSet }

    protected override (Define.IceBoxSortType Type, Enum Button, string Key)[] Keys { get; } =
    [
        (Define.IceBoxSortType.Index, Buttons.IndexSortBtn, "default"), (Define.IceBoxSortType.Name, Buttons.NameSortBtn, "name"),
        (Define.IceBoxSortType.Level, Buttons.LevelSortBtn, "zorvik_level"), (Define.IceBoxSortType.HP, Buttons.HPSortBtn, "hp"),
        (Define.IceBoxSortType.Damage, Buttons.DamageSortBtn, "damage"), (Define.IceBoxSortType.Speed, Buttons.SpeedSortBtn, "speed"),
        (Define.IceBoxSortType.Favorite, Buttons.FavoriteSortBtn, "favorite"),
    ];

    protected override Define.IceBoxSortType Current
    {
        get => (Define.IceBoxSortType)Settings.IceBoxSortType;
        set => Settings.IceBoxSortType = (int)value;
    }

    protected override bool IsDescending { get => Settings.IceBoxAscendingSort == 1; set => Settings.IceBoxAscendingSort = value ? 1 : 0; }
}
