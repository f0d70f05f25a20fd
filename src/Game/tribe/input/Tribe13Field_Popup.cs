namespace Game;

/// <summary>The field in the middle of the world opens to nobody yet.</summary>
public class Tribe13Field_Popup : HelpPopup;
