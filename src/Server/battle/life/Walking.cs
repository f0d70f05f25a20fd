namespace Server;

/// <summary>Groups on their way: half a leg to the border of the next tile, and half a leg to its centre.</summary>
public static class Walking
{
    public static readonly Alarm HalfWay = new("halfway", Cross), Centre = new("centre", Reach);

    static TimeSpan HalfLeg(Thing group) => TimeSpan.FromSeconds(TribeUnitGroupUtil.GetLegTime(group.Final.Speed!.Value) / 2);

    /// <summary>Strangers never meet in the safe zone, so a tile that holds or awaits one is closed there.</summary>
    static bool IsTaken(Field field, Thing group, TilePosition place)
    {
        if (field.At(place) is { Count: > 0 } things && things.Any(thing => PlayedLife.MustSpare(field, group, thing))) return true;
        if (!field[place].IsSafeZone()) return false;
        return Places.HasStranger(field, place, group.Side)
            || place.Neighbours().SelectMany(field.GroupsAt).Any(other => other.Side != group.Side && other.IsWalking && other.Notes.Way[1] == place);
    }

    static bool IsWalled(Field field, Thing group, TilePosition place) =>
        field.BuildingAt(place) is { Kind: WallComponentData } wall && wall.Side != group.Side;

    static bool CanPass(Field field, Thing group, TilePosition place) =>
        field[place].IsTileWalkableForMyTribe(group.Tribe) && !IsWalled(field, group, place) && !IsTaken(field, group, place);

    /// <summary>
    /// Players who only pass by keep away from the guards, groups and buildings of strangers. Neighbours go straight on: who falls
    /// makes room for the next raid.
    /// </summary>
    static bool IsShunned(Field field, Thing group, TilePosition place) => field.At(place) is { Count: > 0 } things && PlayedLife.IsPlayer(group.Owner)
        && things.Any(thing => thing.IsForeignTo(group));

    static List<TilePosition>? Search(Field field, Thing group, TilePosition from, TilePosition target) =>
        TilePaths.Find(from, target, place => CanPass(field, group, place), place => IsShunned(field, group, place));

    /// <summary>Null when the group cannot get there. From a wall of strangers that still stands, the only way is back.</summary>
    /// <param name="mayClear">Somebody who stands on the target may have left by the time the group is there.</param>
    public static List<TilePosition>? FindWay(Field field, Thing group, TilePosition from, TilePosition target, bool mayClear = false)
    {
        if (!target.IsOnField || !field[target].IsWalkable() || !mayClear && IsTaken(field, group, target)) return null;
        var back = from == group.Place ? group.Notes.Before : group.Place;
        return from != target && IsWalled(field, group, from) && back is { } before && before.DistanceTo(from) == 1
            ? !IsTaken(field, group, before) && Search(field, group, before, target) is { } way ? [from, .. way] : null
            : Search(field, group, from, target);
    }

    public static void Start(Field field, Thing group, List<TilePosition> way)
    {
        Works.Stop(field, group);
        (group.Notes.Way, group.Notes.Turn) = (way, null);
        Say(field, group, MovementEventType.StartMoving, way[0], way[1], [.. way]);
        field.Set(group, HalfWay, HalfLeg(group));
    }

    static void Say(Field field, Thing group, MovementEventType what, TilePosition current, TilePosition next, List<TilePosition>? way = null) =>
        field.Say(new MovementMessage
        {
            Message = new()
            {
                EntityId = group.Id, MovementEventType = what, CurrentTilePos = current, NextTilePos = next,
                TargetTilePos = group.Notes.Way is [.., var last] ? last : current, Path = way,
            },
        });

    /// <summary>From now on the group counts as on the next tile.</summary>
    static void Cross(Field field, Thing group)
    {
        var (from, next) = (group.Notes.Way[0], group.Notes.Way[1]);
        if (!CanEnter(field, group, next) || group.Notes.Way.Count > 2 && IsShunned(field, group, next))
        {
            // Somebody has just stepped in front of it. Where there is no better way, it goes on all the same.
            var other = FindOther(field, group);
            if (other is not [_, var first, ..] || first != next)
            {
                Go(field, group, other);
                return;
            }
        }
        Say(field, group, MovementEventType.ChangingTile, from, next);
        field.Move(group, next);
        field.Set(group, Centre, HalfLeg(group));
        Lookouts.Notice(field, group);
        Places.Review(field, from);
        Places.Review(field, next);
        PlayedLife.Meet(field, group);
    }

