namespace Game;

/// <summary>More food from hunts, while the best hunter is sought.</summary>
public class BestHunter_Food_Popup : UI_Popup;
