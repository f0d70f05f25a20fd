namespace Game;

/// <summary>What a purchase brings beyond the goods: experience as a VIP, and a present for the tribe.</summary>
public class UI_IAPAdditionalPanel : PointingPanel
{
    SceneObject? _badge;

    /// <summary>The badge that was tapped hides while this is open.</summary>
    public void SetIAPInfo(int vipExp, int tribeGift, SceneObject badge)
    {
        _badge = badge;
        badge.Active = false;
        var (vip, tribe) = (Part<Label>("VIPExpValueText"), Part<Label>("TribeGiftBoxText"));
        vip.Text = $"{vipExp}";
        tribe.SayWords($"{Words.GetText("tribe_gift_box")} {Words.Embed(TextUtils.Number09ToRoman(tribeGift))}");
        Part<Image>("TribeGiftBoxIcon").Sprite = Pictures.Load<Sprite>($"TribeGift_{tribeGift}");
        vip.Object.Parent!.Active = vipExp > 0;
        tribe.Object.Parent!.Active = tribeGift > 0;
        Part("Line").Active = vipExp > 0 && tribeGift > 0;
        Settle(badge);
    }

    protected override void OnDisable() => _badge?.Active = true;
}
