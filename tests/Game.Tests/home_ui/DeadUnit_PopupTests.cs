using Engine;

namespace Game.Tests;

public class DeadUnit_PopupTests : HomeTest
{
    const int First = 900;

    /// <summary>With levels 1, 4 and 10 they cost 3 × the least time + 2 food.</summary>
    static readonly (int Damage, int Hp)[] Fallen = [(0, 0), (3, 0), (9, 0)];

    static int Food => 3 * DataRepository.Instance.ConstantsData.DefaultCoolTime + 2;

    public DeadUnit_PopupTests()
    {
        User.Me.DeadUnitDatas = [.. Fallen.Select((strength, i) => new UnitInfo
        {
            Id = First + i, Name = $"N{i}", Growth = null, RevivableTime = TimeManager.CurrentTime.AddHours(i + 1),
            Status = { Damage = strength.Damage, Hp = strength.Hp, Hurt = strength.Hp },
        })];
    }

    static int[] Alive => [.. Enumerable.Range(First, Fallen.Length).Where(id => User.Me.GetUnit(id) != null && Game.Unit.GetUnit(id) != null)];

    [Fact]
    public void Food_brings_back_whom_the_server_names()
    {
        User.Me.Food = Food;
        var list = Open<DeadUnit_Popup>();
        // Nothing would be left, so it is told in red.
        Assert.Equal($"{Food}".In(Tones.Bad), TextOf(list, "ReviveAllCost"));
        User.Me.Food++;
        list.RefreshUI();
        Assert.Equal($"{Food}".In(Tones.Ink), TextOf(list, "ReviveAllCost"));

        Server.Answer("user/character-revive-all", new { ReviveCharacters = new[] { First, First + 2 } });
        Tap(list, "ReviveAllBtn");
        Loop.Advance(0.3);
        Assert.Equal([First, First + 2], Alive);
        Assert.Equal(First + 1, Assert.Single(User.Me.DeadUnitDatas).Id);
        Assert.False(list.IsAlive);
    }

    [Fact]
    public void Whom_food_has_helped_before_it_helps_no_more_and_the_button_says_so()
    {
        foreach (var unit in User.Me.DeadUnitDatas) unit.ReviveCount = Define.CharacterRevive.Meat;
        Tap(Open<DeadUnit_Popup>(), "ReviveAllBtn");
        Assert.Equal((Words("resurrection_food_limit"), false), (Toast, Server.Asked.Exists(asked => asked.Path == "user/character-revive-all")));
    }

    [Theory]
    [InlineData(12, 3, 3, "use_goldTicket_revive_noti")]
    [InlineData(2, 3, 2, "revive_notenough_gt_noti")]
    [InlineData(12, 1, 1, "revive_maxunit_noti")]
    [InlineData(2, 1, 1, "revive_notenough_gt_noti")]
    public void Tickets_help_as_many_as_there_are_and_as_fit_in(int tickets, int room, int helped, string words)
    {
        User.Me.Inventory[Define.ItemType.GoldTicket] = tickets;
        while (Game.Unit.MaxUnitCount - Game.Unit.GetUnitCount() > room)
        {
            var id = 2000 + User.Me.UnitDatas.Count;
            User.Me.UnitDatas.Add(new UnitInfo { Id = id, Growth = null });
            Game.Unit.Ice_SpawnUnit([id]);
        }
        var list = Open<DeadUnit_Popup>();
        Tap(list, "ReviveAll_GoldTicketBtn");
        // Food would do as well; the player does not want to hear of it again.
        Tap(list, "IgnoreToggle");
        Tap(list, "HasMeatReviveNotiBtn");
        Assert.Equal(Words(words), TextOf(list, "GTR_NotiText"));
        list.CloseCheckPopup();
        Tap(list, "ReviveAll_GoldTicketBtn");
        Assert.False(Part(list, "HasMeatReviveNotiSet").Active);

        Tap(list, "Check_ReviveBtn");
        Assert.Equal(helped, Server.Asked.Single(request => request.Path == "user/character-revive-all-goldticket").Body["ids"]!.Count());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void One_comes_back_if_the_server_agrees(bool isGranted)
    {
        User.Me.Food = 1000;
        if (!isGranted) Server.Refuse("user/character-revive");
        var list = Open<DeadUnit_Popup>();
        Part(list, "Body").Get<RecyclingList>()!.LiveRows[0].Object.Get<Button>()!.Click();
        Loop.Advance(0.3);
        Tap(UI.GetCurrentPopup<Cemetery_Popup>()!, "ResurrectionFoodBtn");
        Loop.Advance(0.3);
        Assert.Equal((isGranted ? 1 : 0, isGranted ? 2 : 3), (Alive.Length, User.Me.DeadUnitDatas.Count));
        Assert.Equal(!isGranted, UI.IsShowPopup<Cemetery_Popup>());
        Assert.True(UI.IsShowPopup<DeadUnit_Popup>());
    }

    [Fact]
    public void When_the_time_is_over_both_screens_close_and_nothing_else()
    {
        var below = Open<FoodValue_Popup>();
        var list = Open<DeadUnit_Popup>();
        // Alone it only loses a row.
        User.Me.DeadUnitDatas[2].RevivableTime = TimeManager.CurrentTime.AddSeconds(1);
        Advance(2);
        Assert.Equal("2", TextOf(list, "DeadUnitCountText"));

        var card = Open<Cemetery_Popup>(card => card.SetUnitInfo(First));
        UI.ShowTextNotify("noti_text_7");
        User.Me.DeadUnitDatas[0].RevivableTime = TimeManager.CurrentTime.AddSeconds(2);
        Advance(3);
        Assert.Equal((false, false, true), (list.IsAlive, card.IsAlive, below.IsAlive));
    }

    [Fact]
    public void A_silenced_warning_is_remembered_by_its_kind_only_after_a_yes()
    {
        var runs = 0;
        foreach (var answer in new[] { "RightBtn", "LeftBtn" })
        {
            var warning = Open<ZorvikDieNoti_Popup>(popup => popup.SetAction(() => runs++, "Loot"));
            Tap(warning, "CheckBtn");
            Tap(warning, answer);
            Assert.Equal((answer == "LeftBtn" ? 1 : 0, runs), (Prefs.GetInt("NeverShowZorvikDiePopup_Loot"), runs));
        }
        Assert.Equal(1, runs);
    }
}
