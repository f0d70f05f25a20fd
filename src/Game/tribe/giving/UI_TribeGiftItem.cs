namespace Game;

/// <summary>A gift: from whom, for what, and how long it waits.</summary>
public class UI_TribeGiftItem : Component
{
    public Image _giftImage { get; set; } = null!;
    public Label _titleText { get; set; } = null!;
    public Label _timeText { get; set; } = null!;
    public Label _infoText { get; set; } = null!;
    public Label _claimText { get; set; } = null!;
    public Button _claimBtn { get; set; } = null!;

    TribeGiftData _giftData = null!;

    public void SetGiftData(TribeGiftData gift)
    {
        _giftData = gift;
        _giftImage.Sprite = Pictures.Load<Sprite>($"TribeGift_{gift.Tier}");
        _titleText.SayWords($"{Words.GetText("tribe_gift_box")} {Words.Embed(TextUtils.Number09ToRoman(gift.Tier))}");
        _infoText.SayWords(Words.GetDynamicTextWithColor("tribe_gift_useritem_info",
            (GetUserName(), Color.Parse("#5F7FFF")), (Words.GetText(gift.IAPKey), Tones.Good)));
        var isClaimed = Me.ClaimedGifts.Contains(gift.Id);
        _claimBtn.Interactable = !isClaimed;
        _claimBtn.AddButtonEvent(ClaimGift);
        _claimText.Say(isClaimed ? "claim_success" : "claim");
        Timer();
    }

    string GetUserName() => string.IsNullOrEmpty(_giftData.UserName) ? Words.GetText("anonymous_user") : _giftData.UserName;

    /// <summary>Whether there is time left.</summary>
    public bool Timer()
    {
        var seconds = _giftData.ExpireAt - TimeManager.CurrentTime.ToUnixTimeSeconds();
        _timeText.Text = Util.ToTimerTextFormat(Math.Max(0, seconds));
        return seconds > 0;
    }

    void ClaimGift()
    {
        // The row may show another gift when the answer comes.
        var gift = _giftData;
        Api.ClaimGift(gift.Id).OnResult((ok, reply) =>
        {
            if (!ok) return;
            if (Json.ReadObject(reply)["reward"] is { } reward && Json.Read<Item>(reward) is { } item) UI.StartNewsLetterEffect(item);
            if (!Me.ClaimedGifts.Contains(gift.Id)) Me.ClaimedGifts.Add(gift.Id);
            Services.Tribe.Data?.RewardChest.Exp += DataRepository.Instance.Tribes.TribeGiftExpTable.GetValueOrDefault(gift.Tier);
            GameObserver.Call(GameObserverType.Data.tribe);
        });
    }
}
