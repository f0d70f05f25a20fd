namespace Game;

/// <summary>The way through the creature picker.</summary>
public abstract partial class Tutorial_Popup_Base
{
    /// <summary>How the player likes lists of creatures. A lesson orders them its own way, which ends with it.</summary>
    ListLook _ownList;

    readonly record struct ListLook(int Tag, bool IsFreeOnly, int Sort, int Order)
    {
        public static ListLook Present =>
            new(Settings.UnitTagFilter, Services.Unit.IsUnitAvailable, Settings.UnitSortType, Settings.UnitAscendingSort);

        public void Restore()
        {
            (Settings.UnitTagFilter, Settings.UnitAscendingSort) = (Tag, Order);
            Services.Unit.SetUnitAvailable(IsFreeOnly);
            Services.Unit.SortUnitList((Define.SortType)Sort, isAscending: Order == 0);
        }
    }

    static Dictionary<int, int> LevelsOfFree() =>
        Services.Unit.GetUnits(available: true, tagFilter: false).ToDictionary(unit => unit.UnitId, unit => unit.Info!.GetLevel());

    /// <summary>Those who have time, as the picker lists them from the top.</summary>
    protected static IEnumerable<UI_SlotBtn> Rows(UnitChoose_Popup picker)
    {
        var free = LevelsOfFree();
        return picker.Object.GetAllInChildren<UI_SlotBtn>().Where(row => free.ContainsKey(row.GetUnitId()));
    }

    /// <summary>What is to be pressed until it lists those who have time by their level; null when it does.</summary>
    protected static Goal? InPicker(UnitChoose_Popup picker, bool strongestFirst)
    {
        if (IsInOrder(picker, strongestFirst)) return null;
        if (!Services.Unit.IsUnitAvailable)
            return Control(picker, "AvailableBtn") is { } tick ? tick with { Mark = picker.Object.FindChild("AvailableCheck") } : null;
        if (Settings.UnitSortType != (int)Define.SortType.Level)
            return Control(picker, picker.Object.FindChild("SortBtnSet") is { IsActive: true } ? "LevelSortBtn" : "SortBtn");
        return Settings.UnitAscendingSort == 1 == strongestFirst ? null : Control(picker, "AscendingBtn");
    }

    /// <summary>The list stands as it should already, perhaps because few are in it.</summary>
    static bool IsInOrder(UnitChoose_Popup picker, bool strongestFirst)
    {
        var free = LevelsOfFree();
        int[] levels = [.. Rows(picker).Select(row => free[row.GetUnitId()])];
        return levels.Length > 0 && levels[0] == (strongestFirst ? free.Values.Max() : free.Values.Min())
            && levels.Zip(levels.Skip(1)).All(pair => strongestFirst ? pair.First >= pair.Second : pair.First <= pair.Second);
    }
}
