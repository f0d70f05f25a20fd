namespace Game;

/// <summary>The contest of looks.</summary>
public class Contest_Main_Popup : UI_Popup;
