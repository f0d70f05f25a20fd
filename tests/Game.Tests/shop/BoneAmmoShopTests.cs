using Engine;

namespace Game.Tests;

public class BoneAmmoShopTests : HomeTest
{
    static GachaRepository Draws => DataRepository.Instance.GachaData;

    BoneAmmoShop_Popup OpenAt(BoneAmmoShop_Popup.TabType tab)
    {
        if (!Server.Asked.Exists(request => request.Path == "user/boneshop-gacha")) Server.KeepPlayer();
        return Open<BoneAmmoShop_Popup>(shop => shop.SelectTab(tab));
    }

    [Fact]
    public void The_skull_gives_ten_things_for_ten_times_the_bones()
    {
        User.Me.Inventory[Define.ItemType.Bone] = Draws.BoneGachaCost * 11 - 1;
        var mails = User.Me.OtherRewardDatas.Count;
        OpenAt(BoneAmmoShop_Popup.TabType.Bone);
        var shop = UI.Slot<BoneShop_Popup>()!;
        Tap(shop, "Gacha10Btn");
        Assert.True(Comes(() => Part(shop, "ItemOpenBtn").IsActive));
        Assert.Equal($"{Draws.BoneGachaCost * 11 - 1}", TextOf(shop, "BoneCountText"));

        Tap(shop, "ItemOpenBtn");
        for (var seconds = 0; !Part(shop, "GachaClaimBtn").IsActive && seconds < 30; seconds++) Loop.Advance(1);
        Assert.Equal((10, 10), (User.Me.OtherRewardDatas.Count - mails, Part(shop, "Prizes").Children.Count(prize => prize.IsActive)));
        Tap(shop, "GachaClaimBtn");
        Assert.Equal(($"{Draws.BoneGachaCost - 1}", $"(10/{Draws.BoneGachaCeiling})", false),
            (TextOf(shop, "BoneCountText"), TextOf(shop, "GachaCeilingCountText"), Part(shop, "Gacha").IsActive));

        Tap(shop, "Gacha1Btn");
        Assert.Equal((Words("noti_text_12"), 1), (Toast, Server.Asked.Count(request => request.Path == "user/boneshop-gacha")));
    }

    [Fact]
    public void A_draw_that_fails_leaves_the_shop_open()
    {
        User.Me.Inventory[Define.ItemType.Bone] = Draws.BoneGachaCost;
        Open<BoneAmmoShop_Popup>(shop => shop.SelectTab(BoneAmmoShop_Popup.TabType.Bone));
        Server.Refuse("user/boneshop-gacha", 10500);
        var shop = UI.Slot<BoneShop_Popup>()!;
        Tap(shop, "Gacha1Btn");
        Assert.True(Part(shop, "Gacha").IsActive);
        Assert.True(Comes(() => !Part(shop, "Gacha").IsActive));
    }

    [Fact]
    public void Only_one_page_is_open_and_leaves_with_the_shop()
    {
        var shop = OpenAt(BoneAmmoShop_Popup.TabType.Bone);
        Tap(shop, "ContentBtn");
        Tap(shop, "ContentBtn");
        Assert.Equal((2, true, false), (UI.GetPopupCount(), UI.IsShowPopup<AmmoniteShop_Popup>(), UI.IsShowPopup<BoneShop_Popup>()));
        UI.Slot<AmmoniteShop_Popup>()!.OnEscape();
        Assert.Equal(0, UI.GetPopupCount());
        Tap(OpenAt(BoneAmmoShop_Popup.TabType.Bone), "ExitBtn");
        Assert.Equal(0, UI.GetPopupCount());
    }

