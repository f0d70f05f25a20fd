namespace Game;

/// <summary>How a boss grows beyond the levels that its table covers.</summary>
static class BossGrowth
{
    /// <summary>Each further level adds more in every ten levels, and each tenth level adds a leap.</summary>
    public static int Hp(int[] table, int level, int perLevel, int perTenth)
    {
        if (level < table.Length) return table[level];

        var hp = table[^1];
        for (var number = table.Length + 1; number <= level + 1; number++)
        {
            var tens = (number + 9) / 10;
            hp += tens * perLevel;
            if (number % 10 == 0) hp += tens * perTenth;
        }
        return hp;
    }

    /// <summary>Beyond the table it follows from the hit points.</summary>
    public static int Damage(int[] table, int level, int hp) => level < table.Length ? table[level] : hp / 100 + 2;
}
