namespace Server;

/// <summary>Groups of the tribe strike its scarecrow as long as a run lasts.</summary>
public sealed class Training : Work
{
    public override Thing? Find(Field field, Thing group) =>
        field.BuildingAt(group.Place) is { Kind: ScarecrowComponentData { IsActive: true } } scarecrow && scarecrow.Side == group.Side ? scarecrow : null;

    public override TimeSpan GetPace(Thing target) => TimeSpan.FromSeconds(5);

    public override void Do(Field field, Thing group, Thing target) => Scarecrows.Strike(field, group, target);
}

/// <summary>The straw figure on which a tribe measures itself.</summary>
public static class Scarecrows
{
    public static readonly Alarm Start = new("straw", Begin), Finish = new("straw end", End);

    /// <summary>There are pictures up to this one.</summary>
    const int MostLevel = 47;

    static TribeProperty Rules => DataRepository.Instance.TribeData;

    public static ComponentData Make() => new ScarecrowComponentData { Level = 1, Hp = Rules.BaseScarecrowHp, CooldownEndTime = DateTimeOffset.UnixEpoch };

    /// <param name="at">Null: the booking is dropped.</param>
    public static void Book(Field field, Thing scarecrow, DateTimeOffset? at)
    {
        ((ScarecrowComponentData)scarecrow.Kind).StartTime = at;
        if (at is { } time) field.Set(scarecrow, Start, time);
        else field.Stop(scarecrow, Start);
        field.Say(new ScarecrowScheduledMessage { ScarecrowEntityId = scarecrow.Id, ScheduledTime = at });
        field.Changes.Keep(scarecrow);
        if (at is not null) new FieldReport(field, FieldInboxType.Tribe_Scarecrow_Reservation).At("", scarecrow.Place).SendToTribe(scarecrow.Tribe);
    }

    static void Show(Field field, Thing scarecrow)
    {
        field.Say(new ScarecrowChangeStatusMessage { ScarecrowEntityId = scarecrow.Id, ScarecrowComponentData = (ScarecrowComponentData)scarecrow.Kind });
        field.Changes.Keep(scarecrow);
        Places.Review(field, scarecrow.Place);
    }

    static void Begin(Field field, Thing scarecrow)
    {
        var data = (ScarecrowComponentData)scarecrow.Kind;
        (data.IsActive, data.Level, data.Hp, data.DamageTaken, data.TotalDamageTaken) = (true, 1, Rules.BaseScarecrowHp, 0, 0);
        scarecrow.Notes.Damage.Clear();
        field.Set(scarecrow, Finish, Rules.ScarecrowRun);
        Show(field, scarecrow);
    }

    public static void Strike(Field field, Thing group, Thing scarecrow)
    {
        var data = (ScarecrowComponentData)scarecrow.Kind;
        var damage = MathF.Max(1, MathF.Truncate(group.Final.Damage!.Get()));
        Blows.Say(field, group, scarecrow, DamageSourceType.Unit, DamageSourceType.Structure, DamageVisualType.Normal, damage);
        data.DamageTaken += damage;
        data.TotalDamageTaken += damage;
        scarecrow.Notes.Damage[group.Owner] = scarecrow.Notes.Damage.GetValueOrDefault(group.Owner) + damage;
        field.Changes.Stir(scarecrow);
        if (data.DamageTaken < data.Hp || data.Level >= MostLevel) return;
        data.Level++;
        data.DamageTaken = 0;
        data.Hp = Rules.BaseScarecrowHp * MathF.Pow(1 + Rules.ScarecrowHpGrowthRate, data.Level - 1);
        field.Say(new ScarecrowLevelUpMessage { ScarecrowEntityId = scarecrow.Id, NewLevel = data.Level, NewHp = data.Hp });
    }

    // --- The end of a run

