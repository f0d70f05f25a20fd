namespace Play;

/// <summary>From the button at home to the last ticket in the bag, with fingers that tap everything twice.</summary>
public class ShopStoryTests : StoryTest
{
    static User Me => User.Me;

    static UIManager Screens => Managers.Game!.UI;

    /// <summary>Agrees to buy, and waits for the goods.</summary>
    void Pay(string product)
    {
        Close("BuyBtn");
        Until(() => Me.IapHistory.GetValueOrDefault(product) == 1 && !NetworkManager.IsWaitingForResponse, $"had {product}");
        Rest(3);
        if (Screens.GetCurrentPopup<TextNoti_Popup>() is { } toast) toast.ClosePopupUI();
    }

    /// <summary>Collects the uppermost mail on a tab.</summary>
    void Collect(string tab)
    {
        Close("RewardBtn");
        See(nameof(Reward_Popup));
        Rest();
        Close(tab);
        Rest();
        Tap(SceneObject.Find(nameof(Reward_Popup))!.GetAllInChildren<Button>().Find(button => button.Name == "ClaimBtn")!.Object);
        Rest();
    }

    [Fact]
    public async Task What_the_shop_promises_is_what_one_has_in_the_end()
    {
        ConsentFlow.SaveVersion();
        SignUp("Mira");
        await Become(player =>
        {
            (player.UnitCounter, player.CreatedDate, player.IncubatorLevel) = (64, player.CreatedDate.AddDays(-30), 5);
            player.UserPromotion = [new() { EndDate = TimeManager.CurrentTime.AddHours(30), MaxPurchaseCount = 3 }];
        });
        ReadNews();
        IsHasty = true;
        var week = DataRepository.Instance.IAPSpecialShopData.SeasonalDatas;
        week[Util.GetISODate_UTC()] = [.. week["202601"].Take(3)];

        Picture("shop 0 home");
        // Nothing bought yet: the present leads to the shop.
        Close("PurchasePromotionBtn");
        Rest();
        Picture("shop 1 present");
        Close("GetBtn");
        See(nameof(IAP_SpecialShop_Interstitial_Popup));
        Rest();
        Picture("shop 2 week");
        Tap("FreeRewardBtn");
        Until(() => Me.DailyCount.FreeRewardClaim.Count == 1, "had today's gift");
        Rest(3);
        Tap("PurchaseBtn");
        Rest();
        Picture("shop 3 pay");
        Pay("zorvik_gold_ticket_seasonal_package_1");
        Until(() => TextOf("TitleText") == "Seasonal Ticket Pack II", "saw the next package");

        Screens.Slot<IAP_SpecialShop_Popup>()!.ShowPage(2);
        Rest();
        foreach (var choice in SceneObject.Find("ItemListScrollRect")!.GetAllInChildren<UI_IAPCustomItem>().Take(3).ToList()) Close(choice.Object);
        Rest();
        Picture("shop 4 choice");
        Tap("PurchaseBtn");
        Pay("zorvik_custom_seasonal_package_1");
        Assert.Equal([9, 9, 8, 10], Me.OtherRewardDatas.TakeLast(4).Select(mail => mail.RewardType));
        Close("ExitBtn");
        ReadNews();

        var tickets = Me.GetItem(Define.ItemType.GoldTicket);
        Collect("IAPRewardTabBtn");
        Picture("shop 5 mail");
        Tap(SceneObject.Find(nameof(ClaimAll_Popup))!.Part("ClaimBtn"));
        Until(() => Me.IapRewardDatas.Count == 0, "collected the package");
        Assert.Equal(tickets + 30, Me.GetItem(Define.ItemType.GoldTicket));
        ReadNews();

        Close("PurchasePromotionBtn");
        Rest();
        Tap("GetBtn");
        Until(() => Me.PromotionClaims.Count == 1, "had the present");
        Rest(3);
        Picture("shop 6 home");
        Assert.Null(Shown("PurchasePromotionBtn"));
        ReadNews();

        Close("UserPromotionBtn");
        Rest();
        Tap("SkinEggTabBtn");
        Rest();
        Finger.Tap(SceneObject.Find("PurchaseBtn1")!.GetInChildren<UI_IAPAdditionalItem>()!.Object);
        Rest();
        Picture("shop 7 eggs");
        Assert.NotNull(Shown(nameof(UI_IAPAdditionalPanel)));
        Finger.Tap(Finger.PointOf(SceneObject.Find("TitleText")!));
        Until(() => Shown(nameof(UI_IAPAdditionalPanel)) == null, "closed the bubble");
        Close("PurchaseBtn1");
        Rest();
        Picture("shop 8 sure");
        Close("OnlyOnePurchaseOKBtn");
        Pay("zorvik_skinegg_choice_1");
        Picture("shop 9 bought");
        Assert.Equal([false, false, false], Enumerable.Range(1, 3).Select(package => SceneObject.Find($"PurchaseBtn{package}")!.Get<Button>()!.Interactable));
        Close("ColorEggTabBtn");
        Rest();
        Assert.True(SceneObject.Find("PurchaseBtn3")!.Get<Button>()!.Interactable);
        Assert.Equal(3, Me.IapCounter);
    }

