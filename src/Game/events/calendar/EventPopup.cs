namespace Game;

/// <summary>The screen of an event with a tab for each of its pages. Only the open page exists; it is made anew each time.</summary>
public abstract class EventPopup : EventScreen
{
    SceneObject _pageBody = null!;
    UI_Page? _currentPanel;

    protected UITabController Tabs { get; private set; } = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _pageBody = Part("PageBody");
        Tabs = Object.GetInChildren<UITabController>(inactive: true)!;
        InitTab();
    }

    /// <summary>Says what each tab shows.</summary>
    protected abstract void InitTab();

    protected override void OnLoaded() => Tabs.DefaultTab();

    public T ShowPanel<T>() where T : UI_Page
    {
        ClosePanel();
        var page = Pictures.Instantiate(typeof(T).Name, _pageBody)!.Get<T>()!;
        _currentPanel = page;
        page.Init();
        return page;
    }

    /// <summary>The open page, if it is of this kind.</summary>
    public T? GetPanel<T>() where T : UI_Page => _currentPanel as T;

    void ClosePanel()
    {
        if (_currentPanel == null) return;
        _currentPanel.Close();
        Pictures.Destroy(_currentPanel.Object);
        _currentPanel = null;
    }

    public override void Reset()
    {
        ClosePanel();
        base.Reset();
    }
}
