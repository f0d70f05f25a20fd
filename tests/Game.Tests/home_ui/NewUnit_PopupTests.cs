using Engine;

namespace Game.Tests;

public class NewUnit_PopupTests : HomeTest
{
    const int Newborn = 500;

    /// <summary>As if an egg had just hatched.</summary>
    static NewUnit_Popup Reveal(EggStatus egg, Skin? skin = null, int gain = 0)
    {
        User.Me.AddUnit(new() { Id = Newborn, Name = "Muffin", Status = { Hp = 140, Damage = 12, Speed = 9, Skin = skin ?? new() } });
        Game.Breed.Hatch(egg, Newborn, User.Me.Record.BestLevel - gain, User.Me.PlayPhase);
        Loop.Advance(2.5);
        return UI.newUnit!;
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

    [Theory]
    [InlineData(Define.EggType.NORMAL, 1, true)]
    [InlineData(Define.EggType.METAL, 1, true)]
    [InlineData(Define.EggType.BEST_HP, 1, true)]
    [InlineData(Define.EggType.NORMAL, 0, false)]
    public void A_new_best_level_is_told_whatever_egg_it_came_from(Define.EggType egg, int gain, bool isTold)
    {
        var reveal = Reveal(new EggStatus { SpecialEgg = egg }, gain: gain);
        Loop.Advance(2.5);
        Assert.Equal(isTold, Part(reveal, "CurLevelText").IsActive);
        Assert.True(Part(reveal, "GetBtn").IsActive);
    }

    [Fact]
    public void New_looks_go_into_the_collection_one_colour_at_a_time()
    {
        var known = Game.Collection.Collections;
        var reveal = Reveal(new EggStatus { SpecialEgg = Define.EggType.COLOR },
            new Skin { BodyColorNum = 12, BellyColorNum = 13, PatternNum = 8, PatternColorNum = 0 });
        Assert.True(known.HasCollection(CollectionType.BodyColor, 12));
        Assert.False(known.HasCollection(CollectionType.BellyColor, 13));
        var news = Managers.Global.LocalData;
        Assert.Equal(("12", "", "8"), (news.NewCollection_BodyColor, news.NewCollection_BellyColor, news.NewCollection_Pattern));
        Assert.Equal(Words("legendary"), TextOf(reveal, "TierText"));
    }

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
    public void A_name_of_one_letter_is_told_and_does_not_keep_the_newborn()
    {
        var reveal = Reveal(new EggStatus());
        var field = Part(reveal, "NameInputField").Get<TextInput>()!;
        field.Edit();
        field.Text = "R";
        Finger.Press(Part(reveal, "GetBtn"));
        Assert.Equal("Muffin", field.Text);
        Finger.Release();
        Assert.Null(UI.newUnit);
        Loop.Advance(0.1);
        Assert.Equal(Words("unit_name_too_short"), Toast);
    }

    [Fact]
    public void The_key_that_ends_the_typing_does_not_welcome_yet()
    {
        var reveal = Reveal(new EggStatus());
        Part(reveal, "NameInputField").Get<TextInput>()!.Edit();
        Input.Strike(Key.Enter);
        Loop.Advance(0.3);
        Assert.NotNull(UI.newUnit);
        Input.Strike(Key.Enter);
        Loop.Advance(0.3);
        Assert.Null(UI.newUnit);
    }

    [Fact]
    public void The_tap_that_ends_the_typing_welcomes_as_well()
    {
        var reveal = Reveal(new EggStatus());
        var field = Part(reveal, "NameInputField").Get<TextInput>()!;
        field.Edit();
        field.Text = "Rex";
        Finger.Press(Part(reveal, "GetBtn"));
        // The name is on its way, and the screen is guarded.
        Assert.True(NetworkLoading.IsInTheWay);
        Finger.Release();
        Assert.Null(UI.newUnit);
        Assert.Contains(Server.Asked, asked => asked.Path == "user/character-name-change");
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
