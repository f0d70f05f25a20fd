namespace Game;

/// <summary>The part of the HUD that belongs to one of the adventure's games.</summary>
public abstract class UI_Adventure : UI_Base
{
    bool _isSetting;

    public override void Init()
    {
        if (!_isSetting) FirstSetting();
    }

    public virtual void FirstSetting() => _isSetting = true;

    public abstract void OnGameState(MiniGameState state);

    public virtual void Hide() { }
}
