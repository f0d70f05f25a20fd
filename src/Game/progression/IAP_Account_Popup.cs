namespace Game;

/// <summary>Reminds a guest to link an account.</summary>
public class IAP_Account_Popup : UI_Popup;
