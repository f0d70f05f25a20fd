using System.Collections;

namespace Server.Tests;

[Collection(nameof(TimeManager))]
public class RareTests
{
    readonly Workshop _home = new();

    User Player => _home.Player;

    PlayerNotes Notes => _home.Notes;

    [Fact]
    public void The_dead_return_once_for_food_and_once_for_a_ticket()
    {
        var unit = _home.AddGrown();
        void Die()
        {
            Player.UnitDatas.Remove(unit);
            Player.DeadUnitDatas.Add(unit);
            (unit.Status.Hurt, unit.RevivableTime) = (unit.Status.Hp, TimeManager.CurrentTime.AddHours(1));
        }
        Die();
        Player.Food = 15;
        var reply = _home.Do("user/character-revive-all", new { ids = new[] { 77, unit.Id } });
        Assert.Equal([unit.Id], reply["ReviveCharacters"]!.Values<int>());
        Assert.Equal((5, 0), (Player.Food, Player.GetUnit(unit.Id)!.Status.Hurt));

        Die();
        Player.Food = 1000;
        Assert.Equal("10500", _home.Refuse("user/character-revive", new { id = unit.Id, type = 0 }));
        _home.Do("user/character-revive", new { id = unit.Id, type = 1 });
        Assert.Equal((4, 0), (Player.GetItem(Define.ItemType.GoldTicket), Player.DeadUnitDatas.Count));

        Die();
        Assert.Equal("10500", _home.Refuse("user/character-revive", new { id = unit.Id, type = 1 }));

        (unit.ReviveCount, unit.RevivableTime) = (0, TimeManager.CurrentTime);
        Assert.True((bool)_home.Do("user/character-revive", new { id = unit.Id, type = 1 })["GaveNothing"]!);
    }

    /// <summary>The game still saw a free place. Nothing is paid, and it hears who came.</summary>
    [Fact]
    public void When_a_guard_comes_home_to_the_last_place_others_have_to_wait()
    {
        var (frozen, dead) = (_home.AddGrown(), _home.AddGrown());
        Player.IceUnitDatas[0] = frozen;
        Player.DeadUnitDatas.Add(dead);
        (dead.Status.Hurt, dead.RevivableTime, Player.Food) = (dead.Status.Hp, TimeManager.CurrentTime.AddHours(1), 1000);
        Player.UnitDatas.Clear();
        while (Herd.HasRoom(Player)) Notes.Returned = [_home.AddGrown().Id];
        Player.Inventory[Define.ItemType.GoldenHammer] = 1;
        var before = JObject.FromObject(Player);

        var egg = Player.EggDatas[0].Id;
        Assert.Single(_home.Do("user/use-golden-hammer", new { id = egg })["ReturnedCharacters"]!);
        Assert.True((bool)_home.Do("user/egg-hatch", new { id = egg })["GaveNothing"]!);
        Assert.True((bool)_home.Do("user/character-melt", new { id = new[] { frozen.Id }, pos = new[] { 0 } })["GaveNothing"]!);
        Assert.True((bool)_home.Do("user/character-revive", new { id = dead.Id, type = 0 })["GaveNothing"]!);
        Assert.Equal($"{before}", $"{JObject.FromObject(Player)}");
    }

    /// <summary>A nest that takes its own may have had the last one, half a second after the screen has counted them.</summary>
    [Fact]
    public void Pheromones_for_all_nests_go_as_far_as_there_are_some()
    {
        Player.NestDatas.Add(new NestData { Id = 2, PositionIndex = 1 });
        _home.Do("user/nest-set", new { nestInfo = Player.NestDatas.Select(nest => new { Item1 = nest.Id, Item2 = _home.AddGrown().Id, Item3 = _home.AddGrown().Id }).ToList() });
        Player.Inventory[Define.ItemType.Pheromone] = 1;
        var both = new { nestInfo = new Dictionary<int, bool> { [1] = false, [2] = false } };
        _home.Do("user/nest-boost-pheromone", both);
        Assert.Equal((2, 0), (Player.UnitDatas.Count(unit => unit.IsPheromone), Player.GetItem(Define.ItemType.Pheromone)));
        Assert.True((bool)_home.Do("user/nest-boost-pheromone", both)["GaveNothing"]!);
    }

