namespace Game;

/// <summary>The "iap_additional" sheet: what a purchase gives beside its goods.</summary>
public class IAPAdditionalRepository
{
    public Dictionary<string, IAPAdditionalData> IAPAdditionalDatas { get; set; } = [];
}

public class IAPAdditionalData
{
    public int VIPExp { get; set; }

    /// <summary>The tier of the gift that the tribe receives; 0 for none.</summary>
    public int TribeGift { get; set; }

    /// <summary>The value printed on the offer, in percent.</summary>
    public int? Benefit { get; set; }
}
