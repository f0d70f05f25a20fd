namespace Game;

/// <summary>The box in which creatures sleep in the ice.</summary>
public class IceBox : Component, IHitCasting, ISkinable
{
    public HomeSkinType _homeSkinType => HomeSkinType.icebox;

    /// <summary>Decoration for the winter.</summary>
    public List<SceneObject> christmasEffect { get; set; } = [];

    protected override void OnStart()
    {
        Services.Game.AddSkinable(this);
        ChangeSkin_Default();
    }

    public void ChangeSkin_Default()
    {
        foreach (var effect in christmasEffect) effect.Active = false;
        HomeLook.Apply(Object.Child(0)!.Get<SpriteView>()!, _homeSkinType, 0, "HomeSkinMain/Main_Icebox_1");
    }

    public void Hit()
    {
        if (Constants.IceBoxAvailable != 0) UI.ShowPopupUI<IceBox_Popup>();
        else UI.ShowTextNotify("icebox_unabilable");
    }
}
