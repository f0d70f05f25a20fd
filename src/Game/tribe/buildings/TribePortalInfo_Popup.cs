namespace Game;

/// <summary>A portal. Groups that stand at another one can be called here.</summary>
public class TribePortalInfo_Popup : StructureInfo_Popup<TribePortal>
{
    public enum Buttons { RecallBtn, BGExitBtn, DestroyBtn, RepairBtn }
    public enum Images { TouchGuard, HP }
    public enum Texts { HPText, RepairText, DestroyText }

    protected override string Sound => "";

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.RecallBtn).AddButtonEvent(() =>
        {
            if (Structure.CurTile is not { Info.IsOccupied: true } tile)
            {
                UI.ShowTextNotify("isnot_occupy");
                return;
            }
            Services.TribeInput.CamFollowTarget(tile.Position, () =>
            {
                if (!IsAlive) return;
                ClosePopupUI();
                UI.ShowPopupUI<PortalRecall_Popup>();
            });
        });
    }
}
