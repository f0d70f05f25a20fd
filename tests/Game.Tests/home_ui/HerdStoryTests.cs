using Engine;

namespace Game.Tests;

/// <summary>Creatures come and go through all doors, and after each the game's own server knows the same herd as the screen.</summary>
public class HerdStoryTests : HomeTest
{
    const int First = 17, Fallen = 20;

    static string Herd(User player)
    {
        string Ids(IEnumerable<UnitInfo?> units) => string.Join(' ', units.Select(unit => unit == null ? "-" : $"{unit.Id}"));
        return $"""
            home {Ids(player.UnitDatas.OrderBy(unit => unit.Id))}
            ice {Ids(player.IceUnitDatas)}
            dead {Ids(player.DeadUnitDatas)}
            favourites {string.Join(' ', player.FavoriteUnitList.Order())}
            food {player.Food}, bones {player.GetItem(Define.ItemType.Bone)}, tickets {player.GetItem(Define.ItemType.GoldTicket)}, boxes {player.GetItem(Define.ItemType.IceBox)}
            """;
    }

    void AssertSameHerd(string after)
    {
        Loop.Advance(0.5);
        Assert.Equal($"{after}\n{Herd(Server.Player)}", $"{after}\n{Herd(User.Me)}");
        var yard = Game.Unit.GetUnits(false, false).Select(unit => unit.UnitId).Order();
        Assert.Equal(User.Me.UnitDatas.Select(unit => unit.Id).Order(), yard);
        UI.CloseAllPopupUI();
        Loop.Advance(0.1);
    }

    static void Yes()
    {
        UI.SelectQ!.OnYes();
        Loop.Advance(0.5);
    }

    static void TapRows(UI_Popup list, params int[] ids)
    {
        var rows = Part(list, "Body").Get<RecyclingList>()!;
        foreach (var id in ids)
        {
            rows.ScrollTo(Array.FindIndex(Game.Unit.GetUnits(false, false), unit => unit.UnitId == id));
            Loop.Advance(0.1);
            rows.LiveRows.Single(row => row.Object.Get<UI_SlotBtn>()!.GetUnitId() == id).Object.Get<Button>()!.Click();
            Loop.Advance(0.3);
        }
    }

    [Fact]
    public void Screen_and_server_know_the_same_herd()
    {
        User.Me.UnitDatas.RemoveAll(unit => unit.Id is >= Fallen and < Fallen + 3);
        foreach (var id in Enumerable.Range(Fallen, 3))
        {
            Game.Unit.RemoveUnit_Client_Id(id, isBoneEffect: false);
            User.Me.DeadUnitDatas.Add(new UnitInfo { Id = id, Growth = null, RevivableTime = TimeManager.CurrentTime.AddHours(id), Status = { Hurt = 10 } });
        }
        (User.Me.Food, User.Me.Inventory[Define.ItemType.IceBox]) = (10_000, 1);
        Server.KeepPlayer();
        AssertSameHerd("the beginning");

        Tap(Open<IceBox_Popup>(), "MultiFreezeBtn");
        TapRows(UI.UnitChoose!, First, First + 1);
        Tap(UI.UnitChoose!, "ChooseBtn");
        Yes();
        AssertSameHerd("two lay down");

        var box = Open<IceBox_Popup>();
        Cell(box, User.Me.IceUnitDatas.Count).Click();
        AssertSameHerd("a new place");

        box = Open<IceBox_Popup>();
        Cell(box, 1).Click();
        Loop.Advance(0.3);
        Yes();
        AssertSameHerd("one woke up");

        var list = Open<AllUnit_Popup>();
        list.OnOffBanishMode();
        TapRows(list, First + 1, 9);
        Yes();
        Tap(list, "BanishBtn");
        Yes();
        AssertSameHerd("two have left, one of them a favourite");

        Open<Cemetery_Popup>(card => card.SetUnitInfo(Fallen)).ResurrectionAction(Cemetery_Popup.ResurrectionType.GoldTicket);
        AssertSameHerd("one came back for a ticket");
        Tap(Open<DeadUnit_Popup>(), "ReviveAllBtn");
        AssertSameHerd("all came back for food");
        Assert.Empty(User.Me.DeadUnitDatas);
    }

    static Button Cell(IceBox_Popup box, int index) =>
        box.Object.GetAllInChildren<UI_IceBoxSlot>().ElementAt(index).Get<Button>()!;
}
