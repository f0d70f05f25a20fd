namespace Server;

/// <summary>Groups on the boss's tile, and on those beside it, strike it.</summary>
public sealed class BossHunt : Work
{
    public override Thing? Find(Field field, Thing group) =>
        field.Ground.Notes.Boss != 0 && field.Find(field.Ground.Notes.Boss) is { } boss && boss.Place.DistanceTo(group.Place) <= 1 ? boss : null;

    public override TimeSpan GetPace(Thing target) => TimeSpan.FromSeconds(5);

    public override void Begin(Field field, Thing group, Thing target) => FieldBosses.Wake(field, target);

    public override void Do(Field field, Thing group, Thing target) => FieldBosses.Strike(field, group, target);
}

/// <summary>The monster that visits a field: a stone announces it, and it stays for two hours.</summary>
public static class FieldBosses
{
    public static readonly Alarm Stone = new("stone", Announce), Rise = new("rise", Come), Rage = new("rage", Hit);
    public static readonly Alarm Leave = new("leave", (field, boss) => End(field, boss, isBeaten: false));

    const int PointsForBoss = 100;
    static readonly TimeSpan _rage = TimeSpan.FromSeconds(10);

    static TribeProperty Rules => DataRepository.Instance.TribeData;

    public static void Await(Field field) => field.Set(field.Ground, Stone, Rules.FieldBossRest);

    /// <summary>When it comes; null while it is there.</summary>
    public static DateTimeOffset? GetSpawnTime(Field field)
    {
        if (field.Find(field.Ground.Notes.Boss) is not null) return null;
        if (field.Things.FirstOrDefault(thing => thing.Kind is BossRunestoneComponentData) is { } stone)
            return ((BossRunestoneComponentData)stone.Kind).SpawnTime;
        return field.Ground.Notes.Alarms.TryGetValue(Stone.Name, out var at) ? at + Rules.FieldBossNotice : null;
    }

    static void Announce(Field field, Thing ground)
    {
        if (PlayerBases.FindPlace(field) is not { } place)
        {
            Await(field);
            return;
        }
        var stone = field.Make(new BossRunestoneComponentData { SpawnTime = field.Now + Rules.FieldBossNotice }, "", "", place);
        field.Add(stone);
        field.Say(new BossRunestoneSpawnMessage { EntityData = stone.Data, BossRunestoneData = (BossRunestoneComponentData)stone.Kind });
        field.Set(stone, Rise, Rules.FieldBossNotice);
    }

    static void Come(Field field, Thing stone)
    {
        field.Remove(stone);
        field.Say(new RemoveEntityMessage { EntityId = stone.Id });
        var level = field.Ground.Notes.BossLevel;
        var boss = field.Make(new BossComponentData { Level = level, CreateTime = field.Now, DespawnTime = field.Now + Rules.FieldBossStay }, "", "",
            stone.Place);
        var (hp, damage) = (Rules.FieldBossHpPerLevel * level, Rules.FieldBossDamagePerLevel * level);
        boss.Status = new() { EntityId = boss.Id, Origin = new() { Hp = new(hp, 0), Damage = new(damage, 0) }, Hp = hp };
        field.Add(boss);
        field.Ground.Notes.Boss = boss.Id;
        field.Changes.Keep(field.Ground);
        field.Say(new SpawnBossMessage { EntityData = boss.Data, StatusComponentData = boss.Status, BossComponentData = (BossComponentData)boss.Kind });
        field.Set(boss, Leave, Rules.FieldBossStay);
        foreach (var place in boss.Place.Within(1)) Places.Review(field, place);
    }

    public static void Wake(Field field, Thing boss)
    {
        if (!Field.IsSet(boss, Rage)) field.Set(boss, Rage, _rage);
    }

    public static void Strike(Field field, Thing group, Thing boss)
    {
        var before = boss.Hp;
        // Noted first: the last blow ends everything.
        boss.Notes.Damage[group.Owner] = boss.Notes.Damage.GetValueOrDefault(group.Owner) + Math.Min(before, group.Final.Damage!.Get());
        Blows.StrikeBoss(field, group, boss);
    }

    static void Hit(Field field, Thing boss)
    {
        var groups = boss.Place.Within(1).SelectMany(field.GroupsAt).Where(group => group.IsStanding && group.Notes.Work == nameof(BossHunt)).ToList();
        if (groups.Count == 0) return;
        Blows.StrikeAsBoss(field, boss, groups[field.Chance.Next(groups.Count)], boss.Final.Damage!.Get());
        field.Set(boss, Rage, _rage);
    }

    public static void End(Field field, Thing boss, bool isBeaten)
    {
        foreach (var group in boss.Place.Within(1).SelectMany(field.GroupsAt).Where(group => group.Notes.WorkOn == boss.Id).ToList()) Works.Stop(field, group);
        field.Remove(boss);
        field.Say(new RemoveEntityMessage { EntityId = boss.Id });
        (field.Ground.Notes.Boss, field.Ground.Notes.BossLevel) = (0, Math.Max(1, field.Ground.Notes.BossLevel + (isBeaten ? 1 : -1)));
        Await(field);
        field.Changes.Keep(field.Ground);
        foreach (var (rank, user) in boss.Notes.Damage.OrderByDescending(user => user.Value).Index())
            Reward(field, boss, user.Key, user.Value, rank + 1, isBeaten);
        foreach (var place in boss.Place.Within(1)) Places.Review(field, place);
    }

    static void Reward(Field field, Thing boss, string user, float damage, int rank, bool isBeaten)
    {
        var souls = Rules.FieldBossRewardTable.Find(row => rank <= row.Item1).Item2;
        var report = new FieldReport(field, FieldInboxType.Personal_FieldBoss_Reward).At("Boss.", boss.Place)
            .With("Boss.FinalLevel", boss.Level).With("Boss.Rank", rank).With("Boss.UserDamageDone", damage).With("Boss.RewardCount", souls);
        if (souls > 0) report.Reward(FieldReport.ToItem(TribeItemType.Soul, souls));
        foreach (var (type, amount, chance) in Rules.FieldBossDropTable)
            if (field.Chance.NextDouble() < chance) report.Reward(FieldReport.ToItem(type, amount));
        report.Send(user);
        if (!isBeaten) return;
        FieldCounters.Add(field, user, QuestConditionType.TRIBE_KILL_BOSS);
        TribalClash.Score(field, user, PointsForBoss);
    }

    /// <summary>By user, the highest first.</summary>
    public static Dictionary<string, UserDamage> Show(Field field, Thing? boss) => boss is null ? [] : boss.Notes.Damage.OrderByDescending(user => user.Value)
        .ToDictionary(user => user.Key, user => new UserDamage
        {
            Name = field.People.Find(user.Key)?.Name ?? "",
            Level = field.People.Find(user.Key)?.Level ?? 0,
            Damage = user.Value,
            SkinInfo = field.People.Find(user.Key) is { } person ? SkinInfo.FromBase64(person.Look) : new(),
            TribeSymbol = field.People.FindClan(field.People.Find(user.Key)?.Tribe ?? "")?.Info.TribeSymbol ?? new(),
        });
}
