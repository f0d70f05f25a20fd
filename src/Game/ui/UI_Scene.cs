namespace Game;

/// <summary>What lies over a play mode: counters, rails and the dock.</summary>
public abstract class UI_Scene : UI_Base
{
    static readonly Vector2 MarkerPlace = new(-16, -30);

    readonly List<Button> _feverInfIcons = [];

    protected override void OnCreate()
    {
        base.OnCreate();
        Init();
    }

    public virtual void Init() => UI.SetCanvas(Object, sort: false);

    public virtual void Show() => Object.Active = true;

    public virtual void Hide() => Object.Active = false;

    public virtual void OnFeverUpdate() { }

    /// <summary>The button that leads out of here. The Escape key presses it when nothing lies in front.</summary>
    protected virtual Button? WayOut => null;

    public virtual void OnEscape()
    {
        if (WayOut is { Interactable: true, Object.IsActive: true } way) way.Click();
    }

    /// <summary>Marks the button of a boost that never ends.</summary>
    protected void ShowFeverInfIcon(Button button)
    {
        if (_feverInfIcons.Contains(button)) return;
        _feverInfIcons.Add(button);
        Pictures.Instantiate("INF_Icon", button.Object)?.Rect?.AnchoredPosition = MarkerPlace;
    }

    /// <summary>Lessons and announcements press a button for the player.</summary>
    public Button GetSceneButton(Enum idx) => GetButton(idx);
}
