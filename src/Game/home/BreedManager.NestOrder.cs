namespace Game;

/// <summary>The order in which nests are listed.</summary>
public partial class BreedManager
{
    /// <summary>Puts the list in the order that the player has chosen.</summary>
    public static List<NestData> SortNest(List<NestData> nests)
    {
        var ascending = Settings.NestAscendingSort == 0;
        Func<NestData, NestData, bool, int>? compare = (Define.NestSortType)Settings.NestSortType switch
        {
            Define.NestSortType.NestLevel => NestCompare_NestLevel,
            Define.NestSortType.UnitLevel => NestCompare_UnitLevel,
            Define.NestSortType.HP => NestCompare_Hp,
            Define.NestSortType.Damage => NestCompare_Damage,
            Define.NestSortType.Speed => NestCompare_Speed,
            _ => null,
        };
        if (compare is not null) nests.Sort((a, b) => compare(a, b, ascending));
        return nests;
    }

    public static int NestCompare_NestLevel(NestData a, NestData b, bool isAscending) =>
        Compare(a, b, nest => nest.NestLevel, isAscending);

    public static int NestCompare_UnitLevel(NestData a, NestData b, bool isAscending) =>
        CompareUnits(a, b, unit => unit.GetLevel(), isAscending);

    public static int NestCompare_Hp(NestData a, NestData b, bool isAscending) =>
        CompareUnits(a, b, unit => unit.Status.Hp, isAscending);

    public static int NestCompare_Damage(NestData a, NestData b, bool isAscending) =>
        CompareUnits(a, b, unit => unit.Status.Damage, isAscending);

    public static int NestCompare_Speed(NestData a, NestData b, bool isAscending) =>
        CompareUnits(a, b, unit => unit.Status.Speed, isAscending);

    /// <summary>Nests without creatures come last in either direction.</summary>
    public static int CheckEmptyNest(NestData a, NestData b) => (a.IsEmptyBothUnits(), a.Id).CompareTo((b.IsEmptyBothUnits(), b.Id));

    /// <summary>By the better one of the pair.</summary>
    static int CompareUnits(NestData a, NestData b, Func<UnitInfo, int> value, bool isAscending)
    {
        if (a.IsEmptyBothUnits() || b.IsEmptyBothUnits()) return CheckEmptyNest(a, b);
        return Compare(a, b, nest => Math.Max(Of(nest.Slot1UnitId), Of(nest.Slot2UnitId)), isAscending);

        int Of(int id) => Me.GetUnit(id) is { } unit ? value(unit) : 0;
    }

    static int Compare(NestData a, NestData b, Func<NestData, int> value, bool isAscending)
    {
        var order = isAscending ? value(a).CompareTo(value(b)) : value(b).CompareTo(value(a));
        return order != 0 ? order : a.Id.CompareTo(b.Id);
    }
}
