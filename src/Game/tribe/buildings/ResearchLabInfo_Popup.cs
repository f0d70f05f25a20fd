namespace Game;

/// <summary>Where the tribe will learn. There is nothing to learn yet.</summary>
public class ResearchLabInfo_Popup : StructureInfo_Popup<ResearchLab>
{
    public enum Buttons { BGExitBtn, DestroyBtn, RepairBtn, ResearchBtn, CancleBtn }
    public enum Images { TouchGuard, HP, ResearchLab, CurrentResearchIcon, Timer }
    public enum Texts { HPText, RepairText, DestroyText, CurrentResearchNameText, CurrentResearchInfoText, TimerText }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ResearchBtn).AddButtonEvent(() => UI.ShowPopupUI<ResearchLab_Popup>());
    }
}
