using static Game.Define;

namespace Game;

/// <summary>The tribes play for points in seasons of two months, like those of the map. A place brings the same to every member.</summary>
public static class TribeSeasons
{
    const int MonthsOfSeason = 2, SeasonsOfYear = 12 / MonthsOfSeason;

    /// <summary>Up to this place, with the animated egg of the season.</summary>
    sealed record Prize(int UpTo, Func<EggType, Item[]> Extras, int IceBoxes, int Rest);

    static readonly Prize[] _prizes =
    [
        new(0, _ => [], 0, 0),
        new(1, _ => [new EggItem(EggType.ANIMATION_10000), new EggItem(EggType.ANIMATION_10001)], 50, 500),
        new(3, _ => [new(ItemType.AnimationSkinABSelection, 1)], 40, 300),
        new(10, egg => [new EggItem(egg)], 40, 300),
        new(50, egg => [new EggItem(egg) { Amount = 2 }], 30, 200),
        new(100, egg => [new EggItem(egg)], 20, 150),
        new(200, _ => [new(ItemType.GradeEggSelection, 3)], 15, 100),
        new(500, _ => [new(ItemType.GradeEggSelection, 2)], 10, 80),
        new(1000, _ => [new(ItemType.GradeEggSelection, 1)], 5, 40),
        new(int.MaxValue, _ => [], 3, 20),
    ];

    /// <summary>Counts on through the years.</summary>
    public static int At(DateTimeOffset time) => time.UtcDateTime.Year * SeasonsOfYear + (time.UtcDateTime.Month - 1) / MonthsOfSeason;

    /// <summary>They take turns.</summary>
    public static EggType EggOf(int season) => season % 2 == 0 ? EggType.ANIMATION_10000 : EggType.ANIMATION_10001;

    public static Item[] PrizesOf(int rank, EggType egg)
    {
        var prize = _prizes.First(prize => rank <= prize.UpTo);
        return [.. prize.Extras(egg), new(ItemType.IceBox, prize.IceBoxes), new(ItemType.Pheromone, prize.Rest), new(ItemType.GoldTicket, prize.Rest)];
    }
}
