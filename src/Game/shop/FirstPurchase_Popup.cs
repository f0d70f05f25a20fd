namespace Game;

/// <summary>The offer for the first purchase.</summary>
public class FirstPurchase_Popup : UI_Popup;