    [Fact]
    public void Ammonites_buy_until_the_shelf_is_empty_and_new_things_come_when_asked()
    {
        var goods = DataRepository.Instance.ShopData.AmmoniteItemData.First(item => item.Value.PurchaseLimit > 1);
        User.Me.UserShop.AmmoniteMonthlyShop = new()
        {
            Items = [new() { Id = goods.Key, Discount = 20 }], LastUpdateTime = TimeManager.CurrentTime.AddMinutes(-1),
        };
        (User.Me.Quests.DailyLastUpdateTime, User.Me.Quests.WeeklyLastUpdateTime) = (TimeManager.CurrentTime, TimeManager.CurrentTime);
        var price = goods.Value.GetPrice(20);
        (User.Me.Inventory[Define.ItemType.Ammonite], User.Me.Inventory[Define.ItemType.GoldTicket]) = (price * goods.Value.PurchaseLimit, 2);
        OpenAt(BoneAmmoShop_Popup.TabType.Content);
        var shop = UI.Slot<AmmoniteShop_Popup>()!;
        Assert.True(Finger.Tap(Part(shop, "Monthly").Child(0)!));
        Loop.Advance(0.5);
        var question = UI.Slot<ShopItemPurchase_Popup>()!;
        question.AddCount(99);
        Assert.Equal($"{price * goods.Value.PurchaseLimit}", TextOf(question, "PriceText"));
        Tap(question, "BuyBtn");
        Assert.True(Comes(() => TextOf(shop, "PointCountText") == "0"));
        Assert.Equal(Words("shop_soldout"), Part(shop, "Monthly").Child(0)!.Part<Label>("PriceText").Text);

        for (var draw = 1; draw <= 3; draw++)
        {
            Tap(shop, "MonthlyRefreshBtn");
            Assert.True(Comes(() => User.Me.UserShop.AmmoniteMonthlyShop.ManualRefresh == draw));
        }
        Tap(shop, "MonthlyRefreshBtn");
        Assert.Equal(("0/3", true), (TextOf(shop, "MonthlyRefreshTicketText"), UI.IsShowPopup<RVTicketQ_Popup>()));
    }

    /// <summary>Left open over midnight, it would buy what lies there now.</summary>
    [Fact]
    public void A_question_about_a_thing_goes_with_it()
    {
        static ShopGroupData Stock(int id) => new() { Items = [new() { Id = id }], LastUpdateTime = TimeManager.CurrentTime.AddMinutes(id) };
        User.Me.UserShop.AmmoniteMonthlyShop = Stock(41);
        User.Me.Inventory[Define.ItemType.Ammonite] = 10_000;
        OpenAt(BoneAmmoShop_Popup.TabType.Content);
        var shop = UI.Slot<AmmoniteShop_Popup>()!;
        Assert.True(Finger.Tap(Part(shop, "Monthly").Child(0)!));
        Loop.Advance(0.5);
        GameObserver.Call(GameObserverType.Data.UserShop);
        Assert.True(UI.IsShowPopup<ShopItemPurchase_Popup>());
        User.Me.UserShop.AmmoniteMonthlyShop = Stock(42);
        GameObserver.Call(GameObserverType.Data.UserShop);
        Loop.Advance(0.5);
        Assert.False(UI.IsShowPopup<ShopItemPurchase_Popup>());
    }

    /// <summary>With 100 in the purse and at most eight for sale.</summary>
    [Theory]
    [InlineData("letters", 1, 30, true)]
    [InlineData("3", 3, 90, true)]
    [InlineData("4", 4, 120, false)]
    [InlineData("999", 8, 240, false)]
    [InlineData("-5", 1, 30, true)]
    public void The_player_says_how_many(string typed, int count, int price, bool canPay)
    {
        var bought = 0;
        var question = Open<ShopItemPurchase_Popup>(popup =>
            popup.InitProduct(new Item(Define.ItemType.Pheromone, 5), null, 30, 100, 8, wanted => bought = wanted));
        var input = Part(question, "CountInput").Get<TextInput>()!;
        Tap(question, "CountInput");
        input.Text = typed;
        input.EndEditing();
        Assert.Equal(($"{count}", $"{price}"), (input.Text, TextOf(question, "PriceText")));
        Tap(question, "BuyBtn");
        Assert.Equal((canPay ? count : 0, canPay ? null : Words("shop_notenough_money")), (bought, Toast));
    }
}
