namespace Game;

/// <summary>What bones and ammonites buy, each on a page of its own.</summary>
public class BoneAmmoShop_Popup : ShopFrame
{
    public enum TabType { None = -1, Bone = 0, Content = 1 }

    public new enum Buttons { BoneBtn, ContentBtn }

    TabType _currentTab = TabType.None;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.BoneBtn).AddButtonEvent(() => SelectTab(TabType.Bone));
        GetButton(Buttons.ContentBtn).AddButtonEvent(() => SelectTab(TabType.Content));
    }

    public override void Init()
    {
        base.Init();
        ShowReddot_BoneShop(Session.ReadData<bool>("IsShowBoneShopReddot"));
    }

    public void ShowReddot_BoneShop(bool isActive) => GetButton(Buttons.BoneBtn).Object.Child(0)!.Active = isActive;

    public void SelectTab(TabType tab)
    {
        if (tab == _currentTab) return;
        Util.Haptic(1);
        _currentTab = tab;
        Raise(GetButton((Buttons)tab));
        if (tab == TabType.Bone) ShowPage<BoneShop_Popup>();
        else ShowPage<AmmoniteShop_Popup>();
    }
}
