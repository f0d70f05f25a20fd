using Game;

namespace Data.Tests;

public class BattlesTests : PlayerTest
{
    static List<UnitInfo> DrawGroup(Random lot, int most) => [.. Enumerable.Range(1, lot.Next(1, most + 1)).Select(id => new UnitInfo
    {
        Id = id,
        Status = new() { Hp = 10 * lot.Next(1, 40), Damage = lot.Next(1, 40) },
    })];

    /// <summary>The field takes each blow from the list in turn, finds the target among those still standing and lets the fallen go.</summary>
    static (int[] Group, int[] Guards) Replay(List<UnitInfo> group, LootPointStatus point, List<int> blows)
    {
        var (creatures, guards) = (new int[group.Count], point.Hurts.ToArray());
        var attackers = Enumerable.Range(0, group.Count).ToList();
        var defenders = Enumerable.Range(0, guards.Length).Where(guard => guards[guard] < point.Hp).ToList();
        var at = 0;
        while (attackers.Count > 0 && defenders.Count > 0)
        {
            foreach (var attacker in attackers)
            {
                if (at == blows.Count) return (creatures, guards);
                var struck = defenders[blows[at++]];
                guards[struck] = Math.Min(point.Hp, guards[struck] + group[attacker].Status.Damage);
                if (guards[struck] == point.Hp) defenders.Remove(struck);
            }
            foreach (var _ in defenders)
            {
                if (at == blows.Count) return (creatures, guards);
                var struck = attackers[blows[at++]];
                creatures[struck] = Math.Min(group[struck].Status.Hp, creatures[struck] + point.Damage);
                if (creatures[struck] == group[struck].Status.Hp) attackers.Remove(struck);
            }
        }
        Assert.Equal(blows.Count, at);
        return (creatures, guards);
    }

    [Fact]
    public void Ten_thousand_battles_are_played_back_to_the_same_survivors()
    {
        var lot = new Random(1);
        var won = 0;
        for (var i = 0; i < 10_000; i++)
        {
            var group = DrawGroup(lot, most: 10);
            var point = new LootPointStatus { Hp = 10 * lot.Next(1, 30), Damage = lot.Next(1, 30) };
            point.Hurts = [.. Enumerable.Range(0, 6).Select(guard => guard == 0 ? 0 : lot.Next(point.Hp + 1))];
            var battle = Battles.Loot(group, point);
            var (creatures, guards) = Replay(group, point, battle.BattleData);
            Assert.Equal(battle.BattleResult.FirstUnitHurts, creatures);
            Assert.Equal(battle.BattleResult.SecondUnitHurts, guards);
            Assert.True(battle.BattleResult.FirstUnitDeadCount == group.Count ^ battle.BattleResult.SecondUnitDeadCount == 6);
            if (battle.BattleResult.SecondUnitDeadCount == 6) won++;
        }
        Assert.InRange(won, 1000, 9000);
    }

    [Fact]
    public void A_boss_is_struck_by_all_before_it_strikes_or_falls()
    {
        List<UnitInfo> group = [new() { Id = 1, Status = new() { Hp = 100, Damage = 30 } }, new() { Id = 2, Status = new() { Hp = 100, Damage = 30 } }];
        // Two rounds are needed: two blows, one of the boss, two blows.
        var battle = Battles.Raid(group, new() { Hp = 200, Damage = 60, Hurt = 100 });
        Assert.Equal(5, battle.BattleData.Count);
        Assert.Equal(100, battle.BattleHurt);
        Assert.Equal([200], battle.BattleResult.SecondUnitHurts);
        Assert.Equal((0, 1, 1), (battle.BattleResult.FirstUnitDeadCount, battle.BattleResult.FirstUnitHurtCount, battle.BattleResult.SecondUnitDeadCount));

        // A boss that fells one with each blow leaves nobody; its last blow is the last entry.
        battle = Battles.Raid(group, new() { Hp = 10_000, Damage = 500 });
        Assert.Equal(2 + 1 + 1 + 1, battle.BattleData.Count);
        Assert.Equal((2, 0), (battle.BattleResult.FirstUnitDeadCount, battle.BattleResult.SecondUnitDeadCount));
    }

    /// <summary>Whoever has hatched fifty by then sends such forty.</summary>
    [Fact]
    public void On_the_third_day_most_come_home_from_the_second_mutant_boss()
    {
        var group = Enumerable.Range(1, 40)
            .Select(id => new UnitInfo { Id = id, Status = new() { Hp = id <= 12 ? 30 : 10, Damage = id <= 28 ? 4 : 1 } }).ToList();
        var boss = DesignData.Load().MutantBossRaidData;
        var (damage, hurts) = Battles.Mutant(group, boss.CalculateHp(1), boss.CalculateDamage(1));
        Assert.Equal(boss.CalculateHp(1), damage);
        Assert.InRange(group.Count(unit => hurts[unit.Id] >= unit.Status.Hp), 0, 13);
    }
}
