namespace Game;

/// <summary>Takes the code of the friend who invited the player.</summary>
public class InviteFriendsCode_Popup : UI_Popup;
