namespace Game;

/// <summary>Which news of the tribe map the player wants to hear.</summary>
public class TribeNoti_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, NeutralNotiCheck, UnitNotiCheck, StructureNotiCheck }
    public enum Images { TouchGuard, BG }

    public override void FirstSetting()
    {
        base.FirstSetting();
        Switch(Buttons.NeutralNotiCheck, () => Settings.IsTribeNeutralNoti = !Settings.IsTribeNeutralNoti);
        Switch(Buttons.UnitNotiCheck, () => Settings.IsTribeUnitNoti = !Settings.IsTribeUnitNoti);
        Switch(Buttons.StructureNotiCheck, () => Settings.IsTribeStructureNoti = !Settings.IsTribeStructureNoti);
    }

    void Switch(Buttons control, Action turn) => GetButton(control).AddButtonEvent(() =>
    {
        turn();
        InitButtonState();
    });

    public override void Init()
    {
        base.Init();
        InitButtonState();
    }

    void InitButtonState()
    {
        GetButton(Buttons.NeutralNotiCheck).ShowSwitch(Settings.IsTribeNeutralNoti);
        GetButton(Buttons.UnitNotiCheck).ShowSwitch(Settings.IsTribeUnitNoti);
        GetButton(Buttons.StructureNotiCheck).ShowSwitch(Settings.IsTribeStructureNoti);
    }
}
