namespace Game;

/// <summary>The part of the HUD that belongs to one of the adventure's games.</summary>
public abstract class UI_Adventure : UI_Base
{
    /// <summary>A game begins.</summary>
    public abstract void Init();

    public abstract void OnGameState(MiniGameState state);

    public virtual void Hide() { }
}
