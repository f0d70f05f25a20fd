using System.Globalization;

namespace Game;

/// <summary>Who is at home, and in which order.</summary>
public partial class UnitManager
{
    static readonly Dictionary<Define.SortType, Func<UnitInfo?, UnitInfo?, bool, int>> Comparers = new()
    {
        [Define.SortType.Name] = UnitCompare_Name,
        [Define.SortType.Level] = UnitCompare_Level,
        [Define.SortType.HP] = UnitCompare_HP,
        [Define.SortType.Damage] = UnitCompare_Damage,
        [Define.SortType.Speed] = UnitCompare_Speed,
        [Define.SortType.Recent] = UnitCompare_Recent,
        [Define.SortType.Favorite] = UnitCompare_Favorite,
        [Define.SortType.Mating] = UnitCompare_CoolTime,
    };

    /// <summary>Two creatures at home, by one of the remembered orders.</summary>
    public static int Compare(Define.SortType type, int a, int b, bool isAscending) =>
        Comparers.TryGetValue(type, out var compare) ? compare(Services.Unit.GetUnit(a)?.Info, Services.Unit.GetUnit(b)?.Info, isAscending) : 0;

    static bool IsFit(UnitInfo info) => info.IsGrowthCompleted && !info.Status.IsHurt();

    public Unit? GetUnit(int id) => _unitList.Find(unit => unit.UnitId == id);

    public Unit[] GetUnits(bool available, bool tagFilter, int levelFilter = 0)
    {
        var tag = tagFilter ? Settings.UnitTagFilter : -1;
        return
        [
            .. _unitList.Where(unit => unit.Info is { } info
                && (!available || unit.IsAtHome && IsFit(info))
                && (levelFilter <= 0 || info.GetLevel() >= levelFilter)
                && (tag < 0 || info.Tag == tag)),
        ];
    }

    /// <summary>Those who can still be brought back.</summary>
    public UnitInfo[]? GetDeadUnits()
    {
        if (Me.DeadUnitDatas is not { } all) return null;
        var dead = all.FindAll(unit => unit.IsRevivable());
        if (SavedSort <= Define.SortType.Favorite && Comparers.TryGetValue(SavedSort, out var compare))
            dead.Sort((a, b) => compare(a, b, SavedAscending));
        return [.. dead];
    }

    /// <summary>Whoever can be seen at home; those in the nests count too.</summary>
    public SceneObject? GetNearestUnit(Vector3 place) => _unitList.Where(unit => unit.Object.IsActive && CheckUnitVisiblity(unit))
        .Select(unit => unit.Object).MinBy(unit => Vector3.Distance(unit.Position, place));

    public int GetUnitCount() => _unitList.Count;

    public string GetUnitCountToString() => $"{GetUnitCount()}/{MaxUnitCount}";

    public int GetAvailableUnitCount() => _unitList.Count(unit => unit.UnitState == Define.StateType.Idle && unit.Info is { } info && IsFit(info));

    public int GetBabyCount() => _unitList.Count(unit => unit.Info is { IsGrowthCompleted: false });

    /// <summary>Food that the young still need. The lowest levels grow without.</summary>
    public int GetNeedFoodValue() => _unitList.Select(unit => unit.Info)
        .Where(info => info is { IsGrowthCompleted: false } && info.GetLevel() > 3).Sum(info => info!.GetRemainingTime_Simple());

    public int GetTribeUnitCount() => _unitList.Count(unit => unit.UnitState == Define.StateType.Tribe && unit.Info != null);

    public int GetFilterableUnitCount() => _unitList.Count(unit => unit.IsAtHome);

    public int GetVisibleUnitCount() => _unitList.Count(unit => unit.IsAtHome && CheckUnitVisiblity(unit));

    /// <summary>Also lets go of creatures that the record no longer knows.</summary>
    public void SortUnitList(Define.SortType type, bool isAscending)
    {
        Settings.UnitSortType = (int)type;
        foreach (var gone in _unitList.FindAll(unit => unit.Info == null)) RemoveUnit_Client(gone, isBoneEffect: false);
        if (!Comparers.TryGetValue(type, out var compare)) return;
        // Equals stay where they are, or the rows of an open list would change places for nothing.
        var order = Comparer<(Unit Unit, UnitInfo Info)>.Create((a, b) => compare(a.Info, b.Info, isAscending));
        List<Unit> sorted = [.. _unitList.Select(unit => (Unit: unit, Info: unit.Info!)).Order(order).Select(entry => entry.Unit)];
        _unitList.Clear();
        _unitList.AddRange(sorted);
    }

    // --- Comparers. Equal values go by name; whoever has no data goes last.

    /// <summary>Fern 2 comes before Fern 10.</summary>
    static int ByName(UnitInfo? a, UnitInfo? b) => CultureInfo.CurrentCulture.CompareInfo.Compare(a?.Name, b?.Name, CompareOptions.NumericOrdering);

    static int Compare(UnitInfo? a, UnitInfo? b, bool isAscending, Func<UnitInfo, int> value)
    {
        if (a == null || b == null) return (a == null).CompareTo(b == null);
        var order = value(a).CompareTo(value(b));
        return order == 0 ? ByName(a, b) : isAscending ? order : -order;
    }

    public static int UnitCompare_Name(UnitInfo? a, UnitInfo? b, bool isAscending) =>
        a == null || b == null ? (a == null).CompareTo(b == null) : isAscending ? ByName(a, b) : -ByName(a, b);

    public static int UnitCompare_Level(UnitInfo? a, UnitInfo? b, bool isAscending) => Compare(a, b, isAscending, unit => unit.GetLevel());

    public static int UnitCompare_HP(UnitInfo? a, UnitInfo? b, bool isAscending) => Compare(a, b, isAscending, unit => unit.Status.Hp);

    public static int UnitCompare_Damage(UnitInfo? a, UnitInfo? b, bool isAscending) => Compare(a, b, isAscending, unit => unit.Status.Damage);

    public static int UnitCompare_Speed(UnitInfo? a, UnitInfo? b, bool isAscending) => Compare(a, b, isAscending, unit => unit.Status.Speed);

    public static int UnitCompare_CoolTime(UnitInfo? a, UnitInfo? b, bool isAscending) => Compare(a, b, isAscending, unit => unit.GetRemainingCoolDown());

    /// <summary>The youngest first.</summary>
    public static int UnitCompare_Recent(UnitInfo? a, UnitInfo? b, bool isAscending) => Compare(a, b, isAscending, unit => -unit.Id);

    public static int UnitCompare_Favorite(UnitInfo? a, UnitInfo? b, bool isAscending) =>
        Compare(a, b, isAscending, unit => Me.IsFavoriteUnit(unit.Id) ? 0 : 1);

    public static int UnitCompare_Level_Id(UnitInfo? a, UnitInfo? b, bool isAscending) =>
        a!.GetLevel() == b!.GetLevel() ? a.Id.CompareTo(b.Id) : UnitCompare_Level(a, b, isAscending);
}
