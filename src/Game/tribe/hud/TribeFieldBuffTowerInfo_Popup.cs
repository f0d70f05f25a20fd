namespace Game;

/// <summary>What the tower in the middle of a field is good for.</summary>
public class TribeFieldBuffTowerInfo_Popup : HelpPopup;
