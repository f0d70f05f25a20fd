namespace Game;

/// <summary>The shop has opened.</summary>
public class StoreOpen_Popup : UI_Popup;
