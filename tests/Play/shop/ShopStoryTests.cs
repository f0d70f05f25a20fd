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

    /// <summary>Other offers open by themselves, one after the other.</summary>
    void ComeHome()
    {
        for (Rest(3); Screens.IsShowPopup(); Rest(3)) Screens.CloseAllPopupUI();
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
        ComeHome();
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
        ComeHome();

        var tickets = Me.GetItem(Define.ItemType.GoldTicket);
        Collect("IAPRewardTabBtn");
        Picture("shop 5 mail");
        Tap(SceneObject.Find(nameof(ClaimAll_Popup))!.FindChild("ClaimBtn")!);
        Until(() => Me.IapRewardDatas.Count == 0, "collected the package");
        Assert.Equal(tickets + 30, Me.GetItem(Define.ItemType.GoldTicket));
        ComeHome();

        Close("PurchasePromotionBtn");
        Rest();
        Tap("GetBtn");
        Until(() => Me.PromotionClaims.Count == 1, "had the present");
        Rest(3);
        Picture("shop 6 home");
        Assert.Null(Shown("PurchasePromotionBtn"));
        ComeHome();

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

    void Close(SceneObject control) => Until(() => Finger.Tap(control), $"reached {control}");
}
