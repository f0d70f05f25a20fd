namespace Game;

/// <summary>The relic of the tribe.</summary>
public class Relic_Popup : UI_Popup;
