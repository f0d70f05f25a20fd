namespace Game;

/// <summary>A look that can be won, with a tick for who has it already.</summary>
public class UI_ClaimableHomeskinSlot : UI_Base
{
    public enum Images { Icon, Check }

    HomeSkinItem homeSkinItem = null!;

    public void Setting(HomeSkinItem item)
    {
        homeSkinItem = item;
        UpdateUI();
    }

    public void UpdateUI()
    {
        GetImage(Images.Icon).Sprite = Pictures.GetHomeSkinData(homeSkinItem.homeSkinType, homeSkinItem.homeSkinId)?.icon;
        GetImage(Images.Check).Object.Active = Me.HomeSkin.IsHasHomeSkin(homeSkinItem.homeSkinId);
    }
}
