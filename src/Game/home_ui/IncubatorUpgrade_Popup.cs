namespace Game;

/// <summary>A better incubator.</summary>
public class IncubatorUpgrade_Popup : UI_Popup;
