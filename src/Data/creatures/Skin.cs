namespace Game;

/// <summary>How a creature looks.</summary>
public class Skin
{
}
