using static Game.Define;

namespace Game;

/// <summary>The tribes play for points in seasons of two months, like those of the map. A place brings the same to every member.</summary>
public static class TribeSeasons
{
    const int MonthsOfSeason = 2, SeasonsOfYear = 12 / MonthsOfSeason;

    /// <summary>The prizes are made for so many tribes. Where there are fewer, a place counts as the share of them that it is.</summary>
    const int FullWorld = 1000;

    /// <summary>For members who have no part in the place of their tribe.</summary>
    public const int NoPlace = FullWorld + 1;

    static readonly TimeSpan _leastStay = TimeSpan.FromDays(14);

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

    static DateTimeOffset BeginOf(int season) => new(season / SeasonsOfYear, season % SeasonsOfYear * MonthsOfSeason + 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Whoever came on the last days, or did nothing for the tribe, has no part in its place.</summary>
    /// <param name="helped">When the member last did something.</param>
    public static bool HasPart(int season, DateTimeOffset joined, DateTimeOffset helped) => joined <= BeginOf(season + 1) - _leastStay && helped >= BeginOf(season);

    /// <summary>The place for which the prizes are made.</summary>
    public static int PlaceOf(int rank, int tribes) => rank == 1 ? 1 : Math.Max(2, (int)Math.Ceiling((double)rank * FullWorld / tribes));

    /// <summary>From the best prize down.</summary>
    public static int RowOf(int place) => Array.FindIndex(_prizes, 1, prize => place <= prize.UpTo) - 1;

    /// <summary>They take turns.</summary>
    public static EggType EggOf(int season) => season % 2 == 0 ? EggType.ANIMATION_10000 : EggType.ANIMATION_10001;

    public static Item[] PrizesOf(int place, EggType egg)
    {
        var prize = _prizes.First(prize => place <= prize.UpTo);
        return [.. prize.Extras(egg), new(ItemType.IceBox, prize.IceBoxes), new(ItemType.Pheromone, prize.Rest), new(ItemType.GoldTicket, prize.Rest)];
    }
}