    static bool CanEnter(Field field, Thing group, TilePosition place) =>
        group.Notes.Way[^1] == place ? field[place].IsWalkable() && !IsTaken(field, group, place) : CanPass(field, group, place);

    static void Reach(Field field, Thing group)
    {
        var way = group.Notes.Way;
        way.RemoveAt(0);
        field.Changes.Stir(group);
        if (group.Notes.Turn is not null || way.Count > 1 && (!CanEnter(field, group, way[1]) || way.Count > 2 && MustGiveWay(field, group, way[1])))
            Go(field, group, FindOther(field, group));
        else if (way.Count == 1) Finish(field, group);
        else
        {
            Say(field, group, MovementEventType.OnTileCenter, way[0], way[1]);
            field.Set(group, HalfWay, HalfLeg(group));
        }
    }

    /// <summary>Somebody may have come in its way since it set out. Where there is no better one, the old way is found again.</summary>
    static List<TilePosition>? FindOther(Field field, Thing group)
    {
        var target = group.Notes.Turn ?? group.Notes.Way[^1];
        return FindWay(field, group, group.Place, target, mayClear: group.Place.DistanceTo(target) > 1);
    }

    static void Go(Field field, Thing group, List<TilePosition>? way)
    {
        if (way is { Count: > 1 }) Start(field, group, way);
        else Finish(field, group);
    }

    /// <summary>Not for those who will have left by the time the group is there: two who both turn back would meet again for ever.</summary>
    static bool MustGiveWay(Field field, Thing group, TilePosition place) => IsShunned(field, group, place)
        && !field.At(place).All(thing => thing.IsWalking && thing.Notes.Way[1] != group.Place
            && thing.Notes.Alarms.TryGetValue(HalfWay.Name, out var leaves) && leaves <= field.Now + HalfLeg(group));

    static void Finish(Field field, Thing group)
    {
        Halt(field, group);
        Say(field, group, MovementEventType.FinishedMoving, group.Place, group.Place);
        RuneEffects.React(field, RuneActivationTriggerType.OnMoveEnd, group, null, 0);
        Places.Review(field, group.Place);
    }

    static void Halt(Field field, Thing group)
    {
        (group.Notes.Way, group.Notes.Turn) = ([], null);
        field.Stop(group, HalfWay);
        field.Stop(group, Centre);
        field.Changes.Stir(group);
    }

    /// <summary>Strangers on the same tile end every walk.</summary>
    public static void Hold(Field field, Thing group)
    {
        Halt(field, group);
        Say(field, group, MovementEventType.HeldOnBattle, group.Place, group.Place);
    }

    /// <summary>The group ends at the next centre.</summary>
    public static void StopAhead(Field field, Thing group)
    {
        var way = group.Notes.Way;
        way.RemoveRange(2, way.Count - 2);
        group.Notes.Turn = null;
        field.Say(new StopMovementMessage
        {
            Message = new() { EntityId = group.Id, CurrentTilePos = way[0], NextTilePos = way[1], TargetTilePos = way[1], Path = [.. way] },
        });
        field.Changes.Stir(group);
    }

    /// <summary>Through a portal, or out of a tribe. All leave together, or the last would fight for those who have gone.</summary>
    public static void Jump(Field field, List<Thing> groups, TilePosition place)
    {
        var left = groups.Select(group => group.Place).Distinct().ToList();
        foreach (var group in groups)
        {
            Works.Stop(field, group);
            field.Move(group, place);
            field.Say(new TeleportMessage { TargetEntityId = group.Id, Position = place });
            Lookouts.Notice(field, group);
        }
        foreach (var from in left.Append(place)) Places.Review(field, from);
    }
}
