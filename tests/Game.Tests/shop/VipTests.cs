using Engine;

namespace Game.Tests;

public class VipTests : HomeTest
{
    static void Have(int level, int tickets)
    {
        User.Me.Vip = new() { Level = level, Exp = 1100 };
        User.Me.Inventory[Define.ItemType.GoldTicket] = tickets;
    }

    static void Say(string answer) => Tap(UI.SelectQ!, answer);

    static void Press(Component popup, string offer) => Tap(Part(popup, offer), "BuyBtn");

    static void Tap(SceneObject part, string name)
    {
        Assert.True(Finger.Tap(part.Part(name)), $"{name} cannot be reached");
        Loop.Advance(0.5);
    }

    [Fact]
    public void Tickets_buy_days_and_levels_while_they_last()
    {
        Have(level: 4, tickets: 78);
        Server.KeepPlayer();
        var days = Open<Vip_Active_Popup>();
        Press(days, "Offer2");
        Say("LeftBtn");
        Assert.True(Comes(() => User.Me.Vip.IsApply));
        Assert.Equal(("48", "VIP is on"), (TextOf(days, "GoldTicketText"), TextOf(days, "VipTitleText")));
        days.Exit();
        Loop.Advance(0.5);

        Managers.Global.Config.Read("""{"configs":[{"key":"Url.SouvenirShop","value":"https://shop.test/"}]}""");
        var levels = Open<Vip_Exp_Popup>();
        foreach (var _ in new[] { 1, 2 })
        {
            Press(levels, "Offer2");
            Say("LeftBtn");
            Loop.Advance(0.5);
        }
        Assert.Equal((1150, "3", 1), (User.Me.Vip.Exp, TextOf(levels, "GoldTicketText"), Server.Asked.Count(request => request.Path == "user/vip-exp")));
        Tap(levels, "ShopLinkBtn");
        Assert.Equal(Words("souvenir_link_empty"), Toast);
    }

    /// <summary>Each level has its pack, for all who have come that far, and once.</summary>
    [Fact]
    public void A_pack_needs_the_level_and_a_choice()
    {
        Have(level: 9, tickets: 0);
        User.Me.Vip.Purchase.Add(new() { VipLevel = 8, SelectIndex = [2] });
        var popup = Open<Vip_Popup>();
        string? Buy()
        {
            Tap(popup, "PackagePurchaseBtn");
            var said = Toast;
            UI.GetCurrentPopup<TextNoti_Popup>()?.ClosePopupUI();
            return said;
        }
        Assert.Equal(("VIP 10 Pack", Words("vip_package_needselect")), (TextOf(popup, "PackNameText"), Buy()));
        Tap(popup, "Choice2");
        Assert.Null(Buy());
        Assert.Equal((9, 1), (Managers.Global.Session.ReadData<int>("VIP_PACKAGE_LEVEL"), Managers.Global.Session.ReadData<int>("VIP_PACKAGE_SELECT")));

        Tap(popup, "NextLevelBtn");
        Assert.Equal(Words("vip_package_level_limit"), Buy());
        Tap(popup, "PrevLevelBtn");
        Tap(popup, "PrevLevelBtn");
        Tap(popup, "Choice1");
        Assert.Equal((Words("vip_package_already"), true), (Buy(), Part(Part(popup, "Choice3").Get<Image>()!, "Check").Active));
        for (var level = 8; level > 2; level--) Tap(popup, "PrevLevelBtn");
        Assert.False(Part(popup, "PackPanel").Active);
    }
}
