namespace Game;

/// <summary>What somebody needs to know who comes to the land of the tribes for the first time.</summary>
public class Tribe_FirstJoinInfo_Popup : TribeNews;
