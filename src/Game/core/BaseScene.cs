namespace Game;

/// <summary>The one component that knows what a scene needs to begin.</summary>
public abstract class BaseScene : Component
{
    public Define.Scene SceneType { get; protected set; }

    protected override void OnCreate()
    {
        Init();
        Managers.Global.Scene.CurrentScene = this;
    }

    public abstract void Init();

    public abstract void Clear();
}
