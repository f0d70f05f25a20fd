namespace Game;

/// <summary>
/// A dialog on the stack. With a "TouchGuard" in its template, the panel grows on opening and shrinks on leaving, and fingers wait
/// until it is at rest. A button called "BGExitBtn" leaves.
/// </summary>
public abstract class UI_Popup : UI_Base
{
    const float Duration = 0.2f, Notice = 0.6f;

    bool _isSetting;
    Tween? _transition;
    SceneObject? _touchGuard;
    int _movements, _guardReasons;
    Button? _exitBtn;

    public enum PopupType { Default = 0, Tribe = 1 }

    public PopupType Type { get; protected set; }

    /// <summary>Goods that fly to a counter start beside it, not behind it.</summary>
    public virtual bool HidesCounters => false;

    /// <summary>What grows and shrinks.</summary>
    protected virtual SceneObject Panel => Object.Child(0)!;

    /// <summary>What fades meanwhile, if anything.</summary>
    protected virtual Group? Backdrop => null;

    /// <summary>Called each time it is shown.</summary>
    public virtual void Init()
    {
        // One that is used again may have been taken away while it was leaving.
        _transition?.Kill();
        _guardReasons = 0;
        if (_isSetting) UI.SetSortingOrder(Object);
        else
        {
            UI.SetCanvas(Object, sort: true);
            FirstSetting();
        }
        // What a dialog covers hears no key any more. A toast or a lesson is no dialog.
        if (_touchGuard != null && this is not TextNoti_Popup) TextInput.LeaveAny();
        Open();
        Object.GetAllInChildren<TextInput>().Find(field => field.IsAwaited)?.Edit();
    }

    /// <summary>How it comes up: with a guard, its panel grows.</summary>
    protected virtual void Open()
    {
        if (_touchGuard != null) OpenPop(Panel, Backdrop);
    }

    /// <summary>
    /// Keeps fingers off while something is under way, whatever else wants that too. Each beginning needs its end.
    /// </summary>
    protected void KeepGuard(bool isBusy)
    {
        _guardReasons = Math.Max(0, _guardReasons + (isBusy ? 1 : -1));
        ShowGuard();
    }

    /// <summary>Nobody has called it, and a hand that was busy elsewhere has to notice it first.</summary>
    public void Surprise()
    {
        KeepGuard(true);
        TaskUtil.TaskDelay(this, Notice, () => KeepGuard(false), realtime: true);
    }

    void ShowGuard()
    {
        if (_touchGuard == null) return;
        _touchGuard.Active = IsMoving || _guardReasons > 0;
        _touchGuard.Get<Settling>()!.Enabled = IsMoving;
    }

    /// <summary>It grows or shrinks, or a question within it does.</summary>
    public bool IsMoving => _movements > 0;

    /// <summary>Takes no touches.</summary>
    public bool IsGuarded => _touchGuard is { Active: true };

    /// <summary>Called once, before it is first shown, when everything in it is ready: wires the buttons.</summary>
    public virtual void FirstSetting()
    {
        _isSetting = true;
        _touchGuard = FindChild("TouchGuard");
        _touchGuard?.GetOrAdd<Settling>().Enabled = false;
        _exitBtn = FindChild<Button>("BGExitBtn");
        _exitBtn?.AddButtonEvent(Exit);
        _exitBtn?.IsWayOut = true;
    }

    /// <summary>The player leaves.</summary>
    public virtual void Exit() => Exit(null);

    /// <summary>Does what a tap beside the panel would do, or else leaves.</summary>
    public virtual void OnEscape()
    {
        if (IsGuarded) return;
        if ((Get<TapRelay>()?.To ?? _exitBtn) is { } way) Press(way);
        else Exit();
    }

    /// <summary>Only a question has an answer that is plain enough.</summary>
    public virtual void OnEnter() { }

    protected static void Press(Button button)
    {
        if (button is { Interactable: true, Object.IsActive: true }) button.Click();
    }

    /// <summary>The action comes when the popup has gone.</summary>
    protected void Exit(Action? action)
    {
        if (_touchGuard != null)
        {
            ClosePop(Panel, Backdrop, action);
            return;
        }
        ClosePopupUI();
        action?.Invoke();
    }

    /// <summary>Called just before it leaves the stack. What it has heard on the bus ends by itself.</summary>
    public virtual void Reset() { }

    public virtual void ClosePopupUI() => Managers.Game?.UI.ClosePopupUI(this);

    /// <summary>Stands where it wants, and not in the order of opening.</summary>
    public bool HasOwnOrder { get; private set; }

    public void SetCanvasOrder(int order)
    {
        HasOwnOrder = true;
        var canvas = Object.GetOrAdd<Canvas>();
        canvas.OverridesSorting = true;
        canvas.Order = order;
    }

    public void OpenPop(SceneObject tr, Action? action = null, bool isForced = false) => OpenPop(tr, null, action, isForced);

    public void OpenPop(SceneObject tr, Group? canvasGroup, Action? action = null, bool isForced = false)
    {
        if (_transition is { IsPlaying: true } && !isForced) return;
        if (canvasGroup != null)
        {
            canvasGroup.Alpha = 0;
            canvasGroup.FadeTo(1, Duration).Real();
        }
        _transition = Grow(tr, action);
    }

    /// <summary>Shrinks the panel and takes the popup off the stack; the action comes after that.</summary>
    public void ClosePop(SceneObject tr, Action? action = null, bool isForced = false) => ClosePop(tr, null, action, isForced);

    public void ClosePop(SceneObject tr, Group? canvasGroup, Action? action = null, bool isForced = false)
    {
        if (_transition is { IsPlaying: true } && !isForced) return;
        canvasGroup?.FadeTo(0, Duration).Real();
        _transition = Shrink(tr, () =>
        {
            ClosePopupUI();
            action?.Invoke();
        });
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

    Tween Grow(SceneObject panel, Action? done)
    {
        panel.LocalScale = Vector3.Zero;
        return Move(panel, 1, Ease.OutBack, done);
    }

    Tween Shrink(SceneObject panel, Action done) => Move(panel, 0, Ease.InBack, done);

    Tween Move(SceneObject panel, float size, Ease ease, Action? done)
    {
        _movements++;
        ShowGuard();
        return panel.ScaleTo(size, Duration).Ease(ease).Real().OnKill(Rest).OnComplete(() =>
        {
            Rest();
            done?.Invoke();
        });
    }

    void Rest()
    {
        _movements--;
        if (IsAlive) ShowGuard();
    }
}
