namespace Game;

/// <summary>A tap on the world: each thing knows what it opens.</summary>
public partial class InputManager
{
    public void HitActionHome(IHitCasting? hit) => hit?.Hit();

    /// <summary>Whatever has slid in from the side goes again.</summary>
    public void HitActionField(IHitCasting? hit)
    {
        hit?.Hit();
        UI.GetSceneUI<UI_GameScene_Field>().CloseFieldSideUIBtn(true);
    }
}
