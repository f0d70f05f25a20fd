namespace Game;

/// <summary>Nests, eggs and the food that creatures eat at home.</summary>
public class BreedManager : Component
{
    public void Init() { }
}
