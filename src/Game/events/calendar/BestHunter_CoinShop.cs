namespace Game;

/// <summary>What the coins of the hunters buy.</summary>
public class BestHunter_CoinShop : EventCoinShop
{
    protected override EventType Event => EventType.BestHunter;

    protected override void Dress(UI_ShopStockItem item) => item.SetDesign("#E0AE93", "#AB5010", "#9A674B", Pictures.Load<Sprite>("BHT_Coin_Icon"));
}
