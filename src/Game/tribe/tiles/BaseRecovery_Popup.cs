namespace Game;

/// <summary>Makes the player's base as good as new.</summary>
public class BaseRecovery_Popup : TilePopup
{
    public enum Buttons { YesBtn, BGExitBtn }
    public enum Images { BG, TouchGuard }
    public enum Texts { RecoveryCountText }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.YesBtn).AddButtonEvent(RecoveryBtn);
    }

    public override void Init()
    {
        base.Init();
        GetTextMesh(Texts.RecoveryCountText).Text = $"({Me.GetItem(Define.ItemType.BaseRepairKit)})";
    }

    void RecoveryBtn()
    {
        if (BaseItems.Use(Define.ItemType.BaseRepairKit)) Exit();
    }
}
