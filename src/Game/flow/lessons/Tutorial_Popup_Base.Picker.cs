namespace Game;

/// <summary>The way through the creature picker.</summary>
public abstract partial class Tutorial_Popup_Base
{
    /// <summary>The creatures that the picker lists, from the top.</summary>
    protected static IEnumerable<UI_SlotBtn> Rows(UnitChoose_Popup picker) => picker.Object.GetAllInChildren<UI_SlotBtn>();

    /// <summary>What is to be pressed until it lists those who have time, by their level; null when it does.</summary>
    protected static Goal? InPicker(UnitChoose_Popup picker, bool strongestFirst)
    {
        if (!Services.Unit.IsUnitAvailable) return Control(picker, "AvailableBtn") is { } tick ? tick with { Mark = picker.Object.FindChild("AvailableCheck") } : null;
        if (Settings.UnitSortType != (int)Define.SortType.Level)
            return Control(picker, picker.Object.FindChild("SortBtnSet") is { IsActive: true } ? "LevelSortBtn" : "SortBtn");
        return Settings.UnitAscendingSort == 1 == strongestFirst ? null : Control(picker, "AscendingBtn");
    }
}
