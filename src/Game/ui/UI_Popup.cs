namespace Game;

/// <summary>
/// A dialog on the stack. Its template has an animated panel as first child and a full-screen guard
/// that keeps fingers off while the panel moves.
/// </summary>
public abstract class UI_Popup : UI_Base
{
    const float Duration = 0.2f;

    bool _isSetting, _isTransition;

    public enum PopupType { Default = 0, Tribe = 1 }

    public PopupType Type { get; protected set; }

    /// <summary>Called each time it is shown.</summary>
    public override void Init()
    {
        var ui = Managers.Game!.UI;
        if (_isSetting) ui.SetSortingOrder(Object);
        else
        {
            ui.SetCanvas(Object, sort: true);
            FirstSetting();
        }
    }

    /// <summary>Called once: binds the controls and wires the buttons.</summary>
    public virtual void FirstSetting() => _isSetting = true;

    /// <summary>Called just before it leaves the stack.</summary>
    public virtual void Reset() { }

    public virtual void ClosePopupUI() => Managers.Game?.UI.ClosePopupUI(this);

    public void SetCanvasOrder(int order)
    {
        var canvas = Object.GetOrAdd<Canvas>();
        canvas.OverridesSorting = true;
        canvas.Order = order;
    }

    public void OpenPop(SceneObject tr, Action? action = null, bool isForced = false) => OpenPop(tr, null, action, isForced);

    public void OpenPop(SceneObject tr, Group? canvasGroup, Action? action = null, bool isForced = false)
    {
        if (_isTransition && !isForced) return;
        _isTransition = true;
        if (canvasGroup != null)
        {
            canvasGroup.Alpha = 0;
            canvasGroup.FadeTo(1, Duration).Real();
        }
        Grow(tr, () =>
        {
            _isTransition = false;
            action?.Invoke();
        });
    }

    /// <summary>Shrinks the panel and takes the popup off the stack; the action comes after that.</summary>
    public void ClosePop(SceneObject tr, Action? action = null, bool isForced = false) => ClosePop(tr, null, action, isForced);

    public void ClosePop(SceneObject tr, Group? canvasGroup, Action? action = null, bool isForced = false)
    {
        if (_isTransition && !isForced) return;
        _isTransition = true;
        canvasGroup?.FadeTo(0, Duration).Real();
        Shrink(tr, () =>
        {
            _isTransition = false;
            ClosePopupUI();
            action?.Invoke();
        });
    }

    /// <summary>Opens the first child with a guard over the screen until it stands still.</summary>
    protected void OpenGuarded(Image guard, Action? action = null)
    {
        guard.Object.Active = true;
        OpenPop(Object.Child(0)!, () =>
        {
            guard.Object.Active = false;
            action?.Invoke();
        });
    }

    protected void CloseGuarded(Image guard, Action? action = null)
    {
        guard.Object.Active = true;
        ClosePop(Object.Child(0)!, action);
    }

    public void OpenInnerPopup(SceneObject tr, Action? action = null)
    {
        tr.Active = true;
        Grow(tr.Child(0)!, action);
    }

    public void CloseInnerPopup(SceneObject tr, Action? action = null) => Shrink(tr.Child(0)!, () =>
    {
        tr.Active = false;
        action?.Invoke();
    });

    static void Grow(SceneObject panel, Action? done)
    {
        panel.LocalScale = Vector3.Zero;
        panel.ScaleTo(1, Duration).Ease(Ease.OutBack).Real().OnComplete(() => done?.Invoke());
    }

    static void Shrink(SceneObject panel, Action done) => panel.ScaleTo(0, Duration).Ease(Ease.InBack).Real().OnComplete(done);
}
