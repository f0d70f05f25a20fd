namespace Server.Tests;

public class HomeTests(TestServer server) : IClassFixture<TestServer>
{
    /// <summary>From two eggs to the first mutant, as every player begins.</summary>
    [Fact]
    public async Task Two_eggs_become_a_pair_and_their_first_young_is_a_mutant()
    {
        var ada = await TestPlayer.SignUp(server);
        foreach (var egg in new[] { 1, 2 })
        {
            var hatched = await ada.Do("user/egg-hatch", new { id = egg, log = "" });
            Assert.Equal(egg, (int)hatched["AddedCharacter"]!["Id"]!);
            // The client changes these lists by itself; with them everything would double.
            Assert.Null(hatched["UnitDatas"] ?? hatched["EggDatas"]);
        }

        await server.Wait(5);
        var grown = await ada.Do("user/character-update", new { ids = new[] { 1, 2 } });
        // Ten seconds of growth each, of which five were a gift.
        Assert.Equal(10, (int)grown["ConsumedFood"]!);

        var nest = (await ada.Do("user/nest-set", new { nestInfo = Seats(1, 1, 2) }))["UpdatedNests"]![0]!;
        Assert.Equal(3, (int)nest["EggStatus"]!["Id"]!);

        var saved = await ada.Do("user/egg-save", new { ids = new[] { 1 }, log = new[] { "EggId-3" } });
        Assert.Equal(3, (int)Assert.Single(saved["AddedEggs"]!)["Id"]!);
        Assert.All(saved["ChangedCharacters"]!, parent => Assert.True((DateTimeOffset)parent["CanActionTime"]! > DateTimeOffset.MinValue));
        Assert.Equal("417 10500", (await ada.Ask("user/egg-hatch", new { id = 3, log = "" })).Refusal);

        await server.Wait(10);
        var mutant = (await ada.Do("user/egg-hatch", new { id = 3, log = "" }))["AddedCharacter"]!.ToObject<UnitInfo>()!;
        Assert.True(mutant.Status.Level > 3);

        var built = await ada.Do("user/nest-add", new { pos = 1, reward = false, useTicket = false });
        Assert.Equal(2, (int)built["AddedNest"]!["Id"]!);

        // The next day everybody is fed, grown and in place.
        await server.Wait(24 * 3600);
        var home = await ada.SignIn();
        Assert.Equal((3, 2, 1), (home.UnitDatas.Count, home.NestDatas.Count, home.MutationNumber));
        Assert.All(home.UnitDatas, unit => Assert.True(unit.IsGrowthCompleted));
        Assert.True(home.NestDatas[0].IsContain(1) && home.NestDatas[0].IsContain(2));
        Assert.Equal(4, home.NestDatas[0].EggStatus!.Id);
    }

    [Fact]
    public async Task Lessons_go_on_without_costing_a_creature_and_never_end_with_a_single_nest()
    {
        var ada = await TestPlayer.SignUp(server, hasLearnt: false);
        await ada.Do("user/egg-hatch", new { id = 2, log = "" });
        Assert.Equal((0, 1, 1), await Stand());

        await ada.Do("user/egg-hatch", new { id = 1, log = "" });
        await server.Wait(10);
        await ada.Do("user/character-update", new { ids = new[] { 1, 2 } });
        await ada.Do("user/nest-set", new { nestInfo = Seats(1, 1, 2) });
        await ada.Do("user/egg-save-tutorial", new { id = 1 });
        await server.Wait(10);
        await ada.Do("user/egg-hatch", new { id = 3, log = "" });
        Assert.Equal((17, 3, 0), await Stand());

        // Looting comes last, but its ticket is given in any case.
        var looted = Json.Read<User>((await ada.Do("user/tutorial-claim", new { type = 3 })).ToString())!;
        Assert.Equal((17, 1), (looted.TutorialCount, looted.GetItem(Define.ItemType.LootFastMoveTicket)));
        await ada.Do("user/tutorial-claim", new { type = 4 });
        Assert.Equal((21, 3, 0), await Stand());

        async Task<(int, int, int)> Stand()
        {
            var player = await ada.SignIn();
            return (player.TutorialCount, player.UnitDatas.Count, player.EggDatas.Count);
        }
    }

    /// <summary>Its number would be given again in a new home.</summary>
    [Fact]
    public async Task Who_freezes_a_creature_during_the_lessons_keeps_the_home()
    {
        var ada = await TestPlayer.SignUp(server, hasLearnt: false);
        foreach (var egg in new[] { 1, 2 }) await ada.Do("user/egg-hatch", new { id = egg, log = "" });
        await server.Wait(10);
        await ada.Do("user/character-update", new { ids = new[] { 1, 2 } });
        await ada.Do("user/character-freeze", new { id = new[] { 1 }, pos = new[] { 0 } });
        var home = await ada.SignIn();
        Assert.Equal((1, 2, 2, 0), (home.IceUnitDatas[0]!.Id, Assert.Single(home.UnitDatas).Id, home.UnitCounter, home.EggDatas.Count));
    }

