namespace Game;

/// <summary>What a nest does by itself.</summary>
[Flags]
public enum NestLock
{
    None = 0,
    Egg = 1,
    Zorvik = 2,
    Pheromone = 4,
}

/// <summary>One nest.</summary>
public class NestData
{
    public int Id { get; set; }
    public int NestLevel { get; set; }

    // The pair in the nest; 0 is a free place.
    public int Slot1UnitId { get; set; }
    public int Slot2UnitId { get; set; }

    /// <summary>Place in <see cref="Define.NestPositions"/>.</summary>
    public int PositionIndex { get; set; }
    public EggStatus? EggStatus { get; set; }
    public int Tag { get; set; }
    public NestLock LockState { get; set; }
    public bool AutoPheromone { get; set; }

    public bool IsContain(int id) => id == Slot1UnitId || id == Slot2UnitId;

    public bool IsEmptyBothUnits() => Slot1UnitId == 0 && Slot2UnitId == 0;
}
