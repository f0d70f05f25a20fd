namespace Game;

/// <summary>What a tab of a popup shows.</summary>
public abstract class UI_Page : UI_Base
{
    bool _isSetting;

    public override void Init()
    {
        if (!_isSetting) FirstSetting();
    }

    public virtual void FirstSetting()
    {
        _isSetting = true;
        BindControls();
    }

    public abstract void Close();
}
