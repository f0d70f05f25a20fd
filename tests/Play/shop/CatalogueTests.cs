namespace Play;

/// <summary>Buys everything there is, from the store's sheet to the last bone.</summary>
public class CatalogueTests : PlayTest
{
    static User Me => User.Me;

    static IEnumerable<string> Products => DataRepository.Instance.IAPData.IAP.Keys
        .Where(key => key.StartsWith("zorvik_", StringComparison.Ordinal) && !key.StartsWith("zorvik_event_", StringComparison.Ordinal));

    void Buy(string product)
    {
        MainThread.Post(() => Managers.PurchaseProduct(product));
        Tap("BuyBtn");
        Until(() => Me.IapHistory.GetValueOrDefault(product) == 1 && !NetworkManager.IsWaitingForResponse, $"had {product}");
    }

    [Fact]
    public void Everything_on_sale_arrives_once()
    {
        ConsentFlow.SaveVersion();
        SignUp();
        Until(() => IAPManager.GetProduct("zorvik_bone_pack_1") != null, "found the store open");
        foreach (var product in Products) Buy(product);
        Assert.Equal(245, Me.IapCounter);
    }
}
