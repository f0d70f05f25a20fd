namespace Game;

/// <summary>What members give to the tribe: how much lies in the warehouse, and how much they own themselves.</summary>
public class DonationPanel_Popup : ShopPage
{
    const float Low = 20, High = 160;

    public enum Buttons { DonationBtn, DonationListBtn, ShopBtn }
    public enum Images { TodayPointFillBar }

    public enum Texts
    {
        DonationPointText, TodayPointText,
        TribeCountText1, TribeCountText2, TribeCountText3, TribeCountText4, TribeCountText5, TribeCountText6, TribeCountText7,
        ItemCountText1, ItemCountText2, ItemCountText3, ItemCountText4, ItemCountText5, ItemCountText6, ItemCountText7,
        ActionCountText1, ActionCountText2, ActionCountText3, ActionCountText4, ActionCountText5, ActionCountText6, ActionCountText7,
    }

    /// <summary>The tribe's goods have the numbers of the player's.</summary>
    static readonly Define.ItemType[] _goods = [.. Define.DonationValue.Keys];

    static readonly TimeSpan Fresh = TimeSpan.FromSeconds(100);

    public DonationPanel_Popup() => Type = PopupType.Tribe;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.DonationBtn).AddButtonEvent(ShowDonationPopup);
        GetButton(Buttons.ShopBtn).AddButtonEvent(ShowTribeShop);
        GetButton(Buttons.DonationListBtn).AddButtonEvent(() => Services.Tribe.SyncTribeData(true, () => UI.ShowPopupUI<Tribe_DonationList_Popup>()));
    }

    public override void Init()
    {
        base.Init();
        Refresh();
        RefreshUI();
        if (!TribeStock.IsFresh(Fresh)) GetTribeInventory(false);
        this.SetListener(GameObserverType.Data.Inventory, RefreshUI);
        this.SetListener(GameObserverType.Data.tribe, RefreshUI);
    }

    void ShowDonationPopup() => UI.ShowPopupUI<Tribe_ResourceDonation_Popup>().SetSuccessAction(GetTribeInventory);

    static void ShowTribeShop() => UI.ShowPopupUI<Tribe_TribeShop_Popup>();

    public void RefreshUI()
    {
        foreach (var (i, good) in _goods.Index())
        {
            GetTextMesh(Texts.TribeCountText1 + i).Text = $"{TribeStock.Count((TribeItemType)(int)good)}";
            GetTextMesh(Texts.ItemCountText1 + i).Text = $"{Me.GetItem(good)}";
        }
        GetTextMesh(Texts.DonationPointText).Text = $"{Me.TribeDonation.Point}";
        GetTextMesh(Texts.TodayPointText).Text = $"{Me.TribeDonation.TodayPoint}/{Define.TodayDonationPointLimit}";
        GetImage(Images.TodayPointFillBar).Fill = (float)Me.TribeDonation.TodayPoint / Define.TodayDonationPointLimit;
    }

    /// <param name="afterDonation">What has come in since then floats up.</param>
    void GetTribeInventory(bool afterDonation)
    {
        int[] Stock() => [.. _goods.Select(good => TribeStock.Count((TribeItemType)(int)good))];
        var before = Stock();
        Api.GetTribeInventory().OnResult((ok, reply) =>
        {
            if (!ok) return;
            Services.Tribe.ApplyTribeData(reply);
            if (!IsAlive) return;
            RefreshUI();
            if (!afterDonation) return;
            foreach (var (i, count) in Stock().Index())
                if (count > before[i]) ShowActionText(i, count - before[i]);
        });
    }

    void ShowActionText(int index, int count)
    {
        var label = GetTextMesh(Texts.ActionCountText1 + index);
        Tweens.Kill(label.Object);
        label.Object.Active = true;
        label.Text = $"+{count}";
        label.Object.Rect!.AnchoredPosition = new(0, Low);
        label.Object.Rect.AnchorY(High, 1.5).Ease(Ease.Linear).OnComplete(() => label.Object.Active = false);
    }

    void Refresh()
    {
        for (var i = 0; i < _goods.Length; i++) GetTextMesh(Texts.ActionCountText1 + i).Object.Active = false;
    }
}
