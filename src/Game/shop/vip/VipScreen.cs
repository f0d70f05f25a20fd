namespace Game;

/// <summary>A screen about VIP. All of them begin with the player's level and the time that is left.</summary>
public abstract class VipScreen : UI_Popup
{
    public enum Images { VipIcon, VipGaugeImage }
    public enum Texts { VipLevelText, VipXpText, VipTitleText, VipInfoText }

    public override void Init()
    {
        base.Init();
        VipRefresh();
        this.SetListener(GameObserverType.Data.Vip, VipRefresh);
        this.SetListener(GameObserverType.Game.TIMER, VipRefresh);
    }

    protected virtual void VipRefresh()
    {
        VipLook.ShowLevel(GetTextMesh(Texts.VipLevelText), GetImage(Images.VipIcon), GetTextMesh(Texts.VipXpText), GetImage(Images.VipGaugeImage));
        VipLook.ShowTime(GetTextMesh(Texts.VipTitleText), GetTextMesh(Texts.VipInfoText));
        ShowColors((Me.Vip.IsApply ? VipLook.Of(Me.Vip.Tier) : VipLook.Inactive).Panels);
    }

    protected abstract void ShowColors(Color[] panels);
}
