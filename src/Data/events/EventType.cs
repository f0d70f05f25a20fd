namespace Game;

/// <summary>The kinds of event that take turns.</summary>
public enum EventType
{
    None = 0,

    /// <summary>Mutant boss raid.</summary>
    MBR = 1,
    Adventure = 2,

    /// <summary>Dice board.</summary>
    BoardReward = 3,
    BestHunter = 4,
    PostApocalypse = 5,
    ResourceWeek = 6,
    TribalClash = 7,
    TribeEarlyAccess = 50,
}
