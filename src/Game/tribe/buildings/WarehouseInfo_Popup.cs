namespace Game;

/// <summary>The tribe's warehouse: its stock, its workshop, and what its members give. Each page is a popup above the frame.</summary>
public partial class WarehouseInfo_Popup : UI_Popup, IAboutStructure
{
    public enum TabType { Warehouse, Craft, Donation }

    public enum Buttons { BGExitBtn, Tab1Btn, Tab2Btn, Tab3Btn }
    public enum Images { TouchGuard }

    UITabController _tabs = null!;
    UI_Popup? _page;
    Warehouse? _structure;
    TabType _startTab, _currentTab;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _tabs = Object.GetInChildren<UITabController>(inactive: true)!;
        foreach (var (i, tab) in new[] { Buttons.Tab1Btn, Buttons.Tab2Btn, Buttons.Tab3Btn }.Index())
            GetButton(tab).AddButtonEvent(() => SelectTab((TabType)i));
        TribeBattleReceiver.OnInventoryUpdated.Listen(this, RefreshInventory);
    }

    public override void Init()
    {
        base.Init();
        Managers.Global.Sound.Play("OpenResourceStorage", 0.7f);
    }

    void IAboutStructure.SetStructure(TribeStructure structure) => SetUI((Warehouse)structure, TabType.Warehouse);

    /// <param name="warehouse">Null where the player looks at it from another field: the stock is there all the same.</param>
    public void SetUI(Warehouse? warehouse, TabType startTab)
    {
        (_structure, _startTab) = (warehouse, startTab);
        TribeStock.Refresh(() =>
        {
            if (IsAlive) TaskUtil.TaskWaitUntil(this, () => SelectTab(_startTab), () => !GetImage(Images.TouchGuard).Object.Active);
        });
    }

    void SelectTab(TabType type)
    {
        if (_page is { IsAlive: true } && type == _currentTab) return;
        ClosePage();
        _currentTab = type;
        _tabs.Refresh($"{Buttons.Tab1Btn + (int)type}");
        switch (type)
        {
            case TabType.Warehouse:
                Show<WarehousePanel_Popup>()?.SetUI(_structure);
                break;
            case TabType.Craft:
                Show<CraftingPanel_Popup>()?.SetCrafting(_structure?.Data);
                break;
            default:
                Show<DonationPanel_Popup>();
                break;
        }
    }

    T? Show<T>() where T : UI_Popup
    {
        var page = UI.ShowPopupUI<T>();
        _page = page;
        return page;
    }

    void ClosePage()
    {
        if (_page is { IsAlive: true }) UI.ClosePopupUI(_page);
        _page = null;
    }

    void RefreshInventory() => TribeStock.Refresh(() => (_page as WarehousePanel_Popup)?.SetStructureCountText());

    public override void Exit()
    {
        ClosePage();
        base.Exit();
    }

    public override void Reset() => ClosePage();
}
