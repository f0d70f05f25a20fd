using Engine;

namespace Game.Tests;

/// <summary>The machine of an event, with the game's own server behind it.</summary>
public class EventShopTests : HomeTest
{
    const string Draw = "event/gacha";

    static MutantBossUser Raid => UserEvent.Instance.MbrEvent!;

    readonly MutantBossRaid_Gacha_Popup _shop;

    bool IsMachineShown => _shop.Object.GetInChildren<UI_Gacha>(inactive: true)!.Object.IsActive;

    public EventShopTests()
    {
        Clock.Set("2027-01-06T12:00:00Z");
        UserEvent.Reset();
        Server.KeepPlayer();
        var camp = Open<MutantBossRaid_Event_Popup>();
        Assert.True(Comes(() => TextOf(camp, "PassLevelText") == "Lv0"));
        Server.Notes.Events.MbrEvent!.ShopPoint = Raid.ShopPoint = 205;
        Loop.Advance(0.5);
        Tap(camp, "GachaBtn");
        _shop = UI.GetCurrentPopup<MutantBossRaid_Gacha_Popup>()!;
        Loop.Advance(0.5);
    }

    [Fact]
    public void Ten_eggs_are_paid_once_and_the_next_ten_follow_at_a_tap()
    {
        var draw = Part(_shop, "ShopGacha10Btn").Get<Button>()!;
        draw.Click();
        draw.Click();
        Loop.Advance(2);
        Assert.Equal((1, 105, "0/100"), (Server.Asked.Count(asked => asked.Path == Draw), Raid.ShopPoint, TextOf(_shop, "GachaCeilingText")));
        _shop.OnEscape();
        Loop.Advance(20);
        Assert.Equal("10/100", TextOf(_shop, "GachaCeilingText"));
        Tap(_shop, "MoreBtn");
        Loop.Advance(2);
        _shop.OnEscape();
        Loop.Advance(20);
        Assert.False(Part(_shop, "MoreBtn").IsActive);
        Tap(_shop, "ClaimBtn");
        Assert.Equal((5, false), (Raid.ShopPoint, IsMachineShown));
    }

    [Fact]
    public void A_refused_draw_opens_nothing_and_costs_nothing()
    {
        Server.Refuse(Draw);
        Tap(_shop, "ShopGacha1Btn");
        Loop.Advance(2);
        Assert.Equal((205, false), (Raid.ShopPoint, IsMachineShown));
    }

    /// <summary>Packs of events that are over, or have not begun.</summary>
    [Theory]
    [InlineData("zorvik_event_mini_triple_timepack_1")]
    [InlineData("zorvik_event_postapocalypse_goldclaw_1")]
    [InlineData("zorvik_event_postapocalypse_bubble_ticket_4")]
    public void What_nobody_could_have_any_more_is_not_sold(string product)
    {
        Managers.PurchaseProduct(product);
        Assert.Equal(Words("event_period_expired"), Toast);
    }

    [Fact]
    public void Bubbles_are_locked_when_the_event_ends_before_the_eyes_of_the_player()
    {
        Tap(_shop, "BoneShopBtn");
        Loop.Advance(0.5);
        var offers = UI.GetCurrentPopup<MutantBossRaid_IAP_Popup>()!;
        offers.ShowPage(MutantBossRaid_IAP_Popup.PageType.Bubble);
        var bubbles = Part(offers, "Bubble1Btn");
        Assert.False(bubbles.Part("Lock").Active);
        Clock.Set("2027-01-11T12:00:00Z");
        Loop.Advance(1.5);
        Assert.True(bubbles.Part("Lock").Active);
        UI.CloseAbove(offers);
        Loop.Advance(0.5);
        Tap(offers, "Bubble1Btn");
        Assert.Equal(Words("event_invalid_purchase"), Toast);
    }
}
