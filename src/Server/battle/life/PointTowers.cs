namespace Server;

/// <summary>A relic that comes to every field on even days. Whoever holds it earns points for the tribe.</summary>
public static class PointTowers
{
    public static readonly Alarm Coming = new("relic", Come), Points = new("points", Score);

    public const int PointsEachTime = 100;

    static PointTowerComponentData DataOf(Thing tower) => (PointTowerComponentData)tower.Kind;

    public static void Await(Field field) => field.Set(field.Ground, Coming, Relics.GetNextRelicSpawnUtc(field.Now));

    static void Come(Field field, Thing ground)
    {
        Await(field);
        foreach (var old in field.Things.Where(thing => thing.Kind is PointTowerComponentData).ToList()) Structures.Remove(field, old);
        if (PlayerBases.FindPlace(field) is not { } place) return;
        Structures.Put(field, new PointTowerComponentData { OccupyTime = field.Now, OccupyingTribeId = "" }, TribeStructureType.PointTower, 1, 1, "",
            "", place);
    }

    static void Show(Field field, Thing tower)
    {
        field.Say(new PointTowerClaimedMessage { TowerEntityId = tower.Id, PointTowerData = DataOf(tower) });
        field.Changes.Keep(tower);
    }

    public static void Claim(Field field, Thing tower, string user, string tribe)
    {
        var before = DataOf(tower).OccupyingTribeId!;
        (DataOf(tower).OccupyingTribeId, DataOf(tower).OccupyTime) = (tribe, field.Now);
        tower.Notes.Damage = new() { [user] = 0 };
        Show(field, tower);
        field.Set(tower, Points, TimeSpan.FromSeconds(Relics.HoldSeconds));

        var (mine, theirs) = (field.People.FindClan(tribe)?.Tag ?? "", field.People.FindClan(before)?.Tag ?? "");
        Tell(field, FieldInboxType.Tribe_Point_Tower_Captured, tower, user).With("AttackerTribe.TribeTag", before == "" ? "" : mine)
            .With("DefenderTribe.TribeTag", theirs).With("Tribe.TribeTag", mine).SendToTribe(tribe);
        Tell(field, FieldInboxType.Tribe_Point_Tower_Lost, tower, user).With("AttackerTribe.TribeTag", mine).With("DefenderTribe.TribeTag", theirs)
            .SendToTribe(before);
    }

    static FieldReport Tell(Field field, FieldInboxType kind, Thing tower, string user) =>
        new FieldReport(field, kind).At("Tower.", tower.Place).With("User.Name", field.People.Find(user)?.Name ?? "");

    static void Score(Field field, Thing tower)
    {
        var data = DataOf(tower);
        if (data.OccupyingTribeId is not { Length: > 0 } tribe) return;
        data.BuffCount++;
        data.OccupyTime = field.Now;
        var holder = tower.Notes.Damage.Keys.FirstOrDefault() ?? "";
        Tell(field, FieldInboxType.Tribe_Tower_Point_Earned, tower, holder).With("Tower.ObtainedPoints", PointsEachTime).SendToTribe(tribe);
        field.Changes.Record(desk =>
        {
            if (desk.Find<Tribe>(tribe) is not { } mine) return;
            mine.AddPoints(PointsEachTime, field.Now);
            mine.Holders[holder] = field.Now;
        });
        TribalClash.Score(field, holder, PointsEachTime);
        Show(field, tower);
        if (data.BuffCount >= Relics.MostPayouts) Structures.Remove(field, tower);
        else field.Set(tower, Points, TimeSpan.FromSeconds(Relics.HoldSeconds));
    }
}
