namespace Game;

/// <summary>What lies in the crate.</summary>
public class DailySupply_Popup : UI_Popup;
