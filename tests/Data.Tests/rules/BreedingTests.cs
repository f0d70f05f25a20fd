using Game;

namespace Data.Tests;

public class BreedingTests : PlayerTest
{
    static UnitInfo Creature(int id, int hp = 10, int damage = 1, int speed = 1) =>
        new() { Id = id, Status = new() { Hp = hp, Damage = damage, Speed = speed } };

    [Theory]
    [InlineData(false, false, 4)]
    [InlineData(true, false, 8)]
    // The first parent's boost went into the egg that lies there.
    [InlineData(false, true, 3)]
    public void A_nest_boost_counts_one_and_a_pheromone_two(bool isFever, bool isLaid, int rate)
    {
        var (first, second) = (Creature(1), Creature(2));
        first.FeverEffect = FeverEffectType.Mutation_Nest;
        second.FeverEffect = FeverEffectType.Mutation_Pheromone;
        second.CanActionTime = In(10);
        if (isFever) Player.Fever.UntilMutationRate = In(60);
        var egg = new EggStatus { ParentId_1 = 1, ParentId_2 = 2, CreatedTime = Now };

        Assert.Equal(rate, Breeding.MutationRate(Player, first, second, isLaid ? egg : null));
    }

    /// <summary>It has a place in the album, and would be no news on a plain Zorvik.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(5, true)]
    public void Patterns_come_in_the_plain_colour_where_it_shows(int body, bool comes)
    {
        var skins = Enumerable.Range(0, 2000).Select(_ => new Skin { BodyColorNum = body }).ToList();
        foreach (var skin in skins) Looks.Mutate(skin, 1);
        Assert.Equal(comes, skins.Exists(skin => skin.PatternColorNum == 0));
        Assert.All(skins, skin => Assert.True(skin.PatternNum > 0));
    }

    [Fact]
    public void The_young_take_each_trait_from_one_parent_and_a_mutation_adds_levels()
    {
        var (first, second) = (Creature(1, 100, 10, 5), Creature(2, 50, 20, 1));
        (first.Status.Skin.PatternNum, first.Status.Skin.PatternColorNum) = (3, 4);
        for (var i = 0; i < 200; i++)
        {
            var egg = new EggStatus();
            Heredity.Breed(egg, first, second, rate: 0, isSure: false);
            var young = egg.UnitInfo.Status;
            Assert.Contains(young.Hp, new[] { 100, 50 });
            Assert.Contains(young.Damage, new[] { 10, 20 });
            Assert.Contains(young.Speed, new[] { 5, 1 });
            Assert.Contains((young.Skin.PatternNum, young.Skin.PatternColorNum), new[] { (3, 4), (0, 0) });
            Assert.Equal(-1, egg.GlowLevel);

            var plain = Creature(3, 100, 10, 5);
            Heredity.Breed(egg, plain, plain, rate: 0, isSure: true);
            Assert.Equal(plain.GetLevel() + egg.Mutation.StatValue, egg.UnitInfo.GetLevel());
            Assert.InRange(egg.Mutation.StatValue, 1, 3);
            Assert.InRange(egg.Mutation.AppearanceType, 0, 2);
            Assert.Equal(3, egg.GlowLevel);
            var look = egg.UnitInfo.Status.Skin;
            Assert.True(look.BodyColorNum + look.PatternNum + look.Skin_0 + look.Skin_1 > 0, "Nobody sees what is new.");
        }
    }

    [Fact]
    public void Two_fevers_leave_a_quarter_of_the_time_in_the_incubator()
    {
        DataRepository.Instance.ConstantsData.DefaultCoolTime = 100;
        DataRepository.Instance.ConstantsData.IncubatorLevelBoostValue = [0];
        Player.Fever.UntilCoolTime = Player.Fever.UntilIncubator = In(60);
        var egg = new EggStatus();
        Breeding.Incubate(Player, egg);
        Assert.Equal(25, egg.GetRemainingTime());
    }

    [Theory]
    [InlineData(10, false)]
    [InlineData(11, true)]
    public void A_boosted_egg_is_quicker_than_its_incubator_makes_it(int saved, bool isBoosted)
    {
        DataRepository.Instance.ConstantsData.DefaultCoolTime = 1000;
        Assert.Equal(isBoosted, Breeding.IsEggBoost(Player, new EggStatus { BoostValue = saved }));
    }

    /// <summary>Prizes must hold what their names promise, where everybody sees it: the kind, the tier, and half the strength of the best.</summary>
    [Fact]
    public void Every_kind_of_prize_egg_holds_what_it_promises()
    {
        Player.Record.BestLevel = 60;
        foreach (var type in Enum.GetValues<Define.EggType>().Where(type => type >= Define.EggType.RANDOM_NORMAL_COLOR))
        {
            var egg = ItemEggs.Make(Player, new EggItem(type));
            Assert.Equal((type, 30), (egg.SpecialEgg, egg.UnitInfo.GetLevel()));
            if (type > Define.EggType.RANDOM_LEGENDARY_SKIN) continue;

            var tier = (Define.CollectionTierType)((int)type % 10);
            CollectionType[] kinds = type.ToString().Split('_')[2] switch
            {
                "COLOR" => [CollectionType.BodyColor],
                "PATTERN" => [CollectionType.Pattern],
                _ => [CollectionType.SkinBody, CollectionType.SkinHead],
            };
            Assert.Contains(Looks.GetTraits(egg.UnitInfo.Status.Skin),
                trait => trait.Id > 0 && kinds.Contains(trait.Type) && Looks.GetTier(trait.Type, trait.Id) == tier);
        }
    }

    [Theory]
    [InlineData(7, 7)]
    [InlineData(60, 30)]
    public void A_strong_egg_is_worth_having_for_newcomers_too(int best, int level)
    {
        Player.Record.BestLevel = best;
        Assert.Equal(level, ItemEggs.Make(Player, new EggItem(Define.EggType.STAT)).UnitInfo.GetLevel());
    }

    [Fact]
    public void Won_eggs_fill_every_page_of_the_collection_book()
    {
        Define.EggType[] types = [Define.EggType.COLOR, Define.EggType.PATTERN, Define.EggType.SKIN];
        var looks = Enumerable.Repeat(types, 100).SelectMany(all => all)
            .SelectMany(type => Looks.GetTraits(ItemEggs.Make(Player, new EggItem(type)).UnitInfo.Status.Skin));
        Assert.Equal(Enum.GetValues<CollectionType>(), looks.Where(look => look.Id > 0).Select(look => look.Type).Distinct().Order());
    }
}
