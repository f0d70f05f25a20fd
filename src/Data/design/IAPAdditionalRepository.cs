namespace Game;

/// <summary>The "iap_additional" sheet: what a purchase gives beside its goods.</summary>
public class IAPAdditionalRepository
{
    /// <summary>Never sold; an offer shows its price for comparison.</summary>
    static readonly StoreProduct PriceOnly = new("zorvik_eggpack_lvl1_3", 4.99f, true);

    /// <summary>Parts of the ids of boosts that last for ever.</summary>
    static readonly string[] Everlasting = ["everlast", "2xmap", "2xmeat", "map_boost_pack"];

    public Dictionary<string, IAPAdditionalData> IAPAdditionalDatas { get; set; } = [];

    /// <summary>The store's catalogue. Prices follow from the experience that they bring, so there is no second list.</summary>
    public List<StoreProduct> GetStoreProducts() =>
        [.. IAPAdditionalDatas.Select(row => new StoreProduct(row.Key, MathF.Round(row.Value.VIPExp / 10f - 0.01f, 2), IsConsumable(row.Key))), PriceOnly];

    static bool IsConsumable(string id) =>
        !Define.OnlyOnePurchaseIAPKey.Contains(id) && !Everlasting.Any(part => id.Contains(part, StringComparison.Ordinal));
}

public class IAPAdditionalData
{
    public int VIPExp { get; set; }

    /// <summary>The tier of the gift that the tribe receives; 0 for none.</summary>
    public int TribeGift { get; set; }

    /// <summary>The value printed on the offer, in percent.</summary>
    public int? Benefit { get; set; }
}