    static void End(Field field, Thing scarecrow)
    {
        var data = (ScarecrowComponentData)scarecrow.Kind;
        (data.IsActive, data.StartTime, data.CooldownEndTime) = (false, null, field.Now + Rules.ScarecrowRest);
        var result = scarecrow.Notes.Result = Count(field, scarecrow);
        Show(field, scarecrow);
        var reward = Rules.ScarecrowTribeRewardTable.GetValueOrDefault(Math.Min(data.Level, Rules.ScarecrowTribeRewardTable.Count)) ?? [];
        foreach (var (type, amount) in reward) Stock.Add(field, scarecrow.Tribe, type, amount);
        foreach (var (rank, user) in result.UserResults!.Index()) Report(field, scarecrow, user, rank + 1, reward);
        new FieldReport(field, FieldInboxType.Tribe_Scarecrow_Complete).At("", scarecrow.Place).SendToTribe(scarecrow.Tribe);
        field.Changes.Record(desk =>
        {
            if (desk.Find<Tribe>(scarecrow.Tribe) is { } tribe) tribe.BestScarecrow = Math.Max(tribe.BestScarecrow, data.TotalDamageTaken);
        });
    }

    static ScarecrowResult Count(Field field, Thing scarecrow) => new()
    {
        ScarecrowEntityId = scarecrow.Id,
        TotalDamageDone = ((ScarecrowComponentData)scarecrow.Kind).TotalDamageTaken,
        MaxLevelReached = ((ScarecrowComponentData)scarecrow.Kind).Level,
        UserResults =
        [
            .. scarecrow.Notes.Damage.OrderByDescending(user => user.Value).Select(user => new ScarecrowUserResult
            {
                UserId = user.Key,
                UserName = field.People.Find(user.Key)?.Name ?? "",
                SkinInfo = field.People.Find(user.Key) is { } person ? SkinInfo.FromBase64(person.Look) : new(),
                BestLevel = field.People.Find(user.Key)?.Level ?? 0,
                TotalDamageDone = user.Value,
                RewardTier = Rules.ScarecrowUserRewardTierByDamage.FindLastIndex(least => user.Value >= least),
            }),
        ],
    };

    static void Report(Field field, Thing scarecrow, ScarecrowUserResult user, int rank, Dictionary<TribeItemType, int> tribeReward)
    {
        List<Item> own = user.RewardTier < 0
            ? []
            : [.. Rules.ScarecrowUserRewardTable[user.RewardTier].Select(item => FieldReport.ToItem(item.Key, item.Value))];
        var data = (ScarecrowComponentData)scarecrow.Kind;
        new FieldReport(field, FieldInboxType.Personal_Scarecrow_Reward).At("Scarecrow.", scarecrow.Place)
            .With("Scarecrow.FinalLevel", data.Level).With("Scarecrow.Rank", rank).With("Scarecrow.UserDamageDone", user.TotalDamageDone)
            .With("Scarecrow.FinalDamageDone", data.TotalDamageTaken)
            .With("Scarecrow.TribeReward", Records.Write(tribeReward.Select(item => FieldReport.ToItem(item.Key, item.Value))))
            .With("Scarecrow.UserReward", Records.Write(own))
            .Reward(own).Send(user.UserId!);
        FieldCounters.Add(field, user.UserId!, QuestConditionType.TRIBE_SCARECROW);
        if (PlayedLife.IsPlayer(user.UserId!)) field.Changes.Record(desk => ScarecrowBests.Learn(desk, user.UserId!, (long)user.TotalDamageDone));
    }
}

/// <summary>Each player's most damage in one run.</summary>
public sealed class ScarecrowBests
{
    public Dictionary<string, long> Best { get; set; } = [];

    public static long Of(Desk desk, string user) => desk.Find<ScarecrowBests>("")?.Best.GetValueOrDefault(user) ?? 0;

    public static void Learn(Desk desk, string user, long damage)
    {
        if (desk.Find<ScarecrowBests>("") is not { } bests) desk.Add("", bests = new());
        bests.Best[user] = Math.Max(bests.Best.GetValueOrDefault(user), damage);
    }
}
