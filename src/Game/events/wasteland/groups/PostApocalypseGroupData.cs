namespace Game;

/// <summary>The members of a group, and how a blow is shared among them.</summary>
public class PostApocalypseGroupData
{
    public enum GroupType { Player = 0, Enemy = 1 }

    public GroupType type { get; }

    public List<PostApocalypseUnitData> units { get; }

    /// <summary>The player's creatures.</summary>
    public PostApocalypseGroupData(IEnumerable<PostApocalypseUnitData?> members) => units = [.. members.OfType<PostApocalypseUnitData>()];

    /// <summary>An enemy, alone.</summary>
    public PostApocalypseGroupData() => (type, units) = (GroupType.Enemy, [new()]);

    /// <summary>Of all, also of the fallen.</summary>
    public (int Hp, int Damage, int Speed, int Hurt) GetTotalStat() =>
        (units.Sum(unit => unit.Hp), units.Sum(unit => unit.Damage), units.Sum(unit => unit.Speed), units.Sum(unit => unit.Hurt));

    /// <summary>With the health that is left.</summary>
    public (int Hp, int Damage, int Speed, int Hurt) GetCurrentStat()
    {
        var all = GetTotalStat();
        return all with { Hp = all.Hp - all.Hurt };
    }

    public int GetGroupLevel() => units.Sum(unit => unit.UnitLv);

    public bool IsDead() => GetCurrentStat().Hp < 1;

    /// <summary>
    /// Everybody alive takes an equal share; what the weak cannot take goes on to the others. Of the player's creatures it is
    /// noted who has lost how much, and to whom. Whoever falls has lost everything.
    /// </summary>
    public void TakeDamage(int damage, int attackByIndex)
    {
        var hits = new Dictionary<int, int>();
        while (damage > 0 && units.FindAll(unit => unit.GetCurrentHP() > 0) is { Count: > 0 } living)
        {
            var share = Math.Max(1, damage / living.Count);
            foreach (var unit in living)
            {
                if (damage < 1) break;
                var left = unit.GetCurrentHP();
                damage -= Math.Min(left, share);
                var loss = left > share ? share : unit.Hp;
                unit.Hurt = Math.Min(unit.Hurt + loss, unit.Hp);
                if (type == GroupType.Player) Note(unit.UnitId, loss);
            }
        }
        if (type == GroupType.Player) Services.postApocalypse.AddRecord(attackByIndex, hits);

        void Note(int unit, int loss)
        {
            hits[unit] = hits.GetValueOrDefault(unit) + loss;
            Services.postApocalypse.AddPlayerUnitCurrentHurt(unit, loss);
        }
    }
}
