namespace Game;

/// <summary>What one tab of the special shop shows.</summary>
public abstract class SpecialShopPage : ShopPage
{
    /// <summary>What the tab offers.</summary>
    protected IAPShopData Data { get; private set; } = new();

    public virtual void SetIAPData(IAPShopData data)
    {
        Data = data;
        RefreshUI();
    }

    /// <summary>Draws everything as it is now.</summary>
    public abstract void RefreshUI();

    /// <summary>For what comes later: the player may have left meanwhile.</summary>
    protected void Redraw()
    {
        if (IsAlive) RefreshUI();
    }
}
