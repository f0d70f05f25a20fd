namespace Server;

/// <summary>The raid on the mutant boss: the player's own, and the one of the event.</summary>
public static class MutantBossOperations
{
    const int DamageForExperience = 100;

    /// <summary>Twice as many as a raider lands before the boss stomps, and so often it bites for each stomp that it survives.</summary>
    const int BitesForStomp = 5;

    /// <summary>Seconds from home to the first bite. It takes longer to choose the raiders alone.</summary>
    const double Way = 3;

    /// <summary>
    /// Seconds of one raid that are left for the next. When the line was down for a while, two are told of at once; but whoever has
    /// rested saves up no time for more.
    /// </summary>
    const double Spare = 20;

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/mbr-claim"] = Claim;
        api["event/mbr-battle"] = Battle;
    }

    static void Claim(Call call)
    {
        var (player, sheet) = (call.Player, DataRepository.Instance.MutantBossRaidData);
        var boss = player.MutantBossData;
        var level = boss.Level;
        var (hurts, stats) = (call.Body.Read<Dictionary<int, int>>("hitInfo"), new EventBossData { Hp = sheet.CalculateHp(level), Damage = sheet.CalculateDamage(level) });
        var (_, isBeaten) = Hurt(call, boss, stats, hurts, call.Body.Int("damage"));
        if (isBeaten)
        {
            boss.Level++;
            LevelPasses.Follow(player);
        }
        var bones = Fall(call, hurts) + (isBeaten ? sheet.CalculateBone(level) : 0);
        if (bones > 0) Purse.Give(player, Define.ItemType.Bone, bones);
        call.Include(nameof(User.MutantBossData));
    }

    static void Battle(Call call)
    {
        var result = call.Body.Read<MutantBossResult>("result");
        var (running, record) = call.OpenEvent<MutantBossUser>(result.EventId);
        if (!running.IsOngoing()) throw Refusal.Over("the raid of the event is over");
        if (result.UseTicket && --record.BubbleTicket < 0) throw new Refusal(NetworkErrorCode.ResourceInsufficient, "no bubble is left");

        var stats = DataRepository.Event.MBRData.GetBossData(record.BossData.Level);
        var isLast = record.BossData.Level >= EventMBRData.LastLevel;
        var isOver = isLast && record.LastBossTryCount >= MutantBossUser.LastBossTries;
        var (damage, isBeaten) = Hurt(call, record.BossData, stats, result.HitInfo, isOver ? 0 : result.Damage);
        if (isBeaten)
        {
            record.ShopPoint += stats.EventReward;
            if (!isLast) record.BossData.Level++;
        }
        if (isLast) record.LastBossTryCount = isBeaten ? MutantBossUser.LastBossTries : Math.Min(record.LastBossTryCount + 1, MutantBossUser.LastBossTries);
        record.BattleCount++;
        record.Ranking.Score += damage;
        record.Milestone.LevelPass?.AddProgress(running.MetaData.MilestoneData.LevelPassExpData!, damage / DamageForExperience);
        if (!result.UseTicket && Fall(call, result.HitInfo) is > 0 and var bones) Purse.Give(call.Player, Define.ItemType.Bone, bones);
    }

    static List<UnitInfo> Raiders(Call call, Dictionary<int, int> hurts) =>
        [.. hurts.Keys.Select(call.Player.GetUnit).OfType<UnitInfo>().Where(unit => Fights.CanFight(call.Player, unit)).Take(MutantBossData.MostRaiders)];

    /// <summary>Nobody can take more than it has left. What it has taken stays with it for the next raid.</summary>
    static (int Damage, bool IsBeaten) Hurt(Call call, MutantBossData boss, EventBossData stats, Dictionary<int, int> hurts, int damage)
    {
        var (time, raiders, left) = (call.Notes.RaidTime, Raiders(call, hurts), stats.Hp - boss.Hurt);
        if (raiders.Count > 0 && time.Left >= Way) Counters.Add(call.Player, QuestConditionType.MBR_TRY);
        time.Keep(time.Left - Way);
        // It ends when the boss falls, or the last raider.
        if (Most() < left) raiders.RemoveAll(unit => !HasFallen(unit, hurts));
        damage = time.Take(Most(), Fights.DamagePerSecond(raiders));
        time.Keep(Spare);
        boss.Hurt += damage;
        if (boss.Hurt < stats.Hp) return (damage, false);
        boss.Hurt = 0;
        Counters.Add(call.Player, QuestConditionType.MBR_CLEAR);
        return (damage, true);

        int Most()
        {
            var bites = raiders.Sum(unit => (long)unit.Status.Damage * BitesForStomp * (1 + unit.Status.Hp / stats.Damage));
            return (int)Math.Min(Math.Min(damage, left), Math.Min(bites, time.Left * Fights.DamagePerSecond(raiders)));
        }
    }

    static bool HasFallen(UnitInfo raider, Dictionary<int, int> hurts) => hurts[raider.Id] >= raider.Status.Hp;

    /// <summary>Who fell stays dead and leaves bones; the others have recovered by the time they are home.</summary>
    static int Fall(Call call, Dictionary<int, int> hurts)
    {
        var fallen = Raiders(call, hurts).FindAll(unit => HasFallen(unit, hurts));
        foreach (var unit in fallen)
        {
            Nesting.Leave(call, unit.Id);
            unit.Status.Hurt = unit.Status.Hp;
            Herd.Bury(call.Player, unit, call.Now);
        }
        return fallen.Sum(Battles.GetBones);
    }
}
