namespace Game;

/// <summary>A creature as it goes into the wasteland.</summary>
public class PostApocalypseUnitData(int unitId)
{
    public int UnitId { get; } = unitId;
}
