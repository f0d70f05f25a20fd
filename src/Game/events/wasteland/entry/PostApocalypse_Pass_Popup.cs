namespace Game;

/// <summary>The pass of the wasteland.</summary>
public class PostApocalypse_Pass_Popup : EventPassPopup
{
    protected override EventType Event => EventType.PostApocalypse;

    protected override bool IsQuietAtTop => false;

    protected override void ShowOffers() => UI.ShowPopupUI<PostApocalypse_PassPage_Popup>();
}

public class PostApocalypse_PassPage_Popup : PassOffers;
