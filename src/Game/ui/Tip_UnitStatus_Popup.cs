namespace Game;

/// <summary>What a creature can do.</summary>
public class Tip_UnitStatus_Popup : Tip_Popup;
