using System.Globalization;

namespace Server;

/// <summary>
/// The server's own players, so that nobody stands alone. Each is a function of the world, a number and the time, worked
/// out when somebody asks and stored nowhere.
/// </summary>
public static class Neighbours
{
    public const int Most = 300;
    const string Prefix = "neighbour-";

    /// <summary>Every fifth is still to come when the world begins; a dozen for each of the first players.</summary>
    const int BeginnerEvery = 5;

    const int OldestAge = 400;

    /// <summary>How far around a newcomer's first moment the dozen begins. Most of it begins close to that moment.</summary>
    static readonly TimeSpan _spread = TimeSpan.FromDays(3.5);

    static readonly string[] _first =
        ["Bar", "Cor", "Dun", "El", "Fen", "Gal", "Hol", "Im", "Jor", "Kel", "Lum", "Mar", "Nor", "Os", "Pel", "Quin", "Ras", "Sol", "Tam", "Vel"];
    static readonly string[] _second =
        ["ba", "dek", "din", "for", "gwyn", "dal", "mir", "gosh", "ta", "ric", "duna", "bo", "li", "gan", "visa", "do", "ven", "zara", "buk", "ne"];

    /// <summary>How many there are. A server with people enough needs none.</summary>
    public static int Count { get; set; } = Most;

    public static bool Are(string id) => id.StartsWith(Prefix, StringComparison.Ordinal);

    /// <summary>All who have begun to play.</summary>
    public static IEnumerable<Neighbour> All(World world, DateTimeOffset now)
    {
        var names = Names(world);
        return Enumerable.Range(1, Count).Select(number => Make(world, number, names[number], now)).OfType<Neighbour>();
    }

    public static Neighbour? Find(World world, string id, DateTimeOffset now) =>
        Are(id) && int.TryParse(id[Prefix.Length..], NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            && number >= 1 && number <= Count
            ? Make(world, number, Names(world)[number], now)
            : null;

    static string[] Names(World world)
    {
        string[] names = [.. _first.SelectMany(_ => _second, (first, second) => first + second)];
        new Random(world.Seed).Shuffle(names);
        return names;
    }

    static Neighbour? Make(World world, int number, string name, DateTimeOffset now)
    {
        var chance = new Random(unchecked(world.Seed * 31 + number));
        var age = TimeSpan.FromDays(chance.NextDouble() * OldestAge);
        var begun = number % BeginnerEvery == 0 ? BeginnerSince(world, number / BeginnerEvery - 1) : world.Begun - age;
        return begun <= now ? new Neighbour($"{Prefix}{number}", name, begun.Value, now, chance) : null;
    }

    /// <summary>Null while the newcomer whom they shall accompany has not come.</summary>
    static DateTimeOffset? BeginnerSince(World world, int index)
    {
        const double Dozen = 12;
        var (newcomer, place) = (index % World.MostNewcomers, index / World.MostNewcomers);
        if (newcomer >= world.Newcomers.Count) return null;
        var from = (place + 0.5) / Dozen * 2 - 1;
        return world.Newcomers[newcomer] + _spread * (from * from * from);
    }
}
