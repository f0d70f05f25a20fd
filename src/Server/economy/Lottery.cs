namespace Server;

/// <summary>Prizes with their chances. These are shares of whatever they add up to.</summary>
public static class Lottery
{
    public static Item Draw(IReadOnlyList<Item> prizes, Random? chance = null)
    {
        var lot = (chance ?? Random.Shared).NextSingle() * prizes.Sum(prize => prize.Prop);
        foreach (var prize in prizes)
            if ((lot -= prize.Prop) < 0) return prize;
        // Rounding can leave a trace of the lot over.
        return prizes.Last(prize => prize.Prop > 0);
    }

    public static Item Rarest(IEnumerable<Item> prizes) => prizes.Where(prize => prize.Prop > 0).MinBy(prize => prize.Prop)!;
}
