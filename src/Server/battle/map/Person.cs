namespace Server;

/// <summary>What the tribe map knows of a player or neighbour.</summary>
public sealed record Person(string Id, string Name, string Tribe, int Level, string Look)
{
    /// <summary>Counts the times that the record was stored. Whoever looked at it before may be heard later.</summary>
    public long Version { get; init; }

    /// <summary>Null without VIP.</summary>
    public int? Vip { get; init; }
    public DateTimeOffset VipUntil { get; init; }
    public (int Skin, DateTimeOffset? Until) Egg { get; init; }
    public (int Skin, DateTimeOffset? Until) Nest { get; init; }

    public static Person Of(PlayerDocument player) => Of(player.Player) with { Version = player.Version };

    public static Person Of(User player) => new(player.Id, player.UserName, player.TribeId ?? "", player.Record.BestLevel, (player.Skin ?? new()).ToBase64())
    {
        Vip = player.Vip.IsApply ? player.Vip.Level : null,
        VipUntil = player.Vip.UntilTime,
        Egg = Wear(player, HomeSkinType.egg),
        Nest = Wear(player, HomeSkinType.nest),
    };

    static (int, DateTimeOffset?) Wear(User player, HomeSkinType type) =>
        player.HomeSkin.GetSlotSkin(type) is var id && player.HomeSkin.GetHomeSkinInfo(id) is { } skin ? (id, skin.ExpiresAt) : (id, null);
}

/// <summary>What the tribe map knows of a tribe.</summary>
public sealed record Clan(string Id, string Name, string Tag, string Symbol)
{
    /// <summary>As with players.</summary>
    public long Version { get; init; }

    /// <summary>Differs as soon as anything in the stock does.</summary>
    public string Stock { get; init; } = "";
    public int HomeField { get; init; }

    /// <summary>Members whom the server plays, the oldest first, with a blank between.</summary>
    public string Neighbours { get; init; } = "";

    /// <summary>Somebody whom the server doesn't play is one of them.</summary>
    public bool HasPlayers { get; init; }

    public string[] Members => Neighbours.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public static Clan Of(Tribe tribe, long version = 0) => new(tribe.Data.Id, tribe.Data.Name, tribe.Data.Tag, tribe.Data.Symbol.ToTribeSymbol().ToBase64())
    {
        Version = version,
        Stock = string.Join(',', tribe.Data.Inventory.Select(item => $"{item.Key}{item.Value}")),
        HomeField = tribe.HomeField,
        HasPlayers = tribe.Members.Keys.Any(PlayedLife.IsPlayer),
        Neighbours = string.Join(' ',
            from member in tribe.Members.Values
            where Server.Neighbours.Are(member.UserId)
            orderby member.JoinedDate, member.UserId
            select member.UserId),
    };

    public TribeInfo Info => new() { TribeId = Id, TribeName = Name, TribeTag = Tag, TribeSymbol = TribeSymbol.FromBase64(Symbol) };
}
