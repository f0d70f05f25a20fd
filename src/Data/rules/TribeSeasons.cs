using static Game.Define;

namespace Game;

/// <summary>The tribes play for points in seasons of two months, like those of the map. A place brings the same to every member.</summary>
public static class TribeSeasons
{
    const int MonthsOfSeason = 2;

    public const int SeasonsOfYear = 12 / MonthsOfSeason;

    /// <summary>For members who have no part in the place of their tribe.</summary>
    public const int NoPlace = int.MaxValue;

    static TribeRepository Sheet => DataRepository.Instance.Tribes;

    /// <summary>The prizes are made for so many tribes. Where there are fewer, a place counts as the share of them that it is.</summary>
    static int FullWorld => Sheet.SeasonPrizes[^2].LastPlace;

    /// <summary>Counts on through the years.</summary>
    public static int At(DateTimeOffset time) => time.UtcDateTime.Year * SeasonsOfYear + (time.UtcDateTime.Month - 1) / MonthsOfSeason;

    static DateTimeOffset BeginOf(int season) => new(season / SeasonsOfYear, season % SeasonsOfYear * MonthsOfSeason + 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Whoever came on the last days, or did nothing for the tribe, has no part in its place.</summary>
    /// <param name="helped">When the member last did something.</param>
    public static bool HasPart(int season, DateTimeOffset joined, DateTimeOffset helped) =>
        joined <= BeginOf(season + 1).AddDays(-Sheet.SeasonStayDays) && helped >= BeginOf(season);

    /// <summary>The place for which the prizes are made.</summary>
    public static int PlaceOf(int rank, int tribes) => rank == 1 ? 1 : Math.Max(2, (int)Math.Ceiling((double)rank * FullWorld / tribes));

    /// <summary>From the best prize down.</summary>
    public static int RowOf(int place) => Sheet.SeasonPrizes.FindIndex(prize => place <= prize.LastPlace);

    public static EggType EggOf(int season) => Sheet.SeasonEggs[season % Sheet.SeasonEggs.Count];

    /// <summary>Without a place nobody knows how much it is.</summary>
    public static List<Item> PrizesOf(int place, EggType egg) =>
        place < 1 ? [.. Sheet.SeasonPrizes[^1].Items.Select(item => new Item(item.Type, 0))] : ItemsOf(Sheet.SeasonPrizes[RowOf(place)], egg);

    public static List<Item> ItemsOf(SeasonPrize prize, EggType egg) =>
        prize.SeasonEggs == 0 ? prize.Items : [new EggItem(egg) { Amount = prize.SeasonEggs }, .. prize.Items];
}
