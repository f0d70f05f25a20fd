namespace Server;

/// <summary>The raid on the mutant boss: the player's own, and the one of the event.</summary>
public static class MutantBossOperations
{
    const int DamageForExperience = 100;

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
        var (_, isBeaten) = Hurt(boss, call.Body.Int("damage"), sheet.CalculateHp(level));
        if (isBeaten)
        {
            boss.Level++;
            LevelPasses.Follow(player);
        }
        var bones = Fall(call, call.Body.Read<Dictionary<int, int>>("hitInfo")) + (isBeaten ? sheet.CalculateBone(level) : 0);
        if (bones > 0) Purse.Give(player, Define.ItemType.Bone, bones);
        Count(player, isBeaten);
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
        var (damage, isBeaten) = Hurt(record.BossData, result.Damage, stats.Hp);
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
        Count(call.Player, isBeaten);
    }

    /// <summary>Nobody can take more than it has left. What it has taken stays with it for the next raid.</summary>
    static (int Damage, bool IsBeaten) Hurt(MutantBossData boss, int damage, int hp)
    {
        damage = Math.Clamp(damage, 0, Math.Max(0, hp - boss.Hurt));
        boss.Hurt += damage;
        if (boss.Hurt < hp) return (damage, false);
        boss.Hurt = 0;
        return (damage, true);
    }

    /// <summary>Who fell stays dead and leaves bones; the others have recovered by the time they are home.</summary>
    static int Fall(Call call, Dictionary<int, int> hurts)
    {
        var fallen = hurts.Where(hurt => call.Player.GetUnit(hurt.Key) is { } unit && hurt.Value >= unit.Status.Hp)
            .Select(hurt => call.Player.GetUnit(hurt.Key)!).ToList();
        foreach (var unit in fallen)
        {
            Nesting.Leave(call, unit.Id);
            unit.Status.Hurt = unit.Status.Hp;
            Herd.Bury(call.Player, unit, call.Now);
        }
        return fallen.Sum(Battles.GetBones);
    }

    static void Count(User player, bool isBeaten)
    {
        Counters.Add(player, QuestConditionType.MBR_TRY);
        if (isBeaten) Counters.Add(player, QuestConditionType.MBR_CLEAR);
    }
}
