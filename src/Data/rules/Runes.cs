namespace Game;

/// <summary>What runes cost and yield, and which ones answer a call. A rune that the tables do not know is a normal one and costs nothing.</summary>
public static class Runes
{
    /// <summary>They are counted from 0.</summary>
    public const int MaxLevel = 30, Levels = MaxLevel + 1;

    /// <summary>Sets of runes, of which a creature takes one along.</summary>
    public const int Presets = 5;

    /// <summary>Places in each set. They open one after the other.</summary>
    public static int Slots => Define.RuneUnlockLevel.Count;

    /// <summary>So many levels share a description, a badge and an effect.</summary>
    public const int LevelsOfTier = 5;

    /// <summary>Runes of one call.</summary>
    public const int MostCalled = 100;

    /// <summary>Tickets that come with a slot.</summary>
    public const int TicketsOfSlot = 5;

    static ConstantsData Sheet => DataRepository.Instance.ConstantsData;

    public static RuneGrade GradeOf(int id) => Sheet.RuneDatas.GetValueOrDefault(id)?.Grade ?? RuneGrade.Normal;

    /// <summary>For the step from this level to the next.</summary>
    public static RuneUpgradeCost UpgradeCost(int id, int level) =>
        Sheet.RuneDatas.ContainsKey(id) && level >= 0 ? Sheet.RuneUpgradeCosts.GetValueOrDefault(GradeOf(id))?.ElementAtOrDefault(level) ?? new() : new();

    /// <summary>Powder for one copy.</summary>
    public static int CreateCost(int id) => Sheet.RuneCreateCost.ElementAtOrDefault((int)GradeOf(id));

    /// <summary>Powder out of one copy.</summary>
    public static int GrindValue(int id) => Sheet.RuneGrindValue.ElementAtOrDefault((int)GradeOf(id));

    /// <summary>Hearts for one rune of a grade; other grades are not to be had for them.</summary>
    public static int? HeartPrice(RuneGrade grade) => grade switch
    {
        RuneGrade.Unique => 1,
        RuneGrade.Legendary => 5,
        _ => null,
    };

    /// <summary>One rune by the odds of the grades, which all runes of a grade share evenly.</summary>
    public static int Draw(Random chance)
    {
        var odds = Sheet.RuneGachaProbs;
        var rest = chance.NextDouble() * odds.Sum(share => (double)share);
        var grade = 0;
        while (grade < odds.Length - 1 && rest >= odds[grade]) rest -= odds[grade++];
        return Draw((RuneGrade)grade, chance);
    }

    public static int Draw(RuneGrade grade, Random chance)
    {
        int[] ids = [.. Sheet.RuneDatas.Values.Where(rune => rune.Grade == grade).Select(rune => rune.RuneId).Order()];
        return chance.GetItems(ids, 1)[0];
    }
}
