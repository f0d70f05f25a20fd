using Engine;

namespace Game.Tests;

public class SpecialShopTests : HomeTest
{
    static IAPSpecialShopData Sheet => DataRepository.Instance.IAPSpecialShopData;

    /// <summary>This week sells one package like this, and the usual ones.</summary>
    static IAPShopData Offer(string product, IAPPageDetailType detail = IAPPageDetailType.Main) => new()
    {
        PageDetailType = detail, ProductInfoList = [new() { Key = product, MaxCount = 2, MainItemType = Define.ItemType.GoldTicket }],
    };

    static IAP_SpecialShop_Popup OpenWith(params List<IAPShopData> week)
    {
        Sheet.SeasonalDatas[Util.GetISODate_UTC()] = week;
        return Open<IAP_SpecialShop_Popup>();
    }

    static T Page<T>() where T : UI_Popup => Assert.IsType<T>(UI.GetCurrentPopup<UI_Popup>());

    static void Buys(params string[] products)
    {
        foreach (var product in products) User.Me.DailyCount.WeeklyIapPurchase[product] = new() { Amount = 1 };
    }

    static void Close(string toast)
    {
        Assert.Equal(Words(toast), Toast);
        UI.GetCurrentPopup<TextNoti_Popup>()!.ClosePopupUI();
    }

    [Fact]
    public void A_composed_package_needs_exactly_as_much_as_fits()
    {
        OpenWith(Offer("zorvik_custom_seasonal_package", IAPPageDetailType.Custom));
        var page = Page<IAP_SpecialShop_Interstitial_Popup>();
        var (slots, choices) = (Part(page, "SelectedScrollRect").Child("Content")!.Children, Part(page, "ItemListScrollRect").Child("Content")!.Children);
        List<Define.ItemType>? Chosen() => UI_SpecialShopInterstitial_Custom.Chosen;
        void Touch(SceneObject item)
        {
            Assert.True(Finger.Tap(item));
            Loop.Advance(0.1);
        }

        Tap(page, "PurchaseBtn");
        Close("not_selected_custom_items");
        Touch(choices[0]);
        Touch(choices[2]);
        Tap(page, "PurchaseBtn");
        Close("not_selected_custom_items");
        Touch(choices[1]);
        Touch(choices[3]);
        Assert.Equal([Define.ItemType.GoldTicket, Define.ItemType.RedPheromone, Define.ItemType.Pheromone], Chosen());
        Touch(slots[0]);
        Assert.Equal([Define.ItemType.RedPheromone, Define.ItemType.Pheromone], Chosen());
        Assert.Equal([true, true, false], slots.Select(slot => slot.Get<UI_IAPCustomItem>()!.GetItemData() != null));
        page.Exit();
        Loop.Advance(0.3);
        Assert.Null(Chosen());
    }

    [Fact]
    public void Each_page_of_the_week_gives_something_once_a_day()
    {
        Server.KeepPlayer();
        var hidden = Offer("zorvik_rune_seasonal_package");
        hidden.ShowCondition = ShowCondition.MapClearlv5;
        OpenWith(hidden, Offer("zorvik_gold_ticket_seasonal_package"));
        var page = Page<IAP_SpecialShop_Interstitial_Popup>();
        Assert.True(Part(page, "FreeRewardReddot").Active);
        Tap(page, "FreeRewardBtn");
        Assert.True(Comes(() => !Part(page, "FreeRewardReddot").Active));
        Assert.Equal(Define.FreeRewardType.ShopSeasonalTab_2, Assert.Single(User.Me.DailyCount.FreeRewardClaim));
        var mails = User.Me.OtherRewardDatas.Count;
        Loop.Advance(3);
        Tap(page, "FreeRewardBtn");
        Close("already_claimed_free_reward");
        Assert.Equal(mails, User.Me.OtherRewardDatas.Count);
    }

    /// <summary>Monday begins here a moment before the server has said so.</summary>
    [Fact]
    public void On_Monday_everything_is_on_sale_again()
    {
        Buys("zorvik_gold_ticket_seasonal_package_1", "zorvik_gold_ticket_seasonal_package_2");
        var week = Offer("zorvik_gold_ticket_seasonal_package");
        OpenWith(week, Offer("zorvik_icebox_seasonal_package"));
        Assert.Equal((Words("rollingiap_paid"), "Seasonal Ticket Pack II"),
            (TextOf(Page<IAP_SpecialShop_Interstitial_Popup>(), "PriceText"), TextOf(Page<IAP_SpecialShop_Interstitial_Popup>(), "TitleText")));

        Open<Tip_Nest_Popup>();
        var wait = Util.GetNextMondayUTC() - TimeManager.CurrentTime;
        Clock.Advance(wait + TimeSpan.FromSeconds(1));
        Sheet.SeasonalDatas[Util.GetISODate_UTC()] = [week];
        Advance(2);
        Assert.False(UI.IsShowPopup<Tip_Nest_Popup>());
        User.Me.DailyCount.WeeklyIapPurchase.Clear();
        GameObserver.Call(GameObserverType.Data.DailyCount);
        var page = Page<IAP_SpecialShop_Interstitial_Popup>();
        Assert.Equal((true, "Seasonal Ticket Pack I"), (Part(page, "PurchaseBtn").Get<Button>()!.Interactable, TextOf(page, "TitleText")));
    }

