namespace Game;

/// <summary>The creatures that go hunting.</summary>
public class HuntSetting_Popup : UnitSetting_Popup;
