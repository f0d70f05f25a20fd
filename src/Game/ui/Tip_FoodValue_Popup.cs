namespace Game;

/// <summary>How much food the young need.</summary>
public class Tip_FoodValue_Popup : Tip_Popup;
