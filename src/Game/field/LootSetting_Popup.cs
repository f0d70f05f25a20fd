namespace Game;

/// <summary>The creatures that go looting.</summary>
public class LootSetting_Popup : UnitSetting_Popup;
