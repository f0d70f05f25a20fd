using System.Globalization;

namespace Game;

/// <summary>Shows what somebody is about to buy, and that it costs nothing here.</summary>
public class PurchaseSheet : ServiceSheet<bool>
{
    public Label ProductText { get; set; } = null!;
    public Label PriceText { get; set; } = null!;
    public Button BuyBtn { get; set; } = null!;

    public static Task<bool> Ask(StoreProduct product) => Ask<PurchaseSheet>(sheet =>
    {
        sheet.ProductText.Text = NameOf(product.Id);
        sheet.PriceText.Text = product.LocalPrice;
        sheet.BuyBtn.AddButtonEvent(() => sheet.Answer(true));
    });

    /// <summary>The store's own name for it: "Bone pack 3".</summary>
    static string NameOf(string id)
    {
        var words = id.Replace("zorvik_", "").Replace('_', ' ');
        return words == "" ? id : char.ToUpper(words[0], CultureInfo.InvariantCulture) + words[1..];
    }
}