    static object[] Seats(int nest, int first, int second) => [new { Item1 = nest, Item2 = first, Item3 = second }];

    async Task<TestPlayer> WithGrownPair()
    {
        var ada = await TestPlayer.SignUp(server);
        foreach (var egg in new[] { 1, 2 }) await ada.Do("user/egg-hatch", new { id = egg, log = "" });
        await server.Wait(10);
        await ada.SignIn();
        return ada;
    }

    [Fact]
    public async Task A_creature_sits_in_one_nest_only_and_moves_between_nests_in_one_change()
    {
        var ada = await WithGrownPair();
        await ada.Do("user/nest-add", new { pos = 1, reward = true, useTicket = false });
        await ada.Do("user/nest-set", new { nestInfo = Seats(1, 1, 2) });
        Assert.Equal("417 10001", (await ada.Ask("user/nest-set", new { nestInfo = Seats(2, 1, 0) })).Refusal);

        // The pair was rested, so its first egg lies there at once and outlasts the pair.
        var moved = await ada.Do("user/nest-set", new { nestInfo = new[] { Seats(1, 0, 2)[0], Seats(2, 1, 0)[0] } });
        Assert.Equal(2, moved["UpdatedNests"]!.Count());
        Assert.Equal([3, null], (await ada.SignIn()).NestDatas.Select(nest => nest.EggStatus?.Id));

        // The next one is not laid before both have rested, and goes with them.
        await ada.Do("user/egg-save", new { ids = new[] { 1 }, log = new[] { "" } });
        await ada.Do("user/nest-set", new { nestInfo = new[] { Seats(1, 1, 2)[0], Seats(2, 0, 0)[0] } });
        Assert.Equal(4, (await ada.SignIn()).NestDatas[0].EggStatus!.Id);
        await ada.Do("user/nest-set", new { nestInfo = Seats(1, 0, 0) });
        Assert.Null((await ada.SignIn()).NestDatas[0].EggStatus);
    }

    [Fact]
    public async Task Boosts_for_a_laid_egg_count_for_the_next_one()
    {
        var ada = await WithGrownPair();
        await ada.Do("user/nest-set", new { nestInfo = Seats(1, 1, 2) });
        await ada.Do("user/nest-boost-pheromone", new { nestInfo = new Dictionary<int, bool> { [1] = true } });
        var before = (await ada.SignIn()).NestDatas[0].EggStatus!;
        Assert.Equal(3, before.Id);

        await ada.Do("user/egg-save", new { ids = new[] { 1 }, log = new[] { "" } });
        var home = await ada.SignIn();
        Assert.All(home.UnitDatas, parent => Assert.True(parent.IsPheromone));
        // Half of the ten seconds that the parents rest.
        Assert.InRange((home.NestDatas[0].EggStatus!.CreatedTime - before.CreatedTime).TotalSeconds, 4, 8);
    }

    /// <summary>No screen checks the names of creatures and groups, and a refusal would end the game.</summary>
    [Fact]
    public async Task Only_players_have_to_be_polite()
    {
        var ada = await WithGrownPair();
        await ada.Do("user/character-name-change", new { id = 1, name = "Bitch" });
        await ada.Do("user/tag-set-name", new { tag = 2, name = "Bitch" });
        Assert.Equal("417 10001", (await ada.Ask("user/name-change", new { name = "Bitch", first = false })).Refusal);
    }

    [Fact]
    public async Task Ice_and_favourites_and_farewell()
    {
        var ada = await WithGrownPair();
        Assert.Equal([1], (await ada.Do("user/character-favorite-add", new { id = 1 }))["FavoriteUnitList"]!.Values<int>());
        Assert.Equal("{}", (await ada.Ask("user/character-freeze", new { id = new[] { 1 }, pos = new[] { 2 } })).Text);
        Assert.Equal("417 10001", (await ada.Ask("user/nest-set", new { nestInfo = Seats(1, 1, 2) })).Refusal);
        Assert.Equal([null, null, 1, null], (await ada.SignIn()).IceUnitDatas.Select(unit => unit?.Id));
        await ada.Do("user/character-melt", new { id = new[] { 1 }, pos = new[] { 2 } });

        // Without a pair the game would be over.
        Assert.Equal("417 10500", (await ada.Ask("user/character-remove", new { ids = new[] { 1 } })).Refusal);
        await ada.Do("user/nest-set", new { nestInfo = Seats(1, 1, 2) });
        await ada.Do("user/egg-save", new { ids = new[] { 1 }, log = new[] { "" } });
        await server.Wait(10);
        await ada.Do("user/egg-hatch", new { id = 3, log = "" });
        await server.Wait(20);
        await ada.SignIn();

        var gone = await ada.Do("user/character-remove", new { ids = new[] { 1, 77 } });
        Assert.Empty(gone["FavoriteUnitList"]!);
        Assert.Equal(2, (int)gone["Inventory"]![$"{(int)Define.ItemType.Bone}"]!);
        Assert.Equal([2, 3], (await ada.SignIn()).UnitDatas.Select(unit => unit.Id));
    }
}
