namespace Game;

/// <summary>A medal for what has been reached.</summary>
public class Achievement_Reward_Popup : UI_Popup
{
    public void Init(int type) { }
}
