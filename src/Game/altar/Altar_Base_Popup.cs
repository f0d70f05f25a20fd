namespace Game;

/// <summary>The altar and its runes.</summary>
public class Altar_Base_Popup : UI_Popup;
