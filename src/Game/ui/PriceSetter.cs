namespace Game;

/// <summary>Shows what a product costs in the player's store.</summary>
public class PriceSetter : Component
{
    /// <summary>The label beside it, unless the template says otherwise.</summary>
    public Label? Text { get; set; }

    public string IAPKey { get; set; } = "";

    protected override void OnCreate() => (Text ??= Get<Label>())?.Text = TextUtils.GetProductLocalPrice(IAPKey);
}
