namespace Game;

/// <summary>Says that the identity belongs to another account already.</summary>
public class AccountDuplicate_Popup : UI_Popup;
