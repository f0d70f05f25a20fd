namespace Game;

public interface IRollingIAPModule
{
    RollingIAPModule RollingIAP { get; set; }
}

/// <summary>How far the player has followed a chain of offers.</summary>
public class RollingIAPModule
{
    /// <summary>Steps whose goods have been taken.</summary>
    public Dictionary<int, bool> RollingRewarded { get; set; } = [];

    public bool IsRewarded(int index) => RollingRewarded.GetValueOrDefault(index);

    /// <summary>Whether goods are waiting: bought ones, or free ones that a purchase has opened.</summary>
    public bool IsClaimable(RollingIAPModuleData data, BaseUserEvent userEvent)
    {
        var opened = false;
        for (var i = 0; i < data.Products.Count; i++)
        {
            var step = data.Products[i];
            if (step.Type == RollingIAPType.InAppPurchase)
            {
                if (userEvent.GetIAPPurchaseCount(step.ProductId) < 1) return false;
                opened = true;
            }
            if (opened && !IsRewarded(i)) return true;
        }
        return false;
    }
}
