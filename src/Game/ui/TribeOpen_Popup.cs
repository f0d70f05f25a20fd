namespace Game;

/// <summary>The tribes have opened.</summary>
public class TribeOpen_Popup : UI_Popup;
