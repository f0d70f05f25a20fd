namespace Game;

/// <summary>Shows what somebody is about to buy, and that it costs nothing here.</summary>
public class PurchaseSheet : ServiceSheet<bool>
{
    public Label ProductText { get; set; } = null!;
    public Label PriceText { get; set; } = null!;
    public Button BuyBtn { get; set; } = null!;

    public static Task<bool> Ask(StoreProduct product) => Ask<PurchaseSheet>(sheet =>
    {
        sheet.ProductText.Say(product.Id);
        sheet.PriceText.Text = product.LocalPrice;
        sheet.BuyBtn.AddButtonEvent(() => sheet.Answer(true));
    });
}
