namespace Game;

/// <summary>Food in stock against the food that the young still need.</summary>
public class FoodValue_Popup : UI_Popup;
