namespace Game;

/// <summary>The creatures that go on a raid.</summary>
public class RaidSetting_Popup : UnitSetting_Popup;
