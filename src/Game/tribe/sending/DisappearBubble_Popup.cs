namespace Game;

/// <summary>Whoever sends a group out loses the bubble around the base. The player should know before.</summary>
public class DisappearBubble_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, YesBtn }
    public enum Images { BG, TouchGuard }

    Action? _spawnAction;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.YesBtn).AddButtonEvent(SpawnUnitBtn);
    }

    public void SetAction(Action spawn) => _spawnAction = spawn;

    void SpawnUnitBtn()
    {
        ClosePopupUI();
        _spawnAction?.Invoke();
    }
}
