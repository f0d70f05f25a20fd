namespace Game;

/// <summary>What members get for the points of their donations. New things come each Monday.</summary>
public class Tribe_TribeShop_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, DonationBtn, FreeRewardBtn }
    public enum Images { TouchGuard, FreeRewardReddot }
    public enum Texts { DonationPointText, TimerText }

    List<(int Key, ShopItem Item, UI_ShopStockItem Card)> _shopStockItems = [];

    public static bool IsFreeRewardClaimed => Me.DailyCount.FreeRewardClaim.Contains(Define.FreeRewardType.TribeShop_1);

    public override void FirstSetting()
    {
        base.FirstSetting();
        var _shopGrid = Part("ShopGrid");
        var points = Pictures.Load<Sprite>("Tribe_Icon_Donation");
        _shopStockItems = [.. DataRepository.Instance.ShopData.TribeDonationShopItems.Select(row =>
        {
            var card = Pictures.Instantiate("UI_TribeShopItem", _shopGrid)!.Get<UI_ShopStockItem>()!;
            card.SetDesign("#FFFFFF", "#FFFFFF", "#767676", points);
            return (row.Key, row.Value, card);
        })];
        GetButton(Buttons.FreeRewardBtn).AddButtonEvent(ClaimFreeReward);
        GetButton(Buttons.DonationBtn).AddButtonEvent(ShowDonationPopup);
    }

    public override void Init()
    {
        base.Init();
        InitShop();
        Timer();
        this.SetListener(GameObserverType.Game.TIMER, Timer);
        this.SetListener(GameObserverType.Game.DAILY, InitShop);
    }

    /// <summary>Members give in their warehouse.</summary>
    void ShowDonationPopup()
    {
        if (Services.TribeBuild.IsMyWareHouseInField()) ClosePopupUI();
        WarehouseInfo_Popup.Visit(WarehouseInfo_Popup.TabType.Donation);
    }

    /// <summary>The server knows the things by their place.</summary>
    void InitShop()
    {
        GetTextMesh(Texts.DonationPointText).Text = $"{Me.TribeDonation.Point}";
        GetImage(Images.FreeRewardReddot).Object.Active = !IsFreeRewardClaimed;
        foreach (var (i, (key, item, card)) in _shopStockItems.Index())
        {
            var slot = i + 1;
            card.Init(item, Me.TribeDonation.Point, key, Me.TribeDonation.TradeList.GetValueOrDefault(slot), 0, amount => Buy(slot, item, amount));
            if (!Services.Tribe.HasTribe) card.Get<Button>()!.AddButtonEvent(() => UI.ShowTextNotify("can_after_join_tribe"));
        }
    }

    void Buy(int slot, ShopItem item, int amount)
    {
        if (Me.TribeDonation.Point < item.Price) return;
        KeepGuard(true);
        Api.BuyDonationShop(slot, amount).OnResult((ok, _) =>
        {
            if (ok) UI.StartDirectEffect(item.Item);
            if (!IsAlive) return;
            KeepGuard(false);
            InitShop();
        });
    }

    void ClaimFreeReward()
    {
        if (IsFreeRewardClaimed)
        {
            UI.ShowTextNotify("already_claimed_free_reward");
            return;
        }
        KeepGuard(true);
        Api.FreeRewardClaim(Define.FreeRewardType.TribeShop_1).OnResult((ok, reply) =>
        {
            if (IsAlive) KeepGuard(false);
            if (!ok) return;
            if (Json.ReadObject(reply)["rewards"] is { } rewards)
                foreach (var item in Json.Read<List<Item>>(rewards) ?? []) UI.StartNewsLetterEffect(item);
            if (IsAlive) InitShop();
        });
    }

    void Timer() => GetTextMesh(Texts.TimerText).Text = GetTimeRemainingUntilNextMondayUtc();

    static string GetTimeRemainingUntilNextMondayUtc()
    {
        var left = Util.GetNextMondayUTC() - TimeManager.CurrentTime;
        return (left.Days > 0 ? $"{left.Days}:" : "") + $"{left:hh\\:mm\\:ss}";
    }
}
