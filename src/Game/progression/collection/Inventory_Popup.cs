namespace Game;

/// <summary>The bag: what the player owns, what it is good for, and where there is more of it. Some things are used right here.</summary>
public partial class Inventory_Popup : UI_Popup
{
    public enum Images { TouchGuard, ItemInfoImage }
    public enum Texts { ItemInfoNameText, ItemInfoText, ItemInfoCountText }

    public enum TabType { Home = 0, Use = 1, Event = 2, Tribe = 3 }

    public readonly record struct ItemInfo(Define.ItemType ItemType, Buttons ButtonKey)
    {
        public GetInfo GetInfo => ItemOrigins.Of[ItemType];
    }

    static readonly Color Missing = new(0.5f, 0.5f, 0.5f);

    UITabController _tabs = null!;
    SceneObject _getInfoSet = null!;
    ItemInfo _currentItemInfo;
    TabType _tab;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _tabs = Object.GetInChildren<UITabController>(inactive: true)!;
        _getInfoSet = Part("GetInfoSet");
        foreach (var item in Items.Values.SelectMany(items => items))
        {
            IconOf(item).Sprite = Pictures.GetItemSprite(item.ItemType);
            GetButton(item.ButtonKey).AddButtonEvent(() => SetItemInfo(item));
        }
        foreach (var tab in Enum.GetValues<TabType>()) GetButton(Buttons.Tab1Btn + (int)tab).AddButtonEvent(() => SelectTab(tab));
        GetButton(Buttons.UseBtn).AddButtonEvent(UseItem);
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_Inventory_Popup>();
    }

    public override void Init()
    {
        base.Init();
        SettingItems();
        SelectTab(TabType.Home);
        this.SetListener(GameObserverType.Data.Inventory, SettingItems);
    }

    Image IconOf(ItemInfo item) => GetButton(item.ButtonKey).Object.Part<Image>("Icon");

    // --- What there is

    public void SettingItems()
    {
        foreach (var item in Items.Values.SelectMany(items => items))
        {
            var (button, count) = (GetButton(item.ButtonKey).Object, Me.GetItem(item.ItemType));
            button.Child(0)!.Get<Label>()!.Text = $"{count}";
            IconOf(item).Color = count < 1 ? Missing : Color.White;
        }
        ShowItemCount();
        ShowRareVouchers();
    }

    /// <summary>Vouchers that few players ever see take no room in the bags of the others.</summary>
    void ShowRareVouchers()
    {
        GetButton(Buttons.GradeEggSelection).Object.Active = _tab == TabType.Use && Me.GetItem(Define.ItemType.GradeEggSelection) > 0;
        GetButton(Buttons.AnimationSkinABSelection).Object.Active = _tab == TabType.Use && Me.GetItem(Define.ItemType.AnimationSkinABSelection) > 0;
    }

    public void SelectTab(TabType tab)
    {
        _tab = tab;
        SetItemInfo(Items[tab][0]);
        _tabs.Refresh($"{Buttons.Tab1Btn + (int)tab}");
        foreach (var (shown, items) in Items)
            foreach (var item in items) GetButton(item.ButtonKey).Object.Active = shown == tab;
        GetButton(Buttons.UseBtn).Object.Active = tab == TabType.Use;
        ShowRareVouchers();
    }

    public void SetItemInfo(ItemInfo item)
    {
        _currentItemInfo = item;
        ShowItemInfo();
    }

    void ShowItemInfo()
    {
        var key = $"{_currentItemInfo.ItemType}".ToLowerInvariant();
        GetTextMesh(Texts.ItemInfoNameText).Say(key);
        GetTextMesh(Texts.ItemInfoText).Say(key + "_iteminfo");
        ShowItemCount();
        GetImage(Images.ItemInfoImage).Sprite = Pictures.GetItemSprite(_currentItemInfo.ItemType);
        foreach (var (i, sign) in _getInfoSet.Children.Index()) sign.Active = _currentItemInfo.GetInfo.HasFlag((GetInfo)(1 << i));
    }

    void ShowItemCount() => GetTextMesh(Texts.ItemInfoCountText).Text = $"{Me.GetItem(_currentItemInfo.ItemType)}";

    // --- What is used here

    bool IsEnoughItem() => Me.GetItem(_currentItemInfo.ItemType) >= 1;

    bool IsDirectlyUsable() => _currentItemInfo.ItemType is Define.ItemType.CoolTimeFever or Define.ItemType.MutationRateFever;

    void UseItem()
    {
        if (!IsEnoughItem()) UI.ShowTextNotify("noti_text_7");
        else if (IsDirectlyUsable()) UseFever(_currentItemInfo);
        else if (_currentItemInfo.ItemType == Define.ItemType.GreenPheromone) UI.ShowPopupUI<GreenPheromone_Popup>();
        else
        {
            var choice = UI.ShowPopupUI<ItemSelection_Popup>();
            choice.SetInventoryPopup(this);
            choice.SetItems(_currentItemInfo.ItemType);
        }
    }

    /// <summary>Who has the boost for good already gets bones.</summary>
    void UseFever(ItemInfo item)
    {
        var isForGood = item.ItemType == Define.ItemType.CoolTimeFever ? Me.Fever.IsCoolTimeFever_Ever : Me.Fever.IsMutationRateFever_Ever;
        Api.UseInventoryItem(item.ItemType).OnResult((ok, _) =>
        {
            if (!ok) return;
            // A double click uses one.
            Touches.Answer();
            UI.StartDirectEffect(isForGood ? Define.ItemType.Bone : item.ItemType);
            if (IsAlive) SettingItems();
        });
    }

    public void UseItemRefresh()
    {
        SettingItems();
        SelectTab(TabType.Use);
    }

    public void CheckTipReddot() => GetButton(Buttons.TipBtn).CheckTipReddot<Tip_Inventory_Popup>();
}
