namespace Server;

/// <summary>The tribes that were there before the first player.</summary>
public static class TribeFounding
{
    const int Most = 30, NeighboursForOne = 10, Smallest = 3, Usual = 5, Largest = 12;

    /// <summary>Every so many of them stay without a tribe.</summary>
    const int Loners = 5;

    /// <summary>Whose leader has not been seen for long.</summary>
    const int Abandoned = 7;

    static readonly string[] _places = ["Amber", "Cinder", "Fern", "Frost", "Marsh", "Moss", "Ridge", "River", "Storm", "Thorn"];
    static readonly string[] _bands = ["Claws", "Horns", "Hunters", "Nest", "Tails"];

    public static void Found(Desk desk, DateTimeOffset now)
    {
        var world = World.Of(desk);
        var chance = new Random(world.Seed);
        User[] people = [.. Neighbours.All(world, now).Select(neighbour => neighbour.Player)
            .Where(player => player.Record.BestLevel >= TribeData.LeastLevel)];
        chance.Shuffle(people);
        var settlers = new Queue<User>(people.Skip(people.Length / Loners));
        var tribes = Make(chance, world, Math.Min(Most, Math.Min(Neighbours.Count / NeighboursForOne, settlers.Count / Smallest)));
        var core = Math.Min(Usual, settlers.Count / Math.Max(1, tribes.Count));
        foreach (var tribe in tribes)
            for (var i = 0; i < core; i++) Join(tribe, settlers.Dequeue());
        while (settlers.Count > 0 && tribes.Where(tribe => tribe.Members.Count < Largest).ToList() is { Count: > 0 } open)
            Join(open[chance.Next(open.Count)], settlers.Dequeue());
        foreach (var tribe in tribes)
        {
            GiveRoles(tribe);
            desk.Add(tribe.Data.Id, tribe);
        }
        if (tribes.Count > Abandoned) FallAsleep(tribes[Abandoned], now);

        void Join(Tribe tribe, User player) => tribe.Add(player, TribeRole.Normal, now).JoinedDate = world.Begun;
    }

    static List<Tribe> Make(Random chance, World world, int count)
    {
        string[] names = [.. _places.SelectMany(_ => _bands, (place, band) => $"{place} {band}")];
        chance.Shuffle(names);
        int[] fields = [.. TribeFields.Open];
        return
        [
            .. Enumerable.Range(0, count).Select(i => new Tribe
            {
                HomeField = i < fields.Length ? fields[i] : 0,
                Data = new()
                {
                    Id = i >= fields.Length && i - fields.Length < TribeData.CivilWarTribes.Count
                        ? TribeData.CivilWarTribes[i - fields.Length]
                        : $"{MakeId(chance)}",
                    Name = names[i],
                    Tag = $"{names[i][..3]}{names[i].Split(' ')[1][..2]}",
                    Language = Define.AllLanguageIndex,
                    Symbol = TribeProfile.RandomSymbol(chance),
                    RecruitCondition = i % 2 == 0 ? new() : new() { IsInstantJoin = 1, BestLevelLimit = TribeData.LeastLevel },
                    CreatedAt = world.Begun.AddHours(-i),
                },
            }),
        ];
    }

    static Guid MakeId(Random chance)
    {
        var bytes = new byte[16];
        chance.NextBytes(bytes);
        return new Guid(bytes);
    }

    static void GiveRoles(Tribe tribe)
    {
        TribeMemberInfo[] members = [.. tribe.Members.Values.OrderByDescending(member => member.BestLevel)];
        tribe.SetMaster(members[0]);
        foreach (var role in new[] { TribeRole.SubMaster, TribeRole.Builder }) members[(int)role].Role = role;
    }

    static void FallAsleep(Tribe tribe, DateTimeOffset now)
    {
        const int Days = 10;
        tribe.Sleeper = tribe.Data.Master;
        tribe.Data.GetMaster()!.LastActiveDate = now.AddDays(-Days);
    }
}
