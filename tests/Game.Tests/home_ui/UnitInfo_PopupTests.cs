using Engine;
using Newtonsoft.Json.Linq;

namespace Game.Tests;

public class UnitInfo_PopupTests : HomeTest
{
    const int Adult = 17, Baby = 26;

    static UnitInfo_Popup Show(int id)
    {
        Creature(id).ShowUnit();
        return Open<UnitInfo_Popup>(card => card.SetUnitInfo(Creature(id)));
    }

    /// <summary>The creature as a reply brings it: a new record in place of the old.</summary>
    static UnitInfo Copy(int id, Action<UnitInfo> change)
    {
        var copy = Json.Read<UnitInfo>(JObject.FromObject(User.Me.GetUnit(id)!).ToString())!;
        change(copy);
        return copy;
    }

    [Fact]
    public void A_young_creature_stops_growing_while_it_starves()
    {
        User.Me.GetUnit(Baby)!.Growth!.Feed(1 - User.Me.GetUnit(Baby)!.Growth!.GetHunger());
        var card = Show(Baby);
        Assert.False(Part(card, "Stop").Active);

        Advance(3);
        Assert.Equal("0%", TextOf(card, "HungerText"));
        Assert.True(Part(card, "Stop").IsActive);

        User.Me.GetUnit(Baby)!.Growth!.Feed(30);
        card.RefreshInfoUI();
        Advance(2);
        Assert.InRange(int.Parse(TextOf(card, "HungerText").TrimEnd('%')), 27, 29);
        Assert.False(Part(card, "Stop").Active);
    }

    [Theory]
    [InlineData(0, 0, "rewarded_loading")]  // straight to a film, of which there is none
    [InlineData(0, 1, null)]                // a ticket or a film
    [InlineData(3, 7, "noti_text_24")]      // the fourth boost costs 8
    [InlineData(3, 8, null)]
    public void Each_boost_costs_twice_as_much(int boosts, int tickets, string? refusal)
    {
        User.Me.GetUnit(Baby)!.Growth!.BoostCount = boosts;
        User.Me.Inventory[Define.ItemType.GoldTicket] = tickets;
        var card = Show(Baby);
        Assert.Equal($"{1 << boosts}", TextOf(card, "RVCostText"));

        Tap(card, "GrowthBtn");

        Assert.Equal(refusal == null ? null : Words(refusal), Toast);
        Assert.Equal(refusal == null, UI.IsShowPopup<RVTicketQ_Popup>());
    }

    [Fact]
    public void A_new_name_costs_neither_the_last_meal_nor_the_wounds()
    {
        User.Me.GetUnit(Baby)!.Name = "Koru";
        var card = Show(Baby);
        var (growth, before) = (User.Me.GetUnit(Baby)!.Growth, User.Me.GetUnit(Baby)!.Name);
        Server.Answer("user/character-name-change", new { UnitDatas = new[] { Copy(Baby, unit => (unit.Name, unit.Growth) = ("Bo2", new Growth())) } });
        var field = Part(card, "NameInputField");

        Finger.Tap(field);
        Input.Type(" !Bo-2");
        Loop.Step(1 / 60d);
        Input.Strike(Key.Enter);
        Loop.Advance(0.1);

        var name = (string?)Server.Asked.Single(a => a.Path == "user/character-name-change").Body["name"];
        Assert.Equal(before + "Bo2", name);
        Assert.Equal("Bo2", User.Me.GetUnit(Baby)!.Name);
        Assert.Same(growth, User.Me.GetUnit(Baby)!.Growth);
    }

    [Fact]
    public void One_letter_is_no_name()
    {
        var card = Show(Adult);
        var (field, old) = (Part(card, "NameInputField").Get<TextInput>()!, User.Me.GetUnit(Adult)!.Name);
        field.Edit();
        field.Text = "x";
        field.EndEditing();
        Loop.Advance(0.1);
        Assert.Equal(old, field.Text);
        Assert.Empty(Server.Asked);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_group_is_the_servers_to_give(bool isGranted)
    {
        var card = Show(Adult);
        var tag = User.Me.GetUnit(Adult)!.Tag;
        if (!isGranted) Server.Refuse("user/tag-set-character");
        card.Object.GetInChildren<UI_TagFilter>()!.SelectTag(tag + 1);
        Loop.Advance(0.1);
        Assert.Equal(isGranted ? tag + 1 : tag, User.Me.GetUnit(Adult)!.Tag);
    }

    [Fact]
    public void Going_on_to_the_next_passes_over_the_busy_and_keeps_the_counts_fresh()
    {
        var order = Game.Unit.GetUnits(false, false);
        var free = Array.FindAll(order, unit => unit.UnitState is Define.StateType.Idle or Define.StateType.Eat);
        var card = Show(free[^1].UnitId);

        Tap(card, "NextUnitBtn");
        Assert.Equal(free[0].UnitId, card.GetSelectedUnitID());
        Tap(card, "PrevUnitBtn");
        Assert.Equal(free[^1].UnitId, card.GetSelectedUnitID());

        User.Me.Inventory[Define.ItemType.GoldTicket] = 5;
        GameObserver.Call(GameObserverType.Data.Inventory);
        Assert.Equal("(5)", TextOf(card, "GoldTicketCountText"));
    }
}
