namespace Game;

/// <summary>What the player has chosen: settings, and how lists are sorted and filtered.</summary>
public partial class LocalDataManager
{
    public bool UseHaptic { get => Inverted("UseHaptic"); set => SetInverted("UseHaptic", value); }
    public bool UseSound { get => Inverted("UseSound"); set => SetInverted("UseSound", value); }
    public bool UseEffect { get => Inverted("UseEffect"); set => SetInverted("UseEffect", value); }

    /// <summary>-1 until one is chosen.</summary>
    public int LanguageIndex { get => Int("LanguageIndex", -1); set => Set("LanguageIndex", value); }
    public int IsUTCTimer { get => Int("IS_UTC_TIMER", 0); set => Set("IS_UTC_TIMER", value); }

    // --- Notices

    public bool DailySupplyPing { get => Inverted("DailySupplyPing"); set => SetInverted("DailySupplyPing", value); }
    public bool IsTribeNeutralNoti { get => Plain("IsTribeNeutralNoti", true); set => SetPlain("IsTribeNeutralNoti", value); }
    public bool IsTribeUnitNoti { get => Plain("IsTribeUnitNoti", true); set => SetPlain("IsTribeUnitNoti", value); }
    public bool IsTribeStructureNoti { get => Plain("IsTribeStructureNoti", true); set => SetPlain("IsTribeStructureNoti", value); }

    // --- Chat

    public int IsChatReddot { get => Int("IsChatReddot", 1); set => Set("IsChatReddot", value); }
    public int IsActiveChat { get => Int("IsActiveChat", 0); set => Set("IsActiveChat", value); }
    public int IsOpenChat { get => Int("IsOpenChat", 1); set => Set("IsOpenChat", value); }
    public int ChannelSortType { get => Int("ChannelSortType", 0); set => Set("ChannelSortType", value); }

    // --- Parents: anything but 0 closes

    public int ParentalControl_Chat { get => Int("PARENTAL_CONTROL_CHAT", 0); set => Set("PARENTAL_CONTROL_CHAT", value); }
    public int ParentalControl_Purchase { get => Int("PARENTAL_CONTROL_PURCHASE", 0); set => Set("PARENTAL_CONTROL_PURCHASE", value); }

    // --- Creatures. A group of -1 stands for all of them

    public int UnitSortType { get => Int("UNIT_SORT_TYPE", 0); set => Set("UNIT_SORT_TYPE", value); }
    public int UnitTagFilter { get => Int("UNIT_TAG_FILTER", -1); set => Set("UNIT_TAG_FILTER", value); }
    public int UnitAscendingSort { get => Int("UnitAscendingSort", 0); set => Set("UnitAscendingSort", value); }
    public int UnitAvailable { get => Int("UnitAvailable", Define.LocalDataNull); set => Set("UnitAvailable", value); }
    public int HomeZorvikFilter { get => Int("HomeZorvikFilter", -1); set => Set("HomeZorvikFilter", value); }

    /// <summary>1 keeps the young in sight, whatever their group.</summary>
    public int HomeZorvikFilter_Baby { get => Int("HomeZorvikFilter_Baby", 1); set => Set("HomeZorvikFilter_Baby", value); }
    public int IceBoxLayoutType { get => Int("ICEBOX_LAYOUT_TYPE", 0); set => Set("ICEBOX_LAYOUT_TYPE", value); }
    public int IceBoxTagFilter { get => Int("ICEBOX_TAG_FILTER", -1); set => Set("ICEBOX_TAG_FILTER", value); }
    public int IceBoxSortType { get => Int("ICEBOX_SORT_TYPE", 0); set => Set("ICEBOX_SORT_TYPE", value); }
    public int IceBoxAscendingSort { get => Int("ICEBOX_ASCENDING_SORT", 1); set => Set("ICEBOX_ASCENDING_SORT", value); }

    // --- Nests

    public int NestSortType { get => Int("NEST_SORT_TYPE", 0); set => Set("NEST_SORT_TYPE", value); }
    public int NestAscendingSort { get => Int("NestAscendingSort", 1); set => Set("NestAscendingSort", value); }
    public int NestAutoFillSort { get => Int("NestAutoFillSort", 1); set => Set("NestAutoFillSort", value); }
    public int NestTagFilter { get => Int("NEST_TAG_FILTER", -1); set => Set("NEST_TAG_FILTER", value); }
    public bool NestOverViewAvailableOnlyCheck
    {
        get => Plain("NEST_OVERVIEW_AUTO_AVAILABLE_CHECK", false);
        set => SetPlain("NEST_OVERVIEW_AUTO_AVAILABLE_CHECK", value);
    }

    // --- Expeditions, runes and the tribe

    public int HuntAutoSelectType { get => Int("HuntAutoSelectType", 0); set => Set("HuntAutoSelectType", value); }
    public int RunePresetIndex { get => Int("RunePresetIndex", 0); set => Set("RunePresetIndex", value); }
    public int TribeMoveUnitSortType { get => Int("TRIBE_MOVE_UNIT_SORT_TYPE", 0); set => Set("TRIBE_MOVE_UNIT_SORT_TYPE", value); }
    public int TribeUnitSortType { get => Int("TRIBE_UNIT_SORT_TYPE", 0); set => Set("TRIBE_UNIT_SORT_TYPE", value); }
    public bool IsTribeUnitSortAscending { get => Inverted("TRIBE_UNIT_SORT_ASCENDING"); set => SetInverted("TRIBE_UNIT_SORT_ASCENDING", value); }
    public int ServerListSortType { get => Int("TRIBE_SERVER_SORTTYPE", 0); set => Set("TRIBE_SERVER_SORTTYPE", value); }
    public int TribeLogType { get => Int("TribeLogType", 0); set => Set("TribeLogType", value); }
    public bool IsUnitPopupFolded { get => Plain("IS_UNIT_POPUP_FOLDED", false); set => SetPlain("IS_UNIT_POPUP_FOLDED", value); }
    public int PostApocalypseMoveUnitSortType { get => Int("POSTAPOCALYPSE_MOVE_UNIT_SORT_TYPE", 0); set => Set("POSTAPOCALYPSE_MOVE_UNIT_SORT_TYPE", value); }
    public int PostApocalypseUnitSortType { get => Int("POSTAPOCALYPSE_UNIT_SORT_TYPE", 0); set => Set("POSTAPOCALYPSE_UNIT_SORT_TYPE", value); }
    public bool IsPostApocalypseUnitSortAscending
    {
        get => Inverted("POSTAPOCALYPSE_UNIT_SORT_ASCENDING");
        set => SetInverted("POSTAPOCALYPSE_UNIT_SORT_ASCENDING", value);
    }
}
