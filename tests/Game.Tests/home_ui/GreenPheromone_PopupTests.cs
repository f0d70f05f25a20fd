using Engine;

namespace Game.Tests;

public class GreenPheromone_PopupTests : HomeTest
{
    const int One = 9, Two = 10;

    static User Me => User.Me;

    static void Choose(GreenPheromone_Popup popup, int slot, int id)
    {
        Tap(Part(popup, $"Slot{slot}").GetInChildren<UI_UnitImage>(true)!.Object.GetInParent<UI_Popup>()!, "UseBtn");
        UI.ClosePopupsExcept(1);
        Part(popup, $"Slot{slot}").Part<Button>("SlotBtn").Click();
        UI.UnitChoose!.Object.GetAllInChildren<UI_SlotBtn>().First(row => row.GetUnitId() == id).Get<Button>()!.Click();
        Loop.Advance(0.3);
    }

    static void Give(GreenPheromone_Popup popup, string trait, int slot) =>
        Part(popup, $"{trait}Row").Part<Button>($"Side{slot}").Click();

    static readonly string[] Traits = ["Damage", "Hp", "Speed", "BodyColor", "BellyColor", "Pattern", "PatternColor", "BodySkin", "HeadSkin", "LegSkin"];

    GreenPheromone_Popup OpenWithPair()
    {
        Me.Inventory[Define.ItemType.GreenPheromone] = 1;
        Me.GetUnit(One)!.Status = new Status { Hp = 100, Damage = 5, Speed = 1, Skin = new Skin { PatternNum = 4, PatternColorNum = 8, Skin_1 = 6 } };
        Me.GetUnit(Two)!.Status = new Status { Hp = 10, Damage = 1, Speed = 7, Skin = new Skin { BodyColorNum = 12, PatternColorNum = 3 } };
        Server.KeepPlayer();
        Managers.Global.LocalData.UnitTagFilter = -1;
        var popup = Open<GreenPheromone_Popup>();
        Choose(popup, 0, One);
        Choose(popup, 1, Two);
        return popup;
    }

    [Fact]
    public void An_egg_takes_each_trait_from_the_one_that_was_chosen()
    {
        var popup = OpenWithPair();
        Tap(popup, "UseBtn");
        Assert.Equal(Words("green_pheromone_notselect"), Toast);
        UI.ClosePopupsExcept(1);
        foreach (var trait in Traits) Give(popup, trait, trait is "Speed" or "BodyColor" or "PatternColor" ? 1 : 0);
        Tap(popup, "UseBtn");
        var preview = UI.Slot<GreenPheromone_Confirm_Popup>()!;
        Assert.Equal(("100\n5\n7", "Lv22"), (TextOf(preview, "StatusText"), TextOf(preview, "LevelText")));

        Loop.Advance(0.3);
        Tap(preview, "ClaimBtn");
        Loop.Advance(0.5);
        // The second one has no pattern, so its colour is not one either.
        var sent = Server.Asked.Last(request => request.Path == "user/green-pheromone-use").Body;
        Assert.Equal((One, Two, 0, 1),
            ((int)sent["patternColorUnit"]!, (int)sent["bodyColorUnit"]!, Server.Player.GetItem(Define.ItemType.GreenPheromone), UI.GetPopupCount()));
    }

    [Fact]
    public void A_new_pair_chooses_anew_and_who_was_banished_leaves_the_slot()
    {
        var popup = OpenWithPair();
        Give(popup, "Hp", 0);
        Assert.True(Part(popup, "HpRow").Part("Side0").Part("Check").Active);
        Me.RemoveUnits([Two]);
        Game.Unit.RemoveUnit_Client_Id(Two, isBoneEffect: false);
        GameObserver.Call(GameObserverType.Data.UnitDatas);
        Assert.Equal((false, false), (Part(popup, "HpRow").Part("Side0").Part("Check").Active, Part(popup, "Slot1").Part("ActiveSet").Active));
    }
}
