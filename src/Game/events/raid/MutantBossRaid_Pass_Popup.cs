namespace Game;

/// <summary>The pass of the raid.</summary>
public class MutantBossRaid_Pass_Popup : EventPassPopup
{
    protected override EventType Event => EventType.MBR;

    protected override void ShowOffers() => UI.ShowPopupUI<MutantBossRaid_PassPage_Popup>();
}

public class MutantBossRaid_PassPage_Popup : PassOffers;
