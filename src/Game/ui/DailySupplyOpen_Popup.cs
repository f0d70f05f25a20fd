namespace Game;

/// <summary>The supply crate has come.</summary>
public class DailySupplyOpen_Popup : UI_Popup;
