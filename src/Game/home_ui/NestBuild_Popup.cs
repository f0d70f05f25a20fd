namespace Game;

/// <summary>What another nest costs.</summary>
public class NestBuild_Popup : UI_Popup;
