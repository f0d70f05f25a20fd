namespace Game;

/// <summary>What bones and ammonites buy.</summary>
public class BoneAmmoShop_Popup : UI_Popup
{
    public enum TabType { None = -1, Bone = 0, Content = 1 }

    public void SelectTab(TabType tab) { }
}