    [Fact]
    public void Golden_items_do_at_once_what_takes_time()
    {
        foreach (var item in new[] { Define.ItemType.GoldenHammer, Define.ItemType.GoldenMeat, Define.ItemType.GoldenPheromone })
            Player.Inventory[item] = 1;
        var (first, second) = (_home.AddGrown(100, 1, 9), _home.AddGrown(50, 7, 1));
        first.CanActionTime = TimeManager.CurrentTime.AddHours(1);
        _home.Do("user/nest-set", new { nestInfo = new[] { new { Item1 = 1, Item2 = first.Id, Item3 = second.Id } } });

        _home.Do("user/use-golden-pheromone", new { nestId = 1 });
        // From a window that does not show the egg yet.
        _home.Do("user/nest-boost-mutation", new { id = 1, useTicket = false, isLayEgg = false });
        var egg = (int)_home.Do("user/egg-save", new { ids = new[] { 1 } })["AddedEggs"]![0]!["Id"]!;
        Assert.Equal("10500", _home.Refuse("user/egg-hatch", new { id = egg }));
        var young = (int)_home.Do("user/use-golden-hammer", new { id = egg })["AddedCharacter"]!["Id"]!;
        // The best of both parents, and three levels more.
        Assert.Equal(10 + 7 + 9 + 3, Player.GetUnit(young)!.GetLevel());

        var food = Player.Food;
        _home.Do("user/use-golden-meat", new { id = young });
        Assert.True(Player.GetUnit(young)!.IsGrowthCompleted);
        Assert.Equal(0, (int)_home.Do("user/character-update", new { ids = new[] { young } })["ConsumedFood"]!);
        Assert.Equal(food, Player.Food);
    }

    [Fact]
    public void A_pair_that_is_just_about_to_lay_its_best_need_not_rest_before()
    {
        var (first, second) = (_home.AddGrown(), _home.AddGrown());
        _home.Do("user/nest-set", new { nestInfo = new[] { new { Item1 = 1, Item2 = first.Id, Item3 = second.Id } } });
        Player.NestDatas[0].EggStatus!.SpecialEgg = Define.EggType.BEST_ALL;
        Player.Inventory[Define.ItemType.Pheromone] = 1;
        _home.Do("user/nest-boost-pheromone", new { nestInfo = new Dictionary<int, bool> { [1] = false } });
        Assert.True(first.CanActionTime <= TimeManager.CurrentTime);
    }

    /// <summary>
    /// Boosts bring many small mutations, which nobody sees. And whoever cares moves couples about, so that some eggs are never
    /// laid.
    /// </summary>
    [Theory]
    [InlineData(0, 15)]
    [InlineData(100, 40)]
    public void No_breeder_waits_long_for_a_new_look(int hatched, int most)
    {
        Player.UnitCounter = hatched;
        Player.Fever.IsMutationRateFever_Ever = true;
        var (first, second) = (_home.AddGrown(), _home.AddGrown());
        void Seat(int one, int other) => _home.Do("user/nest-set", new { nestInfo = new[] { new { Item1 = 1, Item2 = one, Item3 = other } } });
        var (wait, longest) = (0, 0);
        for (var eggs = 0; eggs < 300; eggs++)
        {
            first.CanActionTime = second.CanActionTime = TimeManager.CurrentTime.AddHours(1);
            Seat(first.Id, second.Id);
            // Meanwhile another egg comes by mail.
            Player.EggCounter++;
            Seat(second.Id, first.Id);
            Player.NestDatas[0].EggStatus!.CreatedTime = TimeManager.CurrentTime;
            _home.Do("user/egg-save", new { ids = new[] { 1 } });
            var look = Player.EggDatas[^1].UnitInfo.Status.Skin;
            longest = Math.Max(longest, wait = Looks.IsNew(Player, look) ? 0 : wait + 1);
            foreach (var (type, id) in Looks.GetTraits(look)) Player.Collections.AddCollection(type, id);
            Player.EggDatas.Clear();
        }
        Assert.InRange(longest, 1, most);
    }

    /// <summary>The question was open for so long that the egg lay there, or was ready to hatch.</summary>
    [Fact]
    public void Golden_items_that_come_too_late_are_kept()
    {
        foreach (var item in new[] { Define.ItemType.GoldenHammer, Define.ItemType.GoldenPheromone }) Player.Inventory[item] = 1;
        var (first, second) = (_home.AddGrown(), _home.AddGrown());
        _home.Do("user/nest-set", new { nestInfo = new[] { new { Item1 = 1, Item2 = first.Id, Item3 = second.Id } } });
        var (kind, level) = (Player.NestDatas[0].EggStatus!.SpecialEgg, Player.NestDatas[0].EggStatus!.UnitInfo.GetLevel());
        Assert.True((bool)_home.Do("user/use-golden-pheromone", new { nestId = 1 })["GaveNothing"]!);

        _home.Do("user/egg-save", new { ids = new[] { 1 } });
        var egg = Player.EggDatas[^1];
        Assert.Equal((kind, level), (egg.SpecialEgg, egg.UnitInfo.GetLevel()));
        egg.BoostValue = egg.GetNeedTime();
        Assert.NotNull(_home.Do("user/use-golden-hammer", new { id = egg.Id })["AddedCharacter"]);
        Assert.Equal((1, 1), (Player.GetItem(Define.ItemType.GoldenHammer), Player.GetItem(Define.ItemType.GoldenPheromone)));
    }

