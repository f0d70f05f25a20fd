namespace Game;

/// <summary>The land of the tribes will not stay as it is.</summary>
public class Tribe_Apocalypse_Popup : TribeNews;
