namespace Game;

/// <summary>A shop with a tab for each of its pages. The open page is a popup of its own above the frame, and comes and goes with it.</summary>
public abstract class ShopFrame : UI_Popup
{
    public enum Buttons { ExitBtn }

    const float Raised = 70, Large = 1.3f;

    UI_Popup? _page;
    Rect? _tab;
    Vector2 _resting;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ExitBtn).AddButtonEvent(Exit);
    }

    protected T ShowPage<T>(string name = "") where T : UI_Popup
    {
        ClosePage();
        var page = UI.ShowPopupUI<T>(name);
        _page = page;
        return page;
    }

    void ClosePage()
    {
        if (_page != null) UI.ClosePopupUI(_page);
        _page = null;
    }

    /// <summary>The open tab stands higher than the others, and the mark moves below it.</summary>
    protected void Raise(Button tab)
    {
        Place(_resting, 1);
        _tab = tab.Object.Rect!;
        _resting = _tab.AnchoredPosition;
        Place(_resting with { Y = Raised }, Large);

        var mark = Part("SelectImage");
        var height = mark.Rect!.AnchoredPosition.Y;
        mark.SetParent(tab.Object.Parent, keepWorld: false);
        mark.SiblingIndex = 0;
        mark.Rect.AnchoredPosition = new(_resting.X, height);

        void Place(Vector2 at, float size)
        {
            _tab?.AnchoredPosition = at;
            _tab?.Object.LocalScale = new(size);
        }
    }

    public override void Reset()
    {
        base.Reset();
        ClosePage();
    }
}
