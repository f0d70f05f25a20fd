namespace Game;

/// <summary>Flames on a structure whose land nobody holds.</summary>
public class FireParticle : Component
{
    public void SetLayer()
    {
        foreach (var part in Object.GetAllInChildren<ParticleView>(inactive: true)) part.Order = TribeSorting.Order(Object.Position.Y, 10);
    }
}
