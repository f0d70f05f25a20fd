namespace Game;

/// <summary>The lines of the workshop.</summary>
public class CraftingPanel_Popup : ShopPage
{
    public enum Buttons { Crafting1, Crafting2, Crafting3, Crafting4, Crafting5, Crafting6 }

    public WarehouseComponentData? WarehouseComponentData { get; private set; }

    public List<CraftingBtn> Btns { get; private set; } = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        Btns = [.. Enum.GetValues<Buttons>().Select(button => GetButton(button).Get<CraftingBtn>()!)];
        TribeBattleReceiver.OnCraftingUpdated.Listen(this, RefreshCrafting);
    }

    /// <summary>Without a warehouse all lines are locked.</summary>
    public void SetCrafting(WarehouseComponentData? warehouseComponentData)
    {
        WarehouseComponentData = warehouseComponentData;
        foreach (var (i, button) in Btns.Index())
        {
            var isOpen = warehouseComponentData != null && i < DataRepository.Instance.TribeData.CraftMaxLine;
            button.SetCrafting(isOpen ? warehouseComponentData!.Craft?.GetValueOrDefault(i) ?? [] : null, i);
        }
    }

    void RefreshCrafting(int queueId, List<CraftingInfo> craftingInfo)
    {
        if (WarehouseComponentData == null) return;
        (WarehouseComponentData.Craft ??= [])[queueId] = craftingInfo;
        if (queueId >= 0 && queueId < Btns.Count) Btns[queueId].SetCrafting(craftingInfo, queueId);
    }
}
