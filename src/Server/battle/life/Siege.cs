namespace Server;

/// <summary>A group tears down what strangers have built where it stands.</summary>
public sealed class Siege : Work
{
    public override Thing? Find(Field field, Thing group) =>
        field.BuildingAt(group.Place) is { Structure: not null } building && building.Side != group.Side && !field[group.Place].IsSafeZone()
            && !PlayedLife.MustSpare(field, group, building)
            && CanFall(field, building) && !field.GroupsAt(group.Place).Any(guard => guard.IsDefender && guard.Side != group.Side)
            ? building
            : null;

    static bool CanFall(Field field, Thing building) => building.Kind switch
    {
        FieldBuffTowerComponentData or PointTowerComponentData => false,
        PlayerBaseComponentData home => !PlayerBases.IsShielded(field, home),
        _ => true,
    };

    public override TimeSpan GetPace(Thing target) => TimeSpan.FromSeconds(5);

    public override void Begin(Field field, Thing group, Thing target) => Say(field, group, target.Id, true);

    public override void End(Field field, Thing group, Thing? target)
    {
        if (group.Hp > 0 && field.Find(group.Id) is not null) Say(field, group, target?.Id ?? 0, false);
    }

    static void Say(Field field, Thing group, int target, bool isOn) => field.Say(new BattleUpdateMessage
    {
        CombatComponentData = [new CombatIntervalBasedComponentData { EntityId = group.Id, TargetEntityId = target, IsTasking = isOn }],
    });

    public override void Do(Field field, Thing group, Thing target) => Blows.StrikeStructure(field, group, target);
}

/// <summary>A group alone on ground that strangers hold, with nothing built on it, frees it after a while.</summary>
public sealed class Takeover : Work
{
    public override Thing? Find(Field field, Thing group) =>
        field[group.Place] is { IsOccupied: true } tile && tile.OccupyingTribeID != group.Tribe && field.BuildingAt(group.Place) is null
            && !PlayedLife.MustSpare(field, group, tile.OccupyingTribeID!)
            ? field.Ground
            : null;

    public override TimeSpan GetPace(Thing target) => TimeSpan.FromMinutes(1);

    public override void Do(Field field, Thing group, Thing target) => Land.SetHolder(field, group.Place, "");
}
