using Engine;

namespace Game.Tests;

public class Nest_PopupTests : HomeTest
{
    /// <summary>In the sample home, nest 1 has laid its egg, nest 3 is still waiting for one, and nest 5 is free.</summary>
    const int Laid = 1, Waiting = 3, Free = 5, Newcomer = 17;

    static Nest Nest(int id) => Game.Breed.GetNestById(id)!;

    static Nest_Popup Show(int nest)
    {
        Game.Breed.ShowNestPopup(Nest(nest));
        Loop.Advance(0.3);
        return UI.Nest!;
    }

    (UnitInfo One, UnitInfo Two, EggStatus Egg) Pair(int nest)
    {
        var data = Nest(nest).GetNestData();
        var (one, two, egg) = (User.Me.GetUnit(data.Slot1UnitId)!, User.Me.GetUnit(data.Slot2UnitId)!, data.EggStatus!);
        one.FeverEffect = two.FeverEffect = FeverEffectType.None;
        one.CanActionTime = two.CanActionTime = egg.CreatedTime;
        (egg.ParentId_1, egg.ParentId_2) = (one.Id, two.Id);
        return (one, two, egg);
    }

    [Theory]
    [InlineData(1, Newcomer, 6)]
    [InlineData(2, 5, Newcomer)]
    public void A_newcomer_takes_the_place_that_was_tapped(int slot, int first, int second)
    {
        var card = Show(Waiting);
        Tap(card, $"Slot{slot}Btn");
        Assert.True(UI.IsShowPopup<UnitChoose_Popup>());
        var question = Open<SelectNestUnit_Popup>(popup => popup.SetUnit(Creature(Newcomer)));

        Finger.Tap(Part(question, "Q_Text"));   // no answer
        Loop.Advance(0.5);
        Tap(question, "LeftBtn");

        Assert.Equal($$"""[{"Item1":3,"Item2":{{first}},"Item3":{{second}}}]""",
            Server.Asked.Single(a => a.Path == "user/nest-set").Body["nestInfo"]!.ToString(Newtonsoft.Json.Formatting.None));
        Assert.Equal(Creature(Newcomer), Nest(Waiting).GetSlotUnit(slot));
        Assert.Equal(1, UI.GetPopupCount());
        Assert.NotSame(card, UI.Nest);
    }

