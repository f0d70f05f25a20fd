namespace Game;

/// <summary>The event around the wasteland.</summary>
public class PostApocalypse_Event_Popup : UI_Popup;
