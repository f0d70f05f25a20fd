namespace Game;

/// <summary>What the players of the world, the tribe and its server say.</summary>
public class Chat_Popup : UI_Popup
{
    public void CheckTipReddot() { }

    public void ActiveTipBtn() { }
}
