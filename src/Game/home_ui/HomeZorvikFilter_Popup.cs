namespace Game;

/// <summary>Whom the player meets at home.</summary>
public class HomeZorvikFilter_Popup : UI_Popup;
