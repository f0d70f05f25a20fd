namespace Game;

/// <summary>What the store offers besides the game: products, films that reward, and reviews.</summary>
public partial class GameManager
{
    static void RegisterProducts()
    {
        var products = Managers.Global.Data;
        products.IAP_Register();
        products.VipIAP_Register();
        products.IAP_CustomRegister();
        products.EventIAP_Register();
        Prefs.Save();
    }

    /// <summary>Once nothing else is asked of the player.</summary>
    public void ShowStoreReview() => TaskUtil.TaskWaitUntil(this, Review.RequestReview, () => !UI.IsShowPopup());

    /// <summary>Shows a film that rewards with the action. False when there is none.</summary>
    public bool Delay_ShowRewarded(Action reward)
    {
        if (!AdsManager.IsRewardedReady() && !AdsManager.IsInterstitialReady())
        {
            UI.ShowTextNotify("rewarded_loading");
            return false;
        }
        if (NetworkManager.IsWaitingForResponse) return false;

        var isRewarded = false;
        AdsManager.OnAfterRewarded += Closed;
        IsWaitingReward = AdsManager.ShowRewarded(() =>
        {
            isRewarded = true;
            reward();
        });
        if (!IsWaitingReward) AdsManager.OnAfterRewarded -= Closed;
        return IsWaitingReward;

        // Whoever closes the film early gets nothing, and the game must not wait for it.
        void Closed()
        {
            AdsManager.OnAfterRewarded -= Closed;
            if (!isRewarded) IsWaitingReward = false;
        }
    }
}