    /// <summary>Its mark shows on all that it has helped, and each saves a tenth of the time.</summary>
    [Theory]
    [InlineData(null, FeverEffectType.None)]
    [InlineData(13, FeverEffectType.None)]
    [InlineData(1, FeverEffectType.Mating_Tower)]
    [InlineData(14, FeverEffectType.Mating_Tower)]
    [InlineData(2, FeverEffectType.Incubating_Tower)]
    [InlineData(3, FeverEffectType.Growth_Tower)]
    public void The_tower_of_a_field_helps_those_who_live_there(int? field, FeverEffectType help)
    {
        if (field is { } index) Player.UserField.BaseLocation = new() { FieldIndex = index };
        var (first, second) = (_home.AddGrown(500, 50, 50), _home.AddGrown(500, 50, 50));
        _home.Do("user/nest-set", new { nestInfo = new[] { new { Item1 = 1, Item2 = first.Id, Item3 = second.Id } } });
        _home.Do("user/egg-save", new { ids = new[] { 1 } });
        var egg = Player.EggDatas[^1];
        var (rest, need) = (first.GetRemainingCoolDown(), first.GetNeedCoolDown());
        Assert.InRange(rest, Tenth(need, FeverEffectType.Mating_Tower) - 2, Tenth(need, FeverEffectType.Mating_Tower) + 1);
        Assert.InRange(egg.GetNeedTime() - egg.BoostValue, Tenth(egg.GetNeedTime(), FeverEffectType.Incubating_Tower) - 1,
            Tenth(egg.GetNeedTime(), FeverEffectType.Incubating_Tower) + 1);

        Player.Inventory[Define.ItemType.GoldenHammer] = 1;
        _home.Do("user/use-golden-hammer", new { id = egg.Id });
        var young = Player.UnitDatas[^1];
        Assert.InRange(young.GetNeedGrowthTime() - young.Growth!.Consumption, Tenth(young.GetNeedGrowthTime(), FeverEffectType.Growth_Tower) - 1,
            Tenth(young.GetNeedGrowthTime(), FeverEffectType.Growth_Tower) + 1);
        Assert.Equal(help,
            (first.FeverEffect | egg.FeverEffect | young.FeverEffect) & (FeverEffectType.Mating_Tower | FeverEffectType.Incubating_Tower | FeverEffectType.Growth_Tower));

        int Tenth(int time, FeverEffectType by) => by == help ? time * 9 / 10 : time;
    }

    [Fact]
    public void A_look_that_nobody_wears_any_more_comes_back_for_bones()
    {
        var (unit, _, _) = (_home.AddGrown(), _home.AddGrown(), _home.AddGrown());
        unit.Status.Skin.Skin_1 = 5;
        Player.Collections.AddCollection(CollectionType.SkinHead, 5);
        Player.Inventory[Define.ItemType.Bone] = 100_000;
        var trait = new { collectionType = (int)CollectionType.SkinHead, id = 5 };
        Assert.Equal("10001", _home.Refuse("event/lost-mutation", trait));

        _home.Do("user/character-remove", new { ids = new[] { unit.Id } });
        var mail = _home.Do("event/lost-mutation", trait)["OtherRewardDatas"]![0]!;
        Assert.Equal(5, (int)mail["RewardEgg"]!["UnitInfo"]!["Status"]!["Skin"]!["Skin_1"]!);
        Assert.True(Player.GetItem(Define.ItemType.Bone) < 100_000);
        // It is on its way, so nobody pays for it again.
        Assert.Equal("10001", _home.Refuse("event/lost-mutation", trait));
    }

