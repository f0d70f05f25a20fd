namespace Game;

/// <summary>Friends who came by invitation, and the thanks for them.</summary>
public class InviteFriends_Popup : UI_Popup;
