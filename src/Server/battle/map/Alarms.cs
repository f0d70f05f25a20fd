namespace Server;

/// <summary>All alarms that things can have. A stored one finds its way back by its name.</summary>
public static class Alarms
{
    static readonly Dictionary<string, Alarm> _all = new[]
    {
        Walking.HalfWay, Walking.Centre, Duels.Blow, Works.Next, Buffs.End,
        Burning.Flame, Catapults.Shot, Catapults.Supply, AlarmTowers.Call, CraftLines.Done, Warehouses.Fall, PlayerBases.Settled,
        Scarecrows.Start, Scarecrows.Finish, PointTowers.Coming, PointTowers.Points,
        FieldBosses.Stone, FieldBosses.Rise, FieldBosses.Leave, FieldBosses.Rage,
        Comebacks.Due, PlayedLife.Round, PlayedLife.Raid, Chronicle.Hour,
    }.ToDictionary(alarm => alarm.Name);

    /// <summary>Null for one that an earlier version has set and nobody knows any more.</summary>
    public static Alarm? Find(string name) => _all.GetValueOrDefault(name);
}
