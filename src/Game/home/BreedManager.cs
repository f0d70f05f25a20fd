namespace Game;

/// <summary>Nests, eggs and the food that creatures eat at home.</summary>
public partial class BreedManager : Component
{
    public void Init() { }
}
