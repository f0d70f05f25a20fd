namespace Game;

/// <summary>Where every button for tribes leads: into the own one, or to those that one could join.</summary>
public static class TribeDoor
{
    public static void Open()
    {
        // Somebody may have taken the player in meanwhile. Whatever opens now notices when the answer comes.
        Services.Tribe.SyncTribeData(true);
        UI.ShowPopupUI<Tribe_BackGround_Popup>();
        if (Services.Tribe.HasTribe) UI.ShowPopupUI<Tribe_MainInfo_Popup>();
        else Find();
    }

    /// <summary>Somebody wants to join, or a gift waits.</summary>
    public static bool HasNews() => Services.Tribe.Data is { } tribe
        && (tribe.IsCanRecruitment() && tribe.ExistsPendingApplication() || tribe.CanClaimAvailableGift());

    /// <summary>The tribes that one could join.</summary>
    public static void Find() => UI.ShowPopupUI<Tribe_CreateOrJoin_Popup>().ShowTab(Tribe_CreateOrJoin_Popup.ViewType.Join);
}