    [Fact]
    public void A_refused_pair_can_be_confirmed_again()
    {
        Show(Free);
        Nest(Free).SlotIndex = 1;
        Server.Refuse("user/nest-set");
        var question = Open<SelectNestUnit_Popup>(popup => popup.SetUnit(Creature(Newcomer)));
        Tap(question, "LeftBtn");
        Assert.True(Part(question, "LeftBtn").Get<Button>()!.Interactable);
        Assert.True(Nest(Free).IsEmptyBothUnits());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_place_empties_at_once_and_fills_again_if_the_server_refuses(bool isAllowed)
    {
        Pair(Waiting);
        if (!isAllowed) Server.Refuse("user/nest-set");
        var card = Show(Waiting);
        Finger.Tap(Part(card, "Slot1OutBtn"));
        Assert.False(Part(card, "Slot1OutBtn").Active);

        Loop.Advance(0.3);
        Assert.Equal(!isAllowed, Part(card, "Slot1OutBtn").Active);
        Assert.Equal(!isAllowed, Nest(Waiting).GetSlotUnit(1) != null);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_nest_changes_its_group_only_when_the_server_agrees(bool isGranted)
    {
        var card = Show(Free);
        if (!isGranted) Server.Refuse("user/tag-set-nest");
        card.Object.GetInChildren<UI_TagFilter>()!.SelectTag(4);
        Loop.Advance(0.1);
        Assert.Equal(isGranted ? 4 : 0, Nest(Free).GetNestData().Tag);
    }

    [Theory]
    [InlineData(FeverEffectType.None, FeverEffectType.None, false, null)]
    [InlineData(FeverEffectType.Mutation_Nest, FeverEffectType.None, false, "x2")]
    [InlineData(FeverEffectType.Mutation_Nest, FeverEffectType.Mutation_Pheromone, false, "x4")]
    [InlineData(FeverEffectType.None, FeverEffectType.None, true, "x2")]
    [InlineData(FeverEffectType.Mutation_Nest, FeverEffectType.Mutation_Pheromone, true, "x8")]
    public void The_star_tells_how_much_likelier_a_mutation_is(FeverEffectType one, FeverEffectType two, bool isFever, string? shown)
    {
        var pair = Pair(Waiting);
        (pair.One.FeverEffect, pair.Two.FeverEffect) = (one, two);
        if (isFever) User.Me.Fever.UntilMutationRate = TimeManager.CurrentTime.AddHours(1);
        var card = Show(Waiting);
        Loop.Advance(0.4);
        Assert.Equal(shown, Part(card, "MutationRateText").IsActive ? TextOf(card, "MutationRateText") : null);
    }

    [Fact]
    public void A_boost_that_went_into_the_laid_egg_counts_no_more()
    {
        var pair = Pair(Laid);
        pair.One.FeverEffect = FeverEffectType.Mutation_Nest;
        var card = Show(Laid);
        Loop.Advance(0.4);
        Assert.Equal((true, false, false),
            (Part(card, "EggImage").IsActive, Part(card, "MutationFeverIcon").IsActive, Part(card, "MutationRateText").IsActive));
        Assert.False(card.IsMutationBoost());
    }

    [Theory]
    [InlineData(Laid, FeverEffectType.None, "PheromoneBtn", "nest_boost_emptyegg")]
    [InlineData(Waiting, FeverEffectType.Mutation_Nest, "MutationRVBtn", "nest_boost_onlyone")]
    [InlineData(Waiting, FeverEffectType.Mating_Pheromone, "MatingTimeRVBtn", "nest_boost_onecooldown")]
    [InlineData(Waiting, FeverEffectType.None, "GoldenPheromoneBtn", "noti_text_7")]
    public void A_boost_that_would_be_wasted_is_refused(int nest, FeverEffectType effect, string button, string refusal)
    {
        var pair = Pair(nest);
        pair.One.FeverEffect = pair.Two.FeverEffect = effect;
        pair.One.CanActionTime = TimeManager.CurrentTime.AddMinutes(5);
        var card = Show(nest);
        Loop.Advance(1);
        Tap(card, button);
        Assert.Equal(Words(refusal), Toast);
        Assert.DoesNotContain(Server.Asked, a => a.Path.StartsWith("user/nest", StringComparison.Ordinal));
    }

    [Fact]
    public void The_egg_is_picked_up_here_and_then_there_is_time_for_a_pheromone()
    {
        Pair(Laid);
        Server.KeepPlayer();
        var card = Show(Laid);
        Loop.Advance(1);
        Tap(card, "PheromoneBtn");
        Assert.Equal(Words("nest_boost_emptyegg"), Toast);
        Loop.Advance(0.5);

        Tap(card, "EggImage");
        Loop.Advance(3);
        Assert.False(Part(card, "EggImage").Active);
        var owned = User.Me.GetItem(Define.ItemType.Pheromone);
        Tap(card, "PheromoneBtn");
        Assert.Equal(owned - 1, User.Me.GetItem(Define.ItemType.Pheromone));
        Assert.True(card.IsUsePheromone());
    }

    /// <summary>It is tapped while that one flies off, or while the next one, which has been due for long, is being laid.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void A_pheromone_waits_until_the_egg_before_it_has_left(int seconds)
    {
        Nest(Laid).GetNestData().EggStatus!.CreatedTime = TimeManager.CurrentTime.AddDays(-1);
        Pair(Laid);
        Server.KeepPlayer();
        var card = Show(Laid);
        Loop.Advance(1);
        var owned = User.Me.GetItem(Define.ItemType.Pheromone);
        Tap(card, "EggImage");
        Loop.Advance(seconds);
        Assert.Equal((seconds == 0, seconds > 0), (Nest(Laid).PickupEgg, Nest(Laid).IsLove));

        Tap(card, "PheromoneBtn");
        Loop.Advance(3);
        if (seconds > 0)
        {
            Assert.Equal((owned, Words("nest_boost_emptyegg")), (User.Me.GetItem(Define.ItemType.Pheromone), Toast));
            Tap(card, "EggImage");
            Loop.Advance(2);
        }
        Assert.Equal(owned - 1, User.Me.GetItem(Define.ItemType.Pheromone));
    }

    [Fact]
    public void A_ready_pair_shows_its_pheromone_before_it_lays_and_needs_nothing_to_be_quicker()
    {
        Nest(Laid).GetNestData().EggStatus!.CreatedTime = TimeManager.CurrentTime.AddDays(-1);
        Pair(Laid);
        Server.KeepPlayer();
        var card = Show(Laid);
        Loop.Advance(1);
        Tap(card, "EggImage");
        Loop.Advance(2);
        Tap(card, "MatingTimeRVBtn");
        Assert.Equal((Words("nest_love_noti"), false), (Toast, UI.IsShowPopup<RVTicketQ_Popup>()));

        Tap(card, "PheromoneBtn");
        Loop.Advance(1.5);
        Assert.Equal((true, false), (Part(card, "MutationRateText").IsActive, Nest(Laid).IsLove));
        Loop.Advance(1);
        Assert.True(Nest(Laid).IsLove);
    }

    [Theory]
    [InlineData(FeverEffectType.None, false)]
    [InlineData(FeverEffectType.Mating_Pheromone, true)]
    public void Only_a_second_pheromone_needs_a_yes(FeverEffectType effect, bool isAsked)
    {
        Pair(Waiting).One.FeverEffect = effect;
        var card = Show(Waiting);
        Loop.Advance(1);
        Tap(card, "PheromoneBtn");
        Assert.Equal(isAsked, UI.IsShowPopup<SelectQ_Popup>());
        if (isAsked) Tap(UI.GetCurrentPopup<SelectQ_Popup>()!, "LeftBtn");
        Assert.Equal("""{"nestInfo":{"3":false}}""",
            Server.Asked.Single(a => a.Path == "user/nest-boost-pheromone").Body.ToString(Newtonsoft.Json.Formatting.None));
    }

    [Fact]
    public void A_golden_pheromone_takes_the_best_of_both()
    {
        var pair = Pair(Waiting);
        (pair.One.Status.Hp, pair.One.Status.Damage, pair.One.Status.Speed) = (100, 3, 2);
        (pair.Two.Status.Hp, pair.Two.Status.Damage, pair.Two.Status.Speed) = (80, 5, 1);
        Assert.Equal("Lv20", TextOf(Show(Waiting), "GoldenPheromoneLevelText"));
    }
}
