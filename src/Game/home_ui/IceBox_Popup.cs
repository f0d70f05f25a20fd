namespace Game;

/// <summary>Creatures that sleep in the ice.</summary>
public class IceBox_Popup : UI_Popup;
