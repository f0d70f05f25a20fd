namespace Game;

/// <summary>
/// Fights around loot points and with the bosses of the maps. They are worked out once, blow by blow; the field plays
/// them back. A blow is the place of whom it strikes among the opponents that still stand.
/// </summary>
public static class Battles
{
    sealed class Fighter(Status status, int hurt = 0)
    {
        public int Damage => status.Damage;
        public int Hurt { get; private set; } = hurt;
        public bool IsDown => Hurt >= status.Hp;

        public void Take(int damage) => Hurt = Math.Min(Hurt + damage, status.Hp);
    }

    /// <summary>The creatures strike one after the other, then the guards that still stand, and so on until one side is gone.</summary>
    /// <param name="group">By ascending id.</param>
    public static BattleSimulation Loot(IReadOnlyList<UnitInfo> group, LootPointStatus point)
    {
        var battle = new BattleSimulation { BattleHurt = point.Hurts.Sum() };
        var creatures = group.Select(unit => new Fighter(unit.Status)).ToList();
        var guard = new Status { Hp = point.Hp, Damage = point.Damage };
        var guards = point.Hurts.Select(hurt => new Fighter(guard, hurt)).ToList();

        List<Fighter> attackers = [.. creatures], defenders = guards.FindAll(fighter => !fighter.IsDown);
        while (attackers.Count > 0 && defenders.Count > 0)
        {
            Strike(attackers, defenders, battle.BattleData);
            Strike(defenders, attackers, battle.BattleData);
        }
        battle.BattleResult = Sum(group, creatures, guards);
        return battle;
    }

    static void Strike(List<Fighter> side, List<Fighter> opponents, List<int> blows)
    {
        foreach (var fighter in side)
        {
            if (opponents.Count == 0) return;
            var target = Random.Shared.Next(opponents.Count);
            blows.Add(target);
            opponents[target].Take(fighter.Damage);
            if (opponents[target].IsDown) opponents.RemoveAt(target);
        }
    }

    /// <summary>All creatures strike the boss, then it strikes one of them. It falls only when all have had their turn.</summary>
    /// <param name="group">By ascending id.</param>
    /// <param name="boss">With what it has taken already.</param>
    public static BattleSimulation Raid(IReadOnlyList<UnitInfo> group, Status boss)
    {
        var battle = new BattleSimulation { BattleHurt = boss.Hurt };
        var creatures = group.Select(unit => new Fighter(unit.Status)).ToList();
        var giant = new Fighter(boss, boss.Hurt);

        List<Fighter> attackers = [.. creatures];
        while (attackers.Count > 0 && !giant.IsDown)
        {
            foreach (var attacker in attackers)
            {
                battle.BattleData.Add(0);
                giant.Take(attacker.Damage);
            }
            if (!giant.IsDown) Strike([giant], attackers, battle.BattleData);
        }
        battle.BattleResult = Sum(group, creatures, [giant]);
        return battle;
    }

    /// <summary>How the raid on the mutant boss goes on average: all bite twice, then it stomps on all, until one side is down.</summary>
    public static (int Damage, Dictionary<int, int> Hurts) Mutant(IReadOnlyCollection<UnitInfo> group, int health, int stomp)
    {
        var (damage, hurt) = (0, 0);
        while (true)
        {
            damage += 2 * group.Where(unit => unit.Status.Hp > hurt).Sum(unit => unit.Status.Damage);
            if (damage >= health || group.All(unit => unit.Status.Hp <= hurt)) break;
            hurt += stomp;
        }
        return (Math.Min(damage, health), group.ToDictionary(unit => unit.Id, unit => Math.Min(unit.Status.Hp, hurt)));
    }

    /// <summary>More than a third of them would stay there.</summary>
    public static bool IsMutantTooStrong(IReadOnlyCollection<UnitInfo> group, int health, int stomp)
    {
        var (_, hurts) = Mutant(group, health, stomp);
        return 3 * group.Count(unit => hurts[unit.Id] >= unit.Status.Hp) > group.Count;
    }

    static BattleResultData Sum(IReadOnlyList<UnitInfo> group, List<Fighter> creatures, List<Fighter> opponents) => new()
    {
        FirstUnitHurts = [.. creatures.Select(fighter => fighter.Hurt)],
        FirstUnitDeadCount = creatures.Count(fighter => fighter.IsDown),
        FirstUnitHurtCount = creatures.Count(IsHurt),
        FirstUnitGainBones = creatures.Zip(group).Where(pair => pair.First.IsDown).Sum(pair => GetBones(pair.Second)),
        SecondUnitHurts = [.. opponents.Select(fighter => fighter.Hurt)],
        SecondUnitDeadCount = opponents.Count(fighter => fighter.IsDown),
        SecondUnitHurtCount = opponents.Count(IsHurt),
    };

    static bool IsHurt(Fighter fighter) => fighter is { Hurt: > 0, IsDown: false };

    /// <summary>Bones that stay of a creature.</summary>
    public static int GetBones(UnitInfo unit) => Math.Max(0, unit.GetLevel() - 1);

    /// <summary>The boss that bars the way out of a map, as strong as it stands now.</summary>
    public static Status GetBoss(Map map)
    {
        var (constants, level) = (DataRepository.Instance.ConstantsData, map.GetSafeLevel());
        return new() { Hp = constants.MapBossHp[level], Damage = constants.MapBossDamage[level], Hurt = map.Boss.Hurt };
    }
}
