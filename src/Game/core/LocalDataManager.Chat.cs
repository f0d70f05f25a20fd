namespace Game;

/// <summary>Chat and tribe.</summary>
public partial class LocalDataManager
{
    /// <summary>Chat red dot on.</summary>
    public int IsChatReddot { get => Int("IsChatReddot", 1); set => Set("IsChatReddot", value); }

    /// <summary>Chat enabled (forced to 0 for players whose best level is at most 39).</summary>
    public int IsActiveChat { get => Int("IsActiveChat", 0); set => Set("IsActiveChat", value); }

    /// <summary>Chat panel open on the HUD.</summary>
    public int IsOpenChat { get => Int("IsOpenChat", 1); set => Set("IsOpenChat", value); }

    /// <summary>Selected global chat channel.</summary>
    public int ChannelSortType { get => Int("ChannelSortType", 0); set => Set("ChannelSortType", value); }

    /// <summary>Tribe-map notices about neutral targets.</summary>
    public bool IsTribeNeutralNoti { get => Plain("IsTribeNeutralNoti", true); set => SetPlain("IsTribeNeutralNoti", value); }

    /// <summary>Tribe-map notices about units.</summary>
    public bool IsTribeUnitNoti { get => Plain("IsTribeUnitNoti", true); set => SetPlain("IsTribeUnitNoti", value); }

    /// <summary>Tribe-map notices about structures.</summary>
    public bool IsTribeStructureNoti { get => Plain("IsTribeStructureNoti", true); set => SetPlain("IsTribeStructureNoti", value); }

    /// <summary>Last tribe notice text the player has seen.</summary>
    public string TribeAnnouncement { get => Text("TribeAnnouncement") ?? ""; set => Set("TribeAnnouncement", value); }
}
