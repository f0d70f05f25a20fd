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

    /// <summary>A raid may have thrown the base elsewhere meanwhile, where it is as good as new.</summary>
    void RecoveryBtn()
    {
        if (Services.TribeBuild.GetMyBase() is not { } nest || nest.Hp >= nest.MaxHp)
        {
            UI.ShowTextNotify("structure_maxhp");
            Exit();
        }
        else if (BaseItems.Use(Define.ItemType.BaseRepairKit)) Exit();
    }
}
