namespace Game;

/// <summary>Where bones are spent.</summary>
public class BoneShopOBJ : Component, IHitCasting
{
    public int CastOrder => 1;

    public void Hit()
    {
        if (Milestones.HasReached(UserPlayPhase.AFTER_HATCH30_QUEST))
            UI.ShowPopupUI<BoneAmmoShop_Popup>().SelectTab(BoneAmmoShop_Popup.TabType.Bone);
    }
}
