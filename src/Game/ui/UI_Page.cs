namespace Game;

/// <summary>What a tab of a popup shows.</summary>
public abstract class UI_Page : UI_Base
{
    bool _isSetting;

    public virtual void Init()
    {
        if (!_isSetting) FirstSetting();
    }

    /// <summary>Called once, before it is first shown.</summary>
    public virtual void FirstSetting() => _isSetting = true;

    public abstract void Close();
}
