namespace Game;

/// <summary>A red dot that shows while its condition holds.</summary>
public class UIRedDotHandler : Component
{
    Func<bool>? _isShow;
    Enum[] _observerType = [];

    public SceneObject? RedDot { get; set; }

    /// <summary>Any of the events can change what the condition says.</summary>
    public void Init(Func<bool> showFunc, params Enum[] observerType)
    {
        RemoveHandler();
        (_isShow, _observerType) = (showFunc, observerType);
        Refresh();
        foreach (var type in observerType) this.SetListener(type, Refresh);
    }

    public void RemoveHandler()
    {
        if (_isShow == null) return;
        _isShow = null;
        RedDot?.Active = false;
        foreach (var type in _observerType) this.RemoveListener(type);
    }

    public bool IsShow() => _isShow?.Invoke() ?? false;

    /// <summary>What happened while it was hidden has not been heard.</summary>
    protected override void OnEnable()
    {
        if (_isShow != null) Refresh();
    }

    public void Refresh() => RedDot?.Active = IsShow();
}
