namespace Game;

/// <summary>Where every purchase starts, and what the game does when the store or a link has news.</summary>
public partial class Managers
{
    static void ListenToStore()
    {
        IAPManager.OnAfterPurchase += AfterPurchase;
        IAPManager.OnException += failure => ReportStore(failure.ToString(), "Purchase Exception");
        IAPManager.OnInitFailed += message => ReportStore(message, "Store Listener Initialized Failed");
        IAPManager.OnRetryFailed += () => FailWithCode("P", "Purchase Retry Failed");
    }

    static void ReportStore(string error, string body) => ThrowSlackError(error, "", body, "", Define.ClientUrl);

    public static void PurchaseProduct(string productId)
    {
        if (Global.LocalData.ParentalControl_Purchase != 0) Game?.UI.ShowTextNotify("parental_control_purchase");
        else if (EventProducts.IsOver(productId)) Game?.UI.ShowTextNotify("event_period_expired");
        else IAPManager.PurchaseProduct(productId, Global.Data.GetChoice(productId));
    }

    static void AfterPurchase(PurchaseStatus status, StoreProduct product)
    {
        if (status != PurchaseStatus.ReceiptValid) return;
        if (Me.PlayPhase > UserPlayPhase.AFTER_HATCH50_CONTEST && Global.Config.GetConfig<bool>("UseAccountLink") && AuthManager.AuthInfo.Type == AuthType.NONE)
            Game?.UI.ShowPopupUI<IAP_Account_Popup>();
        Game?.UI.ShowTextNotify("purchase_success");
        GameObserver.Call(GameObserverType.Game.ON_PURCHASE);
    }

    /// <summary>A friend's invitation opens its popup, as long as the player is new.</summary>
    public void OnDeepLinkResolved(string? deepLink, string? passThrough)
    {
        if (string.IsNullOrEmpty(passThrough) || deepLink?.Contains("friendInvitation") != true) return;
        if (Me.PlayPhase <= UserPlayPhase.AFTER_HATCH30_QUEST && string.IsNullOrEmpty(Me.InviteUser)) Game?.UI.ShowStackablePopup<InviteFriendsCode_Popup>();
    }
}