    /// <summary>The reward for growing waits behind the last tab, which has no room beside the others.</summary>
    [Fact]
    public void The_shop_opens_where_something_waits()
    {
        var shop = OpenWith([.. Enumerable.Repeat(Offer("zorvik_icebox_seasonal_package"), 4)]);
        Page<IAP_SpecialShop_Interstitial_Popup>();
        shop.Exit();
        Loop.Advance(0.3);
        User.Me.DailyCount.FreeRewardClaim.AddRange(Enum.GetValues<Define.FreeRewardType>());
        var tab = Open<IAP_SpecialShop_Popup>().Object.GetAllInChildren<UI_SpecialShopTabButton>()[^1];
        Page<IAP_GrowthPass_Popup>();
        Assert.True(Finger.Tap(tab.Object));
    }

    [Fact]
    public void Cards_say_what_a_package_still_needs()
    {
        User.Me.CreatedDate = TimeManager.CurrentTime.AddDays(-30);
        User.Me.IapHistory["zorvik_beginner_package_1"] = 1;
        // One boost of the first package is theirs for good, and both of the second.
        User.Me.Fever.IsCoolTimeFever_Ever = User.Me.Fever.IsFoodFever_Ever = User.Me.Fever.IsMovingSpeedFever_Fever = true;
        var shop = OpenWith();
        shop.ShowPage(0);
        var cards = Page<IAP_SpecialShop_Card_Popup>().Object.GetAllInChildren<UI_SpecialShopCard_Base>();
        Assert.Equal([true, false, false, true, true], cards.Select(card => Part(card, "PurchaseBtn").Get<Button>()!.Interactable));
        Part(cards[4], "PurchaseBtn").Get<Button>()!.Click();
        Loop.Advance(0.3);
        Close("iap_need_clear_map_5");
        shop.Exit();
        Loop.Advance(0.3);
        Assert.False(UI.IsShowPopup(popup => popup is ShopFrame or ShopPage));
    }

    /// <summary>The page is open while the first week in the game ends.</summary>
    [Fact]
    public void Offers_for_newcomers_say_that_they_are_over()
    {
        User.Me.CreatedDate = TimeManager.CurrentTime;
        OpenWith().ShowPage(0);
        var card = Page<IAP_SpecialShop_Card_Popup>().Object.GetInChildren<UI_SpecialShopCard_Base>()!;
        Clock.Advance(TimeSpan.FromDays(7));
        Part(card, "PurchaseBtn").Get<Button>()!.Click();
        Loop.Advance(0.3);
        Close("iap_first_days_over");
    }

    [Fact]
    public void The_choice_of_eggs_ends_by_itself_and_alone()
    {
        User.Me.UserPromotion = [new() { EndDate = TimeManager.CurrentTime.AddSeconds(20), MaxPurchaseCount = 3, PurchaseKeys = ["zorvik_skinegg_choice_2"] }];
        var popup = Open<IAP_EggChoicePromotion_Popup>();
        bool[] OnSale() => [.. Enumerable.Range(1, 3).Select(package => Part(popup, $"PurchaseBtn{package}").Get<Button>()!.Interactable)];
        Assert.Equal([true, true, true], OnSale());
        Tap(popup, "SkinEggTabBtn");
        Assert.Equal([false, false, false], OnSale());
        Assert.Equal(Part(popup, "PurchaseBtn2"), Part(popup, "CheckImage").Parent);

        var above = Open<Fever_Popup>();
        Advance(22);
        Assert.Equal((false, true), (UI.IsShowPopup<IAP_EggChoicePromotion_Popup>(), above.IsAlive));
    }

    /// <summary>Who has bought nothing is led to the shop, and who has not collected it, to the mailbox.</summary>
    [Theory]
    [InlineData(0, 0, null)]
    [InlineData(1, 1, "claim_iap_guide")]
    [InlineData(2, 1, "")]
    public void The_first_purchase_brings_a_present(int bought, int waiting, string? says)
    {
        (User.Me.IapCounter, User.Me.PromotionClaims) = (bought, []);
        User.Me.IapRewardDatas = [new() { Key = "claim_tutorial" }, .. Enumerable.Repeat(new IAPRewardData { Key = "zorvik_bone_pack_1" }, waiting)];
        Server.KeepPlayer();
        var popup = Open<FirstPurchase_Popup>();
        Assert.Equal(says == null ? "Shop" : "Collect", TextOf(popup, "GetBtn"));
        Tap(popup, "GetBtn");
        if (says == null) Assert.True(UI.IsShowPopup<IAP_SpecialShop_Popup>());
        else if (says != "") Close(says);
        else
        {
            Assert.True(Comes(() => User.Me.PromotionClaims.Contains(0)));
            Assert.Equal(4, User.Me.OtherRewardDatas.Count);
        }
    }
}