    [Fact]
    public async Task Passes_boosts_and_bones_bring_what_they_say()
    {
        ConsentFlow.SaveVersion();
        SignUp("Mira");
        await Become(player =>
        {
            (player.UnitCounter, player.Vip.Level, player.IncubatorLevel) = (64, 9, 5);
            (player.PromotionClaims, player.Inventory[Define.ItemType.Ammonite]) = ([0], 5000);
        });
        ReadNews();
        IsHasty = true;

        Close("NormalShopBtn");
        See(nameof(IAP_GoldTicket_Popup));
        Rest();
        Close("Pass7Btn");
        Pay("zorvik_7day_goldticket_pass");
        Tap("Pass7Btn");
        Until(() => Me.OtherRewardDatas.Exists(mail => mail.RewardType == (int)Define.ItemType.GoldTicket), "had today's share");
        Rest();
        Screens.Slot<IAP_NormalShop_Popup>()!.ChangeShowPopup(6);
        Rest();
        Close("Item1Btn");
        Pay("zorvik_1dayfever_cooltime");
        Picture("shop 20 offer");
        ReadNews();
        CollectPurchase();
        Assert.True(Managers.Game!.Fever.IsCoolTimeFever);

        Close("FeverCombinationBtn");
        See(nameof(IAP_Combi_MutationRate_Popup));
        Rest();
        Close("Item1Btn");
        Pay("zorvik_1dayfever_combination_mr_ph25");
        ReadNews();
        var pheromones = Me.GetItem(Define.ItemType.Pheromone);
        CollectPurchase();
        Assert.Equal((true, pheromones + 25), (Managers.Game!.Fever.IsMutationRateFever, Me.GetItem(Define.ItemType.Pheromone)));

        Close("VipBtn");
        Rest();
        Close("Choice2");
        Close("PackagePurchaseBtn");
        Pay(Purchases.VipPackageOf(9));
        Assert.Equal((9, 1), (Me.Vip.Purchase[0].VipLevel, Me.Vip.Purchase[0].SelectIndex[0]));
        ReadNews();

        Close("SpecialShopBtn");
        Rest();
        // The last tab lies beyond the edge.
        Screens.Slot<IAP_SpecialShop_Popup>()!.Object.GetAllInChildren<UI_SpecialShopTabButton>()[^1].Get<Button>()!.Click();
        See(nameof(IAP_GrowthPass_Popup));
        Rest();
        Close("PurchaseBtn");
        See(nameof(Growth_PassPage_Popup));
        Rest();
        Close(SceneObject.Find(nameof(Growth_PassPage_Popup))!.GetInChildren<UI_PassButton>()!.Object);
        Pay("zorvik_growth_achievement_package_1");
        Assert.Equal(LevelPassTierType.Tier2, Me.LevelPassData[LevelPassType.GROWTH].Tier);
        ReadNews();

        Close("BoneBtn");
        See(nameof(BoneShop_Popup));
        Rest();
        Close("IAP_BoneShopBtn");
        Rest();
        Close("Item3Btn");
        Pay("zorvik_bone_pack_3");
        ReadNews();
        CollectPurchase();
        var bones = Purchases.FirstBones("zorvik_bone_pack_3");
        Assert.Equal(bones, Me.GetItem(Define.ItemType.Bone));
        Close("BoneBtn");
        See(nameof(BoneShop_Popup));
        Rest();
        var mails = Me.OtherRewardDatas.Count;
        Tap("Gacha10Btn");
        Until(() => Me.OtherRewardDatas.Count == mails + 10, "drew ten times");
        Assert.Equal(bones - 10 * DataRepository.Instance.GachaData.BoneGachaCost, Me.GetItem(Define.ItemType.Bone));
        ReadNews();

        Close("BoneBtn");
        See(nameof(BoneShop_Popup));
        Rest();
        Close("ContentBtn");
        Rest();
        Tap("DWRefreshBtn");
        Until(() => Me.UserShop.AmmoniteDailyShop.ManualRefresh > 0 && !NetworkManager.IsWaitingForResponse, "saw new things");
        Rest();
        mails = Me.OtherRewardDatas.Count;
        Close(SceneObject.Find("Soon")!.GetInChildren<UI_ShopStockItem>()!.Object);
        See(nameof(ShopItemPurchase_Popup));
        Rest();
        Close("BuyBtn");
        Until(() => Me.UserShop.AmmoniteDailyShop.Items[0].PurchaseCount == 1, "bought something for ammonites");
        Assert.True(Me.OtherRewardDatas.Count > mails && Me.GetItem(Define.ItemType.Ammonite) < 5000);
    }

    void CollectPurchase()
    {
        Collect("IAPRewardTabBtn");
        Tap(SceneObject.Find(nameof(ClaimAll_Popup))!.Part("ClaimBtn"));
        Until(() => Me.IapRewardDatas.Count == 0, "collected what was bought");
        ReadNews();
    }

    void Close(SceneObject control) => Until(() => Finger.Tap(control), $"reached {control}");
}
