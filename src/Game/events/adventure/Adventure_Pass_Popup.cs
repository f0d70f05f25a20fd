namespace Game;

/// <summary>The pass of the adventure. Games fill it.</summary>
public class Adventure_Pass_Popup : EventPassPopup
{
    protected override EventType Event => EventType.Adventure;

    protected override void ShowOffers() => UI.ShowPopupUI<Adventure_PassPage_Popup>();
}

public class Adventure_PassPage_Popup : PassOffers;
