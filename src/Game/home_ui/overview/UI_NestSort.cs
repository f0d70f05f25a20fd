namespace Game;

/// <summary>The order of the nests.</summary>
public class UI_NestSort : SortMenu<Define.NestSortType>
{
    public enum Buttons { SortBtn, AscendingBtn, NestLevelSortBtn, ZorvikLevelSortBtn, HPSortBtn, DamageSortBtn, SpeedSortBtn }
    public enum Texts { SortText }
    public enum Transforms { SortBtnSet }

    protected override (Define.NestSortType Type, Enum Button, string Key)[] Keys { get; } =
    [
        (Define.NestSortType.NestLevel, Buttons.NestLevelSortBtn, "nest_level"), (Define.NestSortType.UnitLevel, Buttons.ZorvikLevelSortBtn, "zorvik_level"),
        (Define.NestSortType.HP, Buttons.HPSortBtn, "hp"), (Define.NestSortType.Damage, Buttons.DamageSortBtn, "damage"),
        (Define.NestSortType.Speed, Buttons.SpeedSortBtn, "speed"),
    ];

    protected override Define.NestSortType Current { get => (Define.NestSortType)Settings.NestSortType; set => Settings.NestSortType = (int)value; }

    protected override bool IsDescending { get => Settings.NestAscendingSort != 0; set => Settings.NestAscendingSort = value ? 1 : 0; }
}
