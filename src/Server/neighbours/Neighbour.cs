namespace Server;

/// <summary>One of the server's own players, as far as he or she has come by now.</summary>
public class Neighbour
{
    const int RestDays = 7, BestLookLevel = 250, MedalDays = 28, MostMedals = 5, MedalTypes = 7;

    /// <summary>What an ordinary player reaches in an event, and the least that one can earn.</summary>
    static readonly Dictionary<EventType, (int Usual, int Step)> _scores = new()
    {
        [EventType.MBR] = (300_000, 1), [EventType.Adventure] = (8000, 30), [EventType.BoardReward] = (3000, 10), [EventType.BestHunter] = (2000, 10),
        [EventType.PostApocalypse] = (5000, 10), [EventType.ResourceWeek] = (20_000, 1), [EventType.TribalClash] = (500, 1),
    };

    readonly DateTimeOffset _begun;
    readonly double _diligence;
    readonly int _period, _luck;

    /// <summary>With all that others may see.</summary>
    public User Player { get; }

    /// <summary>The best blow against a straw figure.</summary>
    public long ScarecrowDamage { get; }

    public Neighbour(string id, string name, DateTimeOffset begun, DateTimeOffset now, Random chance)
    {
        var diligence = 0.3 + 0.65 * (chance.NextDouble() + chance.NextDouble());
        var period = chance.Next(40, 120);
        var active = ActiveDays((now - begun).TotalDays, period);
        var days = active * diligence;
        var level = Pace.Level(days);
        // One hunts, another hatches: nobody is the first in everything.
        var tastes = new Random(id.Aggregate(0, (sum, sign) => unchecked(sum * 31 + sign)));
        double Devoted() => days * (0.5 + 0.7 * tastes.NextDouble());
        ScarecrowDamage = (long)(level * level * 12 + days);
        Player = new User
        {
            Id = id,
            UserName = name,
            CreatedDate = begun,
            UnitCounter = Pace.Hatches(Devoted()),
            MutantBossData = new() { Level = Pace.Boss(Devoted()) },
            Map = new() { Level = Pace.Map(days) - 1 },
            Record = new()
            {
                BestLevel = level,
                LoginDays = 1 + (int)active,
                PlayTime = (int)(days * chance.Next(40, 90)),
                ContestVoteCount = (int)(days * chance.Next(3, 20)),
                ContestGetVotes = (int)(days * chance.Next(1, 30)),
                UseItems = new() { ["GoldTicket"] = (int)(days * chance.Next(2, 12)), ["Pheromone"] = (int)(days * chance.Next(2, 16)) },
            },
            UserField = new() { UserId = id, Trophy = (int)(days * chance.Next(2, 9)) },
            IncubatorLevel = Pace.Map(days) - 1,
        };
        Player.Map.Record.HuntingWinCount = Pace.Hunts(Devoted());
        Player.Map.Record.LootingWinCount = Pace.Loots(Devoted());
        Player.Vip.Level = Math.Min(chance.Next(5), (int)(days / 20));
        FillBook(Player.Collections, Pace.Looks(Devoted()));
        GiveMedals(Player, (int)(active / MedalDays), diligence, chance);
        Player.Skin = Dress(level, chance);
        (_begun, _diligence, _period, _luck) = (begun, diligence, period, chance.Next());
    }

    /// <summary>
    /// Goes up steadily to what he or she has at the end: between a tenth of the usual and ten times as much, by strength and
    /// diligence, with some luck.
    /// </summary>
    public double GetScore(Event named, DateTimeOffset now)
    {
        if (_begun > named.EndDate) return 0;
        var strength = Pace.Level(ActiveDays((named.EndDate - _begun).TotalDays, _period) * _diligence) / 480d;
        // Seeds that lie close together bring everybody the same luck.
        var luck = new Random(unchecked(_luck * named.Id)).NextDouble();
        var (usual, step) = _scores.GetValueOrDefault(named.Type, (0, 1));
        var end = usual * Math.Pow(10, 2 * Math.Clamp(0.5 * strength + 0.15 * _diligence + 0.2 * luck, 0, 1) - 1);
        return Math.Floor(end * Math.Clamp((now - named.StartDate) / (named.EndDate - named.StartDate), 0, 1) / step) * step;
    }

    /// <summary>Everybody needs a week's rest now and then.</summary>
    static double ActiveDays(double age, int period) =>
        Math.Floor(age / period) * (period - RestDays) + Math.Min(age % period, period - RestDays);

    static void FillBook(Collection book, int looks)
    {
        var chapters = Enum.GetValues<CollectionType>();
        for (var i = book.TotalCount(); i < looks; i++) book.AddCollection(chapters[i % chapters.Length], 1 + i / chapters.Length);
    }

    static void GiveMedals(User player, int events, double diligence, Random chance)
    {
        for (var i = 0; i < Math.Min(events, 2 * MostMedals); i++)
        {
            var tier = Math.Clamp((int)((int)MedalTier.Bronze - diligence * 3 + chance.Next(2)), (int)MedalTier.Master, (int)MedalTier.Bronze);
            Goods.GiveMedal(player, new Medal { Type = chance.Next(1, MedalTypes + 1), Tier = (MedalTier)tier });
        }
        player.SelectMedals = [.. player.Medals.Take(MostMedals).Select(medal => medal.Id)];
    }

    /// <summary>The stronger the creature, the more of it is rare. The strongest wear what one dreams of.</summary>
    public static Skin Dress(int level, Random chance)
    {
        const int Parts = 6;
        var tier = (Define.CollectionTierType)Math.Clamp(level * (int)Define.CollectionTierType.Legendary / BestLookLevel, 0,
            (int)Define.CollectionTierType.Legendary);
        var worn = Math.Min(Parts, 1 + level * Parts / BestLookLevel);
        int Pick(CollectionType type, IEnumerable<int> ids, int place)
        {
            var lot = chance.NextDouble();
            int[] fitting = [.. ids.Where(id => id > 0 && Looks.GetTier(type, id) == tier)];
            return place < worn && fitting.Length > 0 ? fitting[(int)(lot * fitting.Length)] : 0;
        }
        var (colours, patterns, skins) = (Define.CollectionColorTier.Keys, Define.CollectionPatternTier.Keys, Define.CollectionSkinTier.Keys);
        return new Skin
        {
            BodyColorNum = Pick(CollectionType.BodyColor, colours, 0),
            PatternNum = Pick(CollectionType.Pattern, patterns, 1),
            PatternColorNum = Pick(CollectionType.PatternColor, colours, 1),
            BellyColorNum = Pick(CollectionType.BellyColor, colours, 2),
            Skin_1 = Pick(CollectionType.SkinHead, skins, 3),
            Skin_0 = Pick(CollectionType.SkinBody, skins, 4),
            Skin_2 = Pick(CollectionType.SkinLeg, skins, 5),
        };
    }
}