    [Fact]
    public void A_portrait_can_be_taken_off()
    {
        var unit = _home.AddGrown();
        unit.Status.Skin.Skin_1 = 5;
        _home.Do("user/myzorvik-set", new { id = unit.Id });
        Assert.Equal((unit.Id, 5), (Player.MyZorvik, Player.Skin!.Skin_1));
        _home.Do("user/myzorvik-set", new { id = 0 });
        Assert.Equal((0, 0, 5), (Player.MyZorvik, Player.Skin!.Skin_1, unit.Status.Skin.Skin_1));
    }

    [Fact]
    public void Growth_boosts_halve_the_rest_and_double_in_price()
    {
        var unit = _home.AddGrown(hp: 1000);
        Player.UnitDatas.Remove(unit);
        Player.EggDatas = [new EggStatus { Id = 1, UnitInfo = unit }];
        var id = (int)_home.Do("user/egg-hatch", new { id = 1 })["AddedCharacter"]!["Id"]!;
        var need = Player.GetUnit(id)!.GetNeedGrowthTime();

        _home.Do("user/character-boost-growth", new { id, useTicket = false });
        Assert.Equal("10001", _home.Refuse("user/character-boost-growth", new { id, useTicket = false }));
        _home.Do("user/character-boost-growth", new { id, useTicket = true });
        Assert.InRange(Player.GetUnit(id)!.Growth!.Consumption, need * 3 / 4 - 2, need * 3 / 4 + 2);
        Assert.Equal(3, Player.GetItem(Define.ItemType.GoldTicket));
    }

    /// <summary>On screen the last meal counts twice.</summary>
    [Fact]
    public void Whoever_was_boosted_grows_up_a_meal_early()
    {
        using var clock = new TestClock();
        var young = _home.AddGrown(hp: 200, damage: 50, speed: 50);
        (young.Growth, _home.Notes.Growth[young.Id]) = (new() { FeedingTime = TimeManager.CurrentTime }, new());
        (Player.Food, Player.Inventory[Define.ItemType.GoldTicket]) = (1_000_000, 100);
        _home.Do("user/character-boost-growth", new { id = young.Id, useTicket = true });
        clock.Advance(TimeSpan.FromSeconds(young.GetNeedGrowthTime() - young.Growth.Consumption - 40));
        _home.Do("user/character-update", new { ids = new[] { young.Id } });
        Assert.True(young.IsGrowthCompleted);
    }

    /// <summary>On screen it has eaten all the time.</summary>
    [Fact]
    public void Whoever_grows_while_the_clock_is_put_right_is_grown_and_pays_once()
    {
        using var clock = new TestClock();
        var young = _home.AddGrown(hp: 200, damage: 50, speed: 50);
        (young.Growth, _home.Notes.Growth[young.Id], Player.Food) = (new() { FeedingTime = TimeManager.CurrentTime }, new(), 1000);
        clock.Advance(TimeSpan.FromMinutes(-5));
        foreach (var paid in new[] { 511, 0 }) Assert.Equal(paid, (int)_home.Do("user/character-update", new { ids = new[] { young.Id } })["ConsumedFood"]!);
        Assert.Equal((true, 489), (young.IsGrowthCompleted, (int)Player.Food));
    }

    /// <summary>Whatever is counted anew for a day or a week has to begin again in the calendar, too.</summary>
    [Fact]
    public void Nothing_that_was_counted_last_week_counts_this_week()
    {
        using var clock = new TestClock();
        Workshop busy = new(), idle = new();
        void Arrive()
        {
            busy.Arrive();
            idle.Arrive();
        }
        Arrive();
        var events = busy.Player.DailyCount.EventQuestProgress;
        busy.Player.DailyCount = (DailyCount)Use(typeof(DailyCount));
        // Those have times of their own.
        busy.Player.DailyCount.EventQuestProgress = events;
        clock.Advance(TimeSpan.FromDays(7));
        Arrive();
        Assert.Equal($"{JObject.FromObject(idle.Player.DailyCount)}", $"{JObject.FromObject(busy.Player.DailyCount)}");

        static object Use(Type type)
        {
            if (type == typeof(string)) return "1";
            if (type.IsEnum) return Enum.ToObject(type, 1);
            if (type.IsPrimitive) return Convert.ChangeType(1, type);
            var made = Activator.CreateInstance(type)!;
            if (made is IDictionary map) map[Use(type.GenericTypeArguments[0])] = Use(type.GenericTypeArguments[1]);
            else if (made is IList list) list.Add(Use(type.GenericTypeArguments[0]));
            else foreach (var member in type.GetProperties().Where(member => member.CanWrite)) member.SetValue(made, Use(member.PropertyType));
            return made;
        }
    }
}
