namespace Game;

/// <summary>Sorts and filters.</summary>
public partial class LocalDataManager
{
    /// <summary>Creature list sort.</summary>
    public int UnitSortType { get => Int("UNIT_SORT_TYPE", 0); set => Set("UNIT_SORT_TYPE", value); }

    /// <summary>Creature list tag filter.</summary>
    public int UnitTagFilter { get => Int("UNIT_TAG_FILTER", -1); set => Set("UNIT_TAG_FILTER", value); }

    /// <summary>Creature list direction.</summary>
    public int UnitAscendingSort { get => Int("UnitAscendingSort", 0); set => Set("UnitAscendingSort", value); }

    /// <summary>Available-only switch of the creature list (1 or 0 once set).</summary>
    public int UnitAvailable { get => Int("UnitAvailable", Define.LocalDataNull); set => Set("UnitAvailable", value); }

    /// <summary>Nest list sort.</summary>
    public int NestSortType { get => Int("NEST_SORT_TYPE", 0); set => Set("NEST_SORT_TYPE", value); }

    /// <summary>Nest list direction.</summary>
    public int NestAscendingSort { get => Int("NestAscendingSort", 1); set => Set("NestAscendingSort", value); }

    /// <summary>Creature order used by nest auto-fill.</summary>
    public int NestAutoFillSort { get => Int("NestAutoFillSort", 1); set => Set("NestAutoFillSort", value); }

    /// <summary>Nest overview tag filter.</summary>
    public int NestTagFilter { get => Int("NEST_TAG_FILTER", -1); set => Set("NEST_TAG_FILTER", value); }

    /// <summary>Nest auto-fill uses available creatures only.</summary>
    public bool NestOverViewAvailableOnlyCheck { get => Plain("NEST_OVERVIEW_AUTO_AVAILABLE_CHECK", false); set => SetPlain("NEST_OVERVIEW_AUTO_AVAILABLE_CHECK", value); }

    /// <summary>Ice-box list layout.</summary>
    public int IceBoxLayoutType { get => Int("ICEBOX_LAYOUT_TYPE", 0); set => Set("ICEBOX_LAYOUT_TYPE", value); }

    /// <summary>Ice-box tag filter.</summary>
    public int IceBoxTagFilter { get => Int("ICEBOX_TAG_FILTER", -1); set => Set("ICEBOX_TAG_FILTER", value); }

    /// <summary>Ice-box sort.</summary>
    public int IceBoxSortType { get => Int("ICEBOX_SORT_TYPE", 0); set => Set("ICEBOX_SORT_TYPE", value); }

    /// <summary>Ice-box direction.</summary>
    public int IceBoxAscendingSort { get => Int("ICEBOX_ASCENDING_SORT", 1); set => Set("ICEBOX_ASCENDING_SORT", value); }

    /// <summary>Tag of the creatures shown on the home map.</summary>
    public int HomeZorvikFilter { get => Int("HomeZorvikFilter", -1); set => Set("HomeZorvikFilter", value); }

    /// <summary>1 = young creatures stay visible whatever the tag filter.</summary>
    public int HomeZorvikFilter_Baby { get => Int("HomeZorvikFilter_Baby", 1); set => Set("HomeZorvikFilter_Baby", value); }

    /// <summary>Automatic creature choice of the hunt set-up.</summary>
    public int HuntAutoSelectType { get => Int("HuntAutoSelectType", 0); set => Set("HuntAutoSelectType", value); }

    /// <summary>Selected rune preset.</summary>
    public int RunePresetIndex { get => Int("RunePresetIndex", 0); set => Set("RunePresetIndex", value); }

    /// <summary>Sort of the tribe-map move dialog.</summary>
    public int TribeMoveUnitSortType { get => Int("TRIBE_MOVE_UNIT_SORT_TYPE", 0); set => Set("TRIBE_MOVE_UNIT_SORT_TYPE", value); }

    /// <summary>Sort of the tribe server list.</summary>
    public int ServerListSortType { get => Int("TRIBE_SERVER_SORTTYPE", 0); set => Set("TRIBE_SERVER_SORTTYPE", value); }

    /// <summary>Tribe unit-placement panel folded.</summary>
    public bool IsUnitPopupFolded { get => Plain("IS_UNIT_POPUP_FOLDED", false); set => SetPlain("IS_UNIT_POPUP_FOLDED", value); }

    /// <summary>Sort of the post-apocalypse move dialog.</summary>
    public int PostApocalypseMoveUnitSortType { get => Int("POSTAPOCALYPSE_MOVE_UNIT_SORT_TYPE", 0); set => Set("POSTAPOCALYPSE_MOVE_UNIT_SORT_TYPE", value); }

    /// <summary>Sort of the post-apocalypse unit list.</summary>
    public int PostApocalypseUnitSortType { get => Int("POSTAPOCALYPSE_UNIT_SORT_TYPE", 0); set => Set("POSTAPOCALYPSE_UNIT_SORT_TYPE", value); }

    /// <summary>Its direction.</summary>
    public bool IsPostApocalypseUnitSortAscending { get => Inverted("POSTAPOCALYPSE_UNIT_SORT_ASCENDING"); set => SetInverted("POSTAPOCALYPSE_UNIT_SORT_ASCENDING", value); }

    /// <summary>Tribe log filter.</summary>
    public int TribeLogType { get => Int("TribeLogType", 0); set => Set("TribeLogType", value); }
}
