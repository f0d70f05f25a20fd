using Engine;

namespace Game.Tests;

public class LostMutationTests : HomeTest
{
    const int Colour = 12, Worn = 21;

    static User Me => User.Me;

    static int Cost => DataRepository.Instance.ConstantsData.LostMutationCost[Define.CollectionTierType.Legendary];

    public LostMutationTests()
    {
        Me.Collections = new Collection();
        foreach (var unit in Me.UnitDatas) unit.Status.Skin = new Skin { BodyColorNum = Worn, PatternColorNum = 3 };
        foreach (var id in new[] { Colour, Worn }) Me.Collections.AddCollection(CollectionType.BodyColor, id);
        Me.Collections.AddCollection(CollectionType.SkinHead, 1);
        Me.Collections.AddCollection(CollectionType.SkinLeg, 1000);
    }

    static string Cards(NewLostMutation_Select_Popup list) =>
        string.Join(' ', list.Object.GetAllInChildren<UI_Collection_Item>().Select(card => TextOf(card, "Name")));

    [Fact]
    public void What_nobody_wears_any_more_is_listed_by_tier()
    {
        Me.DeadUnitDatas = [new UnitInfo { Status = { Skin = { BodyColorNum = Colour } } }];
        var list = Open<NewLostMutation_Select_Popup>();
        Assert.Equal(("N-0 L-0", "(2)", "(2)"),
            (Cards(list), TextOf(Part(list, "BodyColorBtn").Get<Button>()!, "CountText"), TextOf(Part(list, "SkinBtn").Get<Button>()!, "CountText")));
        Tap(list, "SkinBtn");
        Assert.Equal("N-H-0 LT-L-2", Cards(list));
        Tap(list, "PatternBtn");
        Assert.Equal(("", true), (Cards(list), Part(list, "NoLostText").IsActive));
        // The plain belly is on everybody.
        Tap(list, "BellyColorBtn");
        Assert.Equal("", Cards(list));
    }

    [Theory]
    [InlineData(Colour, 0, true)]
    [InlineData(Colour, -1, false)]
    [InlineData(Worn, 100_000, false)]
    [InlineData(13, 100_000, false)]
    public void Bones_bring_a_lost_look_back_as_an_egg(int colour, int moreBones, bool isRevived)
    {
        Me.Inventory[Define.ItemType.Bone] = Cost + moreBones;
        Server.KeepPlayer();
        var list = Open<NewLostMutation_Select_Popup>();
        var tank = Open<NewLostMutationRevive_Popup>(popup => popup.Setting(CollectionType.BodyColor, colour));
        Tap(tank, "InjectBtn");
        Loop.Advance(3.5);
        Assert.Equal((isRevived, isRevived ? 1 : 0),
            (UI.IsShowPopup<LostMutation_Result_Popup>(), Server.Asked.Count(request => request.Path == "event/lost-mutation")));
        if (!isRevived) return;
        Assert.Equal(0, Server.Player.GetItem(Define.ItemType.Bone));
        Tap(UI.Slot<LostMutation_Result_Popup>()!, "ClaimBtn");
        Loop.Advance(0.5);
        Assert.Equal((1, "N-0", "(1)"),
            (UI.GetPopupCount(), Cards(list), TextOf(Part(list, "BodyColorBtn").Get<Button>()!, "CountText")));
    }

    [Fact]
    public void A_failed_request_leaves_the_tank_as_it_was()
    {
        Me.Inventory[Define.ItemType.Bone] = Cost;
        Server.Refuse("event/lost-mutation");
        var tank = Open<NewLostMutationRevive_Popup>(popup => popup.Setting(CollectionType.BodyColor, Colour));
        Tap(tank, "InjectBtn");
        Assert.Equal((false, false), (Part(tank, "TouchGuard").Active, UI.IsShowPopup<LostMutation_Result_Popup>()));
    }
}
