using Engine;

namespace Game.Tests;

public class HatchingTests : HomeTest
{
    const int Newborn = 500;

    static IncubatorCloseUp_Popup Show(int index)
    {
        foreach (var egg in User.Me.EggDatas) (egg.StartIncubateTime, egg.SpecialEgg) = (default, Define.EggType.NORMAL);
        return Open<IncubatorCloseUp_Popup>(card => card.SettingPopup(index));
    }

    static UnitInfo Creature(Skin? skin = null) => new() { Id = Newborn, Name = "Muffin", Status = { Hp = 140, Damage = 12, Speed = 9, Skin = skin ?? new() } };

    void AnswerHatch() => Server.Answer("user/egg-hatch", new { AddedCharacter = Creature() });

    /// <summary>As if an egg had just hatched.</summary>
    static NewUnit_Popup Reveal(EggStatus egg, Skin? skin = null)
    {
        User.Me.AddUnit(Creature(skin));
        Game.Breed.Hatch(egg, Newborn, User.Me.Record.BestLevel, User.Me.PlayPhase);
        Loop.Advance(2.5);
        return UI.newUnit!;
    }

    [Theory]
    [InlineData(1, 5, "2 / 4")]  // the next egg moves up
    [InlineData(4, 5, "4 / 4")]  // there is none behind the last
    [InlineData(0, 1, null)]
    public void The_close_up_goes_on_to_the_next_egg(int index, int eggs, string? then)
    {
        User.Me.EggDatas.RemoveRange(eggs, User.Me.EggDatas.Count - eggs);
        AnswerHatch();
        var (card, egg) = (Show(index), User.Me.EggDatas[index]);
        Tap(card, "HatchBtn");
        Assert.DoesNotContain(egg, User.Me.EggDatas);
        Assert.Equal(Newborn, User.Me.UnitDatas[^1].Id);
        Loop.Advance(1);
        Assert.NotNull(UI.newUnit);
        Assert.Equal(then, card.IsAlive ? TextOf(card, "EggIndexText") : null);
    }

    [Fact]
    public void After_a_refusal_the_egg_lies_still_and_can_be_tried_again()
    {
        Server.Refuse("user/egg-hatch");
        var card = Show(0);
        Tap(card, "HatchBtn");
        Assert.Equal(Vector3.Zero, Part(card, "CenterEggPivot").LocalAngles);
        Assert.True(Part(card, "HatchBtn").Get<Button>()!.Interactable);
        Assert.Equal(5, User.Me.EggDatas.Count);
    }

    [Fact]
    public void Who_looks_away_meets_the_newcomer_all_the_same()
    {
        AnswerHatch();
        var card = Show(0);
        Tap(card, "HatchBtn");
        card.Exit();
        Loop.Advance(1);
        Assert.NotNull(UI.newUnit);
    }

    [Fact]
    public void One_egg_hatches_once()
    {
        AnswerHatch();
        var card = Show(0);
        card.Hatch();
        card.Hatch();
        Loop.Advance(0.3);
        Assert.Single(Server.Asked, a => a.Path == "user/egg-hatch");
    }

    [Fact]
    public void Nobody_hatches_into_a_full_home()
    {
        while (Game.Unit.GetUnitCount() < Game.Unit.MaxUnitCount)
        {
            User.Me.UnitDatas.Add(new UnitInfo { Id = 1000 + User.Me.UnitDatas.Count });
            Game.Unit.Ice_SpawnUnit([User.Me.UnitDatas[^1].Id]);
        }
        Tap(Show(0), "HatchBtn");
        Assert.Equal(Words("noti_text_2"), Toast);
        Assert.DoesNotContain(Server.Asked, a => a.Path == "user/egg-hatch");
    }

    [Fact]
    public void A_lost_one_is_welcomed_whatever_becomes_of_its_star()
    {
        AnswerHatch();
        Server.Refuse("user/character-favorite-add");
        var card = Show(0);
        User.Me.EggDatas[0].SpecialEgg = Define.EggType.LOST_MUTATION;
        Tap(card, "HatchBtn");
        Loop.Advance(1);
        Assert.NotNull(UI.newUnit);
    }

    [Theory]
    [InlineData(Define.StatType.HP, 2, "(+20)\n\n ", -121)]
    [InlineData(Define.StatType.Speed, 1, "\n\n(+1)", -419)]
    public void A_stronger_one_shows_where(Define.StatType type, int value, string plus, int height)
    {
        var reveal = Reveal(new EggStatus { Mutation = new Mutation(0) { StatType = (int)type, StatValue = value } });
        Assert.Equal(plus, TextOf(reveal, "PlusStatText"));
        Assert.Equal(new Vector2(-340, height), Part(reveal, "MutationEffect").Rect!.AnchoredPosition);
        Assert.True(Part(reveal, "MutationEffect").IsActive);

        Tap(reveal, "BanishBtn");
        Assert.True(UI.IsShowPopup<SelectQ_Popup>());
    }

    [Fact]
    public void New_looks_go_into_the_collection_one_colour_at_a_time()
    {
        var known = Game.Collection.Collections;
        var reveal = Reveal(new EggStatus { SpecialEgg = Define.EggType.COLOR }, new Skin { BodyColorNum = 12, BellyColorNum = 13, PatternNum = 8, PatternColorNum = 0 });
        Assert.True(known.HasCollection(CollectionType.BodyColor, 12));
        Assert.False(known.HasCollection(CollectionType.BellyColor, 13));
        Assert.Equal(("12", "", "8"), (News.NewCollection_BodyColor, News.NewCollection_BellyColor, News.NewCollection_Pattern));
        Assert.Equal(Words("legendary"), TextOf(reveal, "TierText"));
    }

    static LocalDataManager News => Managers.Global.LocalData;

    [Theory]
    [InlineData(true, "Rex")]
    [InlineData(false, "Muffin")]
    public void A_refused_name_gives_way_to_the_old_one(bool isGranted, string name)
    {
        if (isGranted) Server.Answer("user/character-name-change", new { ChangedCharacters = new[] { new UnitInfo { Id = Newborn, Name = "Rex" } } });
        else Server.Refuse("user/character-name-change");
        var field = Part(Reveal(new EggStatus()), "NameInputField").Get<TextInput>()!;
        field.Edit();
        field.Text = "R e-x!";
        field.EndEditing();
        Loop.Advance(0.3);
        Assert.Equal(name, field.Text);
    }

    [Fact]
    public void Whoever_is_welcomed_goes_home_and_whoever_is_banished_leaves()
    {
        Tap(Reveal(new EggStatus()), "GetBtn");
        Assert.Null(UI.newUnit);
        Assert.False(Game.Unit.GetUnit(Newborn)!.IsHatchNow);

        User.Me.UnitDatas.RemoveAll(unit => unit.Id == Newborn);
        Game.Unit.RemoveUnit_Client_Id(Newborn, isBoneEffect: false);
        Server.Answer("user/character-remove", new { ConsumedFood = 30 });
        var reveal = Reveal(new EggStatus());
        Game.Breed.UsedFoodValue = 100;
        Tap(reveal, "BanishBtn");
        Assert.Null(UI.newUnit);
        Assert.Null(Game.Unit.GetUnit(Newborn));
        Assert.Equal(70, Game.Breed.UsedFoodValue);
    }
}
