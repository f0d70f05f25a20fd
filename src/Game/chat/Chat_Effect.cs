namespace Game;

/// <summary>The chat is open. The good news goes by itself.</summary>
public class Chat_Effect : UI_Popup
{
    const float Stay = 5;

    public override void Init()
    {
        base.Init();
        TaskUtil.TaskDelay(this, Stay, ClosePopupUI);
    }
}
