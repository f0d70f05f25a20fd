namespace Game;

/// <summary>Something bought that waits in the mailbox.</summary>
public class UI_IAPRewardSlot : Component
{
    const string EggPack = "zorvik_eggpack_lvl", Welcome = "claim_tutorial";

    Label _infoText = null!, _rewardCountText = null!, _purchasedTimeText = null!;
    Image _rewardImage = null!, _plusImage = null!;
    Button _claimBtn = null!;

    protected override void OnCreate()
    {
        _infoText = Part<Label>("InfoText");
        _rewardCountText = Part<Label>("RewardCountText");
        _purchasedTimeText = Part<Label>("PurchasedTimeText");
        _rewardImage = Part<Image>("RewardImage");
        _plusImage = Part<Image>("PlusImage");
        _claimBtn = Part<Button>("ClaimBtn");
    }

    /// <summary>What a pack of bones holds depends on its place among the unopened ones.</summary>
    public void SetItems(IAPRewardData data, int index)
    {
        // The list is shorter by the time a claim comes back, so what lies in the pack is looked up now.
        var contents = Purchases.ContentsOf(Me, data.Key, index);
        _claimBtn.AddButtonEvent(() => Claim(data, contents));
        if (contents is not [var first, ..]) return;

        _rewardImage.Sprite = Pictures.GetItemSprite(first);
        var isBoost = first.Type is Define.ItemType.Fever or (>= Define.ItemType.CoolTimeFever and <= Define.ItemType.MovingSpeedFever);
        var duration = ClaimAll_Popup.DurationOf(first);
        if (isBoost) ClaimAll_Popup.ShowDuration(_rewardCountText, first);
        else _rewardCountText.SayNumber($"{first.Amount}");
        _infoText.SayWords(data.Key == Welcome ? Words.GetText("claim_here")
            : (isBoost ? $"{Words.GetItemName(first)} {duration}" : InfoOf(data.Key, first))
            + (contents.Count > 1 ? "<br>. . ." : "")
            + (data.ExpiredAt is { } end ? UI_OtherRewardSlot.Expiry(end) : ""));
        _plusImage.Object.Active = contents.Count > 1;
        _purchasedTimeText.SayWords($"{Words.GetText("purchased_time")}{Words.Colon}{Words.Embed(TextUtils.GetUTCFormat(data.PurchasedAt ?? TimeManager.CurrentTime))}");
    }

    static string InfoOf(string key, Item item)
    {
        var name = Words.GetItemName(item);
        if (key.StartsWith(EggPack, StringComparison.Ordinal)) name = UI_OtherRewardSlot.WithBand(name, key[EggPack.Length..].FirstOrDefault() - '0');
        return Words.IsArabic ? $"{Words.Embed($"x{item.Amount}")} {name}" : $"{name} x{item.Amount}";
    }

    static void Claim(IAPRewardData data, List<Item> contents)
    {
        var summary = UI.ShowPopupUI<ClaimAll_Popup>();
        summary.SetItems(contents, _ =>
        {
            Managers.Global.Data.GetIAPReward(data);
            summary.Exit();
        }, isIapClaim: true);
    }
}
