using Engine;

namespace Game.Tests;

public class SelectQ_PopupTests : HomeTest
{
    const int Grown = 17;

    static SelectQ_Popup Ask(Define.ChooseType type, Action? yes = null) => Open<SelectQ_Popup>(question =>
    {
        question.SetType(type, enableSkipNextTime: true);
        question.SetUnit(Creature(Grown));
        if (yes != null) question.SetAction(yes);
    });

    [Fact]
    public void Who_never_wants_to_be_asked_again_has_said_yes()
    {
        var answers = 0;
        var question = Ask(Define.ChooseType.FavoriteCheck, () => answers++);
        Tap(question, "SkipThisSessionBtn");
        Tap(question, "LeftBtn");
        Assert.Equal(1, answers);

        Ask(Define.ChooseType.FavoriteCheck, () => answers++);
        Assert.Equal(2, answers);
        Assert.False(UI.IsShowPopup());
    }

    [Fact]
    public void Banishing_is_a_red_yes_that_counts_once()
    {
        Open<UnitInfo_Popup>(card => card.SetUnitInfo(Creature(Grown)));
        Server.Answer("user/character-remove", new { ConsumedFood = 30 });
        Game.Breed.UsedFoodValue = 100;
        var question = Ask(Define.ChooseType.Banish);
        Assert.Equal("button-red", Part(question, "LeftBtn").Get<Image>()!.Sprite!.Name);

        question.OnYes();
        question.OnYes();
        Loop.Advance(0.3);

        Assert.Single(Server.Asked, a => a.Path == "user/character-remove");
        Assert.Null(Game.Unit.GetUnit(Grown));
        Assert.Equal(70, Game.Breed.UsedFoodValue);
        Assert.False(UI.IsShowPopup());
    }

    [Fact]
    public void After_a_refusal_the_player_may_answer_again()
    {
        Server.Refuse("user/character-remove");
        var question = Ask(Define.ChooseType.NewUnitBanish);
        Tap(question, "LeftBtn");
        Assert.True(Part(question, "LeftBtn").Get<Button>()!.Interactable);
        Assert.NotNull(Game.Unit.GetUnit(Grown));
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(4, true)]
    public void A_price_in_tickets_is_paid_by_those_who_have_them(int tickets, bool isPaid)
    {
        User.Me.Inventory[Define.ItemType.GoldTicket] = tickets;
        bool? heard = null;
        var question = Open<RVTicketQ_Popup>(popup => popup.SetRewardAction(isEnough => heard = isEnough, 4));
        Assert.Equal(isPaid ? Tones.Ink : Tones.Bad, Part(question, "TotalTicketText").Get<Label>()!.Color);
        Tap(question, "TicketBtn");
        Assert.Equal(isPaid, heard);
        Assert.Equal(!isPaid, UI.IsShowPopup());
    }
}
