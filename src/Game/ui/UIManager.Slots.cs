namespace Game;

/// <summary>Popups that others bring up to date while they are open. Each area names its own as members of this class.</summary>
public partial class UIManager
{
    readonly Dictionary<Type, UI_Popup> _slots = [];

    public T? Slot<T>() where T : UI_Popup => _slots.TryGetValue(typeof(T), out var popup) && popup.IsAlive ? (T)popup : null;

    public SelectQ_Popup? SelectQ => Slot<SelectQ_Popup>();

    void Remember(UI_Popup popup)
    {
        if (!_slots.TryGetValue(popup.GetType(), out var held) || !held.IsAlive) _slots[popup.GetType()] = popup;
    }

    /// <summary>A popup that closes frees its place at once: the same one may open again in this very call.</summary>
    void Forget(UI_Popup popup)
    {
        if (_slots.GetValueOrDefault(popup.GetType()) == popup) _slots.Remove(popup.GetType());
    }
}
