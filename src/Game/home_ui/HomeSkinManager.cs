namespace Game;

/// <summary>The looks that the player can give to the home.</summary>
public class HomeSkinManager : Component;
