namespace Game;

/// <summary>The events have opened.</summary>
public class EventOpen_Popup : UI_Popup;
