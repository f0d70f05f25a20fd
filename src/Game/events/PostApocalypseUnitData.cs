namespace Game;

/// <summary>A creature as it goes into the wasteland. What happens to it there leaves the one at home as it was.</summary>
public class PostApocalypseUnitData
{
    public int UnitId { get; }
    public string Name { get; } = "";
    public int Hp { get; }
    public int Damage { get; }
    public int Speed { get; }

    /// <summary>All that it has suffered so far.</summary>
    public int Hurt { get; set; }
    public Skin Skin { get; } = new();
    public int UnitLv { get; }

    public PostApocalypseUnitData(int unitId)
    {
        UnitId = unitId;
        if (Services.Unit.GetUnit(unitId)?.Info is not { } info) return;
        (Name, Hp, Damage, Speed) = (info.Name, info.Status.Hp, info.Status.Damage, info.Status.Speed);
        (Hurt, Skin, UnitLv) = (info.Status.Hurt, info.Status.Skin, info.Status.Level);
    }
}
