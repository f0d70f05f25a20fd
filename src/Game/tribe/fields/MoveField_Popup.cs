namespace Game;

/// <summary>Asks whether to go to another field, where the player's base or the tribe's warehouse stands.</summary>
public class MoveField_Popup : UI_Popup
{
    public enum Buttons { YesBtn, BGExitBtn }
    public enum Images { BG, TouchGuard }
    public enum Texts { MoveText, FieldIndexText, PositionText }

    string _serverName = "";
    int _fieldIndex;
    Action? _arrived;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.YesBtn).AddButtonEvent(MoveField);
    }

    /// <param name="isBaseMove">Else it is about the warehouse.</param>
    /// <param name="arrived">Done there, if the player goes.</param>
    public void SetData(BaseLocation baseLocation, bool isBaseMove, Action? arrived = null)
    {
        _serverName = baseLocation.Server == "" ? Services.Tribe.CurrentServerInfo.ServerName : baseLocation.Server;
        (_fieldIndex, _arrived) = (baseLocation.FieldIndex, arrived);
        GetTextMesh(Texts.PositionText).Say(isBaseMove ? "target_position_base" : "target_position_warehouse");
        GetTextMesh(Texts.FieldIndexText).Text = $"{_serverName}-{_fieldIndex}";
        GetTextMesh(Texts.MoveText).Say(isBaseMove ? "isnotbaseinfield" : "is_not_warehouse_infield");
    }

    void MoveField()
    {
        if (_arrived != null) Services.Game.SetOnChangePlayModeCompleted(_arrived);
        Services.Tribe.MoveTo(_serverName, _fieldIndex).Forget();
    }
}
