namespace Game;

/// <summary>Buttons that buy.</summary>
public static class PurchaseButton
{
    static readonly Vector2 BadgePlace = new(-10, -20);

    /// <summary>A button that buys also has a badge, which tells what the purchase gives beyond its contents.</summary>
    public static void AddButtonEvent_IAP(this Button go, Action? action, string iapKey, bool sound = true, SceneObject? parent = null)
    {
        Log.Info($"AddButtonEvent_IAP: {iapKey}");
        var badge = go.Object.GetInChildren<UI_IAPAdditionalItem>(inactive: true);
        if (badge == null && Pictures.Instantiate("UI_IAPAdditionalItem", parent ?? go.Object) is { } made)
        {
            made.Rect!.AnchoredPosition = BadgePlace;
            badge = made.Get<UI_IAPAdditionalItem>();
        }
        badge?.SetIAPKey(iapKey);
        go.AddButtonEvent(() => action?.Invoke(), sound);
    }
}
