namespace Game;

/// <summary>Requests about mail, shops, purchases, quests, items and runes.</summary>
public static partial class Api
{
    public static NetworkRequest RV_Shop(Define.ItemType type) => Send("user/shop-buy-free", ("id", type));
    public static NetworkRequest ClaimFieldReward(int rewardId) => Claim("user/mailbox-field-claim", ("id", rewardId));
    public static NetworkRequest ClaimAllFieldReward() => Claim("user/mailbox-field-claim-all");
    public static NetworkRequest ClaimOtherReward(int rewardId) => Claim("user/mailbox-claim", ("id", rewardId));
    public static NetworkRequest ClaimAllOtherReward() => Claim("user/mailbox-claim-all");
    public static NetworkRequest IAP_Claim(int id) => Claim("user/iap-claim", ("id", id));
    public static NetworkRequest PurchaseBoneShopItem(Define.ItemType type) => Send("user/boneshop-purchase", ("id", type));
    public static NetworkRequest BoneShopGacha(bool multiple) => Send("user/boneshop-gacha", ("multiple", multiple));
    public static NetworkRequest ClaimFirstPurchaseReward() => Send("user/first-purchase-claim");
    public static NetworkRequest ClaimFreePromotionReward(Define.FreePromotionType type) => Claim("user/free-promotion-claim", ("id", type));
    public static NetworkRequest QuestClearClaim(int id) => Claim("user/quest-claim", ("id", id));
    public static NetworkRequest QuestClearBonusClaim(bool isDaily) => Claim("user/quest-bonus-claim", ("daily", isDaily));
    public static NetworkRequest QuestClearClaimAll() => Claim("user/quest-claim-all");
    public static NetworkRequest PurchaseShop(ShopContainerType type, int index, int count) =>
        Send("user/contents-shop-buy", ("type", type), ("index", index), ("count", count));
    public static NetworkRequest ResetShop(ShopContainerType type) => Send("user/contents-shop-refresh", ("type", type));
    public static NetworkRequest AttendanceClaim(AttendanceType type, bool isContinuous) =>
        Claim("user/attendance-claim", ("type", type), ("isContinuous", isContinuous));
    public static NetworkRequest UseInventoryItem(Define.ItemType type) => Send("user/inventory-use", ("type", type));
    public static NetworkRequest ItemExchange(Define.ItemType type) => Send("user/item-exchange", ("type", type));
    public static NetworkRequest SupplyClaim() => Claim("user/supply-claim");
    public static NetworkRequest UseSelectionItem(Define.ItemType useType, int rewardIndex, int amount) =>
        Send("user/selection-item-use", ("usetype", useType), ("index", rewardIndex), ("amount", amount));
    public static NetworkRequest VipPurchaseExp(int index) => Send("user/vip-exp", ("index", index));
    public static NetworkRequest VipActive(int index) => Send("user/vip-active", ("index", index));
    public static NetworkRequest VipSouvenirLink() => Send("user/claim-giftshop");
    public static NetworkRequest FreeRewardClaim(Define.FreeRewardType type) => Claim("user/free-reward-claim", ("type", type));
    public static NetworkRequest ClaimOfficialLaunchRewards() => Send("user/official-launch-reward-claim");
    public static NetworkRequest ClaimPassReward(Define.PassType passType) => Claim("user/pass-claim", ("type", passType));

    public static NetworkRequest IAP_Single(string iapKey) => Grant("user/iap-buy", iapKey, ("key", iapKey));
    public static NetworkRequest IAP_Custom(string iapKey, List<Define.ItemType>? custom) =>
        Grant("user/iap-buy", iapKey, ("key", iapKey), ("custom", custom));
    public static NetworkRequest IAP_Vip(int level, int index) =>
        Grant("user/iap-buy-vip", Purchases.VipPackageOf(level), ("level", level), ("index", index));
    public static NetworkRequest EquipRune(int presetIndex, int slotIndex, int id) =>
        Send("user/rune-equip", ("preset", presetIndex), ("slot", slotIndex), ("id", id));
    public static NetworkRequest UnlockRuneSlot(int slotIndex) => Claim("user/rune-slot-unlock", ("slot", slotIndex));
    public static NetworkRequest LockRune(int id, bool locked) => Send("user/rune-lock", ("id", id), ("locked", locked));
    public static NetworkRequest CreateRune(int id, int count) => Claim("user/rune-create", ("id", id), ("count", count));
    public static NetworkRequest UpgradeRune(int id, int level) => Claim("user/rune-upgrade", ("id", id), ("level", level));
    public static NetworkRequest GrindRune(int id, int count) => Claim("user/rune-grind", ("id", id), ("count", count));
    public static NetworkRequest MassGrindRune(int[] id) => Claim("user/rune-grinds", ("ids", id));
    public static NetworkRequest RuneGacha(int count) => Claim("user/rune-gacha", ("count", count));
    public static NetworkRequest ActivateRune(int id) => Claim("user/rune-activate", ("id", id));
    public static NetworkRequest CreateHeart(int count) => Claim("user/heart-create", ("count", count));
    public static NetworkRequest ChangeHeart(RuneGrade grade, int count) => Claim("user/heart-change", ("grade", grade), ("count", count));

    /// <summary>Names the purchase that it is about. That stays open until the server has answered, whatever happens in between.</summary>
    static NetworkRequest Grant(string path, string productId, params ReadOnlySpan<(string Key, object? Value)> body)
    {
        var transaction = Deliveries.Take(productId);
        var request = Send(path, [.. body, ("transactionId", transaction)]);
        request.onWaiting += isWaiting =>
        {
            if (!isWaiting) Deliveries.Finish(transaction, request);
        };
        return request;
    }
}
