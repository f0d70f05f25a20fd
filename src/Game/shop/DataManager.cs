namespace Game;

/// <summary>The catalogue of products and what each of them grants.</summary>
public partial class DataManager
{
    // What each kind of product grants once it is paid.
    public void IAP_Register() { }

    public void VipIAP_Register() { }

    public void IAP_CustomRegister() { }

    public void EventIAP_Register() { }

    public bool IsCanClaimPass(Define.PassType type) => false;

    /// <summary>One entry for each kind of thing, as copies, in the order in which the kinds first appear.</summary>
    public List<Item> MergeItems(List<Item> items)
    {
        var merged = new List<Item>();
        foreach (var item in items)
            if (merged.Find(entry => item.IsLike(entry) && entry.ExpiredAt == item.ExpiredAt) is { } entry) entry.Amount += item.Share;
            else merged.Add(item.DeepCopy());
        return merged;
    }

    public bool CanShowSpecialShopTab(ShowCondition condition) => false;

    public int GetValidSeasonalTabCount() => 0;
}
