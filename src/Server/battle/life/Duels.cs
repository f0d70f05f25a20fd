namespace Server;

/// <summary>Two groups of different sides on one tile fight, blow by blow, until one falls. Others wait for their turn.</summary>
public static class Duels
{
    public static readonly Alarm Blow = new("blow", Strike);

    const int SlowTurns = 6, LongTurns = 100;
    static readonly TimeSpan _first = TimeSpan.FromSeconds(1.5), _next = TimeSpan.FromSeconds(1), _late = TimeSpan.FromSeconds(0.25);

    /// <summary>Those who guard a base under its bubble see nobody and are seen by nobody.</summary>
    static IEnumerable<Thing> Fighters(Field field, TilePosition place)
    {
        var isShielded = field.BuildingAt(place)?.Kind is PlayerBaseComponentData home && PlayerBases.IsShielded(field, home);
        return field.GroupsAt(place).Where(group => !(group.IsDefender && isShielded));
    }

    public static bool IsBattle(Field field, TilePosition place)
    {
        if (field[place].IsSafeZone()) return false;
        string? side = null;
        foreach (var group in Fighters(field, place))
        {
            if (side is not null && group.Side != side) return true;
            side ??= group.Side;
        }
        return false;
    }

    /// <summary>Whoever has been there longest fights first.</summary>
    public static void Begin(Field field, TilePosition place)
    {
        var fighters = Fighters(field, place).OrderBy(group => group.Notes.Since).ThenBy(group => group.Id).ToList();
        if (fighters.Exists(group => group.IsFighting)) return;
        var one = fighters[0];
        var other = fighters.Find(group => group.Side != one.Side)!;
        var isFirst = one.Final.Speed!.Get() >= other.Final.Speed!.Get();
        (one.Duel, other.Duel) = (Make(one, other, isFirst), Make(other, one, !isFirst));
        (one.Notes.HpBefore, other.Notes.HpBefore) = (one.Hp, other.Hp);
        Say(field, one, other);
        field.Set(isFirst ? one : other, Blow, _first);
    }

    static CombatTurnBasedComponentData Make(Thing group, Thing against, bool isFirst) =>
        new() { EntityId = group.Id, IsTasking = true, TargetEntityId = against.Id, MyTurn = isFirst, TimeTilNextTurn = _first };

    static void Say(Field field, params ReadOnlySpan<Thing> fighters) =>
        field.Say(new BattleUpdateMessage { CombatComponentData = [.. fighters.ToArray().Select(group => group.Duel!)] });

    /// <summary>
    /// After half a minute each blow is harder than the last. The same one wins, but soon: whoever waits for a turn cannot leave, and
    /// a base or relic is closed to its owner meanwhile.
    /// </summary>
    public static float GetForce(Thing group) => MathF.Pow(1.1f, Math.Max(0, group.Duel!.Turns - LongTurns));

    static void Strike(Field field, Thing group)
    {
        if (group.Duel is not { IsTasking: true } duel || field.Find(duel.TargetEntityId) is not { } opponent) return;
        var target = field.Find(group.Notes.DrawnBy) is { IsGroup: true } decoy && decoy.Place == group.Place && decoy.Side != group.Side ? decoy : opponent;
        group.Notes.DrawnBy = 0;
        Blows.Strike(field, group, target);
        if (!group.IsFighting || opponent.Duel is not { IsTasking: true } answer || answer.TargetEntityId != group.Id) return;

        duel.Turns = ++answer.Turns;
        (duel.MyTurn, answer.MyTurn) = (false, true);
        duel.TimeTilNextTurn = answer.TimeTilNextTurn = duel.Turns < SlowTurns ? _next : _late;
        Say(field, group, opponent);
        field.Set(opponent, Blow, answer.TimeTilNextTurn);
    }

    /// <summary>Whether a group has fallen because of the wounds that it brought along, and not because it was the weaker one.</summary>
    public static bool IsLostByWounds(Thing fallen, Thing winner)
    {
        if (fallen.Duel?.TargetEntityId != winner.Id) return false;
        var (had, most) = (fallen.Notes.HpBefore, fallen.MostHp);
        var needed = winner.Notes.HpBefore * winner.Final.Damage!.Get() / fallen.Final.Damage!.Get();
        // How many times weaker the wounds had made it, and how many times stronger the other one was.
        var (wounds, lead) = (most / had, needed / most);
        return had < needed && lead <= wounds;
    }

    /// <summary>The one who is left hears that it is over, in the same breath as the deadly blow.</summary>
    public static void End(Field field, Thing fallen)
    {
        if (fallen.Duel is not { IsTasking: true } duel) return;
        duel.IsTasking = false;
        if (field.Find(duel.TargetEntityId) is not { IsFighting: true } left || left.Duel!.TargetEntityId != fallen.Id) return;
        left.Duel = new() { EntityId = left.Id };
        field.Stop(left, Blow);
        Say(field, left);
        field.Changes.Stir(left);
    }

    /// <summary>Nobody fell, but there is nothing to fight about any more.</summary>
    public static void Break(Field field, Thing group)
    {
        if (!group.IsFighting) return;
        End(field, group);
        group.Duel = new() { EntityId = group.Id };
        field.Stop(group, Blow);
        Say(field, group);
    }
}
