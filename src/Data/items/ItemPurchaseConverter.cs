namespace Game;

public class ItemPurchaseConverter() : KindConverter<ItemPurchase>(
    () => new ItemPurchase(),
    (["VipLevel"], () => new VipItemPurchase()),
    (["SelectIndex"], () => new CustomItemPurchase()));
