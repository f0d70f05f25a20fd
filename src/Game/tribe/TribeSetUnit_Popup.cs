namespace Game;

/// <summary>The creature that goes to the tribe's land.</summary>
public class TribeSetUnit_Popup : UnitSetting_Popup;
