namespace Game;

/// <summary>Everything on screen that is not the world: the stack of popups, the HUDs and the overlays.</summary>
public partial class UIManager : Component
{
    const int FirstPopupOrder = 10;

    readonly List<UI_Popup> _popupList = [];
    readonly List<UI_Scene> _scenes = [];
    int _order = FirstPopupOrder;
    UI_Scene? _currentScene;
    SceneObject? _root;

    /// <summary>Called by screens that end a longer visit.</summary>
    public Action? OnPopupClosed { get; set; }

    public SceneObject Root
    {
        get
        {
            if (_root is { IsAlive: true }) return _root;
            _root = new SceneObject("@UI_Root");
            _root.Add<Rect>();
            _root.Add<Canvas>();
            return _root;
        }
    }

    // --- Popups

    /// <summary>Shows the template of that name, or of the class.</summary>
    public T ShowPopupUI<T>(string name = "") where T : UI_Popup
    {
        var popup = Make<T>(name);
        _popupList.Add(popup);
        Remember(popup);
        // Strokes that were on their way did not mean it.
        _escapes = 0;
        popup.Init();
        return popup;
    }

    /// <summary>Closes the top popup. A toast that happens to lie above it is not meant, unless there is nothing else.</summary>
    public void ClosePopupUI()
    {
        if (_popupList.Count == 0) return;
        ClosePopupUI(_popupList.FindLast(popup => popup is not TextNoti_Popup) ?? _popupList[^1]);
    }

    /// <summary>Closes this popup, wherever it stands.</summary>
    public void ClosePopupUI(UI_Popup popup)
    {
        if (!_popupList.Contains(popup)) return;
        popup.Reset();
        _popupList.Remove(popup);
        Forget(popup);
        Pictures.Destroy(popup.Object);
        _order--;
    }

    /// <summary>Closes all that was opened from this popup.</summary>
    public void CloseAbove(UI_Popup popup)
    {
        if (_popupList.Contains(popup)) ClosePopupsExcept(_popupList.IndexOf(popup) + 1);
    }

    /// <summary>The dialog from which this one was opened.</summary>
    public UI_Popup? PopupBelow(UI_Popup? popup) => _popupList.TakeWhile(other => other != popup).LastOrDefault(other => other is not TextNoti_Popup);

    public void RemovePopup<T>(string name = "") where T : UI_Popup
    {
        var wanted = name == "" ? typeof(T).Name : name;
        if (_popupList.Find(popup => popup.Name == wanted) is { } found) ClosePopupUI(found);
    }

    public void ClosePopupsExcept(int count)
    {
        while (_popupList.Count > count) ClosePopupUI(_popupList[^1]);
    }

    public void CloseAllPopupUI()
    {
        OnPopupClosed = null;
        // Clouds go by themselves. Without them the part of the game that they hide would never open.
        foreach (var popup in _popupList.FindAll(popup => popup is not Cloud_Popup).AsEnumerable().Reverse()) ClosePopupUI(popup);
    }

    public bool IsShowPopup() => _popupList.Count > 0;

    /// <summary>A dialog is open. Passing words are in nobody's way.</summary>
    public bool IsCovered => _popupList.Exists(popup => !IsPassing(popup));

    static bool IsPassing(UI_Popup popup) => popup is TextNoti_Popup { IsPassing: true };

    public int GetPopupCount() => _popupList.Count;

    public bool IsShowPopup<T>() where T : UI_Popup => _popupList.Exists(popup => popup is T);

    public bool IsShowPopup(Predicate<UI_Popup> which) => _popupList.Exists(which);

    public bool CheckIsPopupActive<T>() where T : UI_Popup => IsShowPopup<T>();

    /// <summary>The one on top, if it is of this kind. Toasts don't count, unless one looks for them.</summary>
    public T? GetCurrentPopup<T>() where T : class =>
        _popupList.LastOrDefault(popup => popup is not TextNoti_Popup || typeof(T) == typeof(TextNoti_Popup))?.Get<T>();

    public SceneObject? GetPopupObject<T>() where T : class => _popupList.Find(popup => popup.Get<T>() != null)?.Object;

    public T? MakeSubItem<T>(SceneObject? parent = null, string name = "") where T : UI_Base, new()
    {
        var copy = Pictures.Instantiate(name == "" ? typeof(T).Name : name);
        if (copy == null) return null;
        if (parent != null) copy.SetParent(parent);
        return copy.GetOrAdd<T>();
    }

    public void OnCloseAction() => OnPopupClosed?.Invoke();

    // --- HUDs

    public T ShowSceneUI<T>() where T : UI_Scene
    {
        var scene = Existing<T>() ?? Create<T>();
        _currentScene?.Hide();
        _currentScene = scene;
        scene.Show();
        return scene;
    }

    /// <summary>Gives the HUD without showing it.</summary>
    public T GetSceneUI<T>() where T : UI_Scene
    {
        if (Existing<T>() is { } scene) return scene;
        var created = Create<T>();
        created.Hide();
        return created;
    }

    /// <summary>A control of the HUD, if it is to be seen.</summary>
    public SceneObject? FindOnHud(string name) => _currentScene?.Object.FindChild(name) is { IsActive: true } control ? control : null;

    T? Existing<T>() where T : UI_Scene => (T?)_scenes.Find(scene => scene.GetType() == typeof(T));

    T Create<T>() where T : UI_Scene
    {
        var scene = Make<T>();
        _scenes.Add(scene);
        return scene;
    }

    T Make<T>(string template = "") where T : UI_Base
    {
        if (template == "") template = typeof(T).Name;
        return Pictures.Instantiate(template, Root)?.Get<T>() ?? throw new ArgumentException($"{template} is no screen of the kind {typeof(T).Name}");
    }

    // --- Canvases

    /// <summary>Gives the object a canvas of its own: above the popups that are open, or below them all.</summary>
    public void SetCanvas(SceneObject go, bool sort)
    {
        var canvas = go.GetOrAdd<Canvas>();
        canvas.OverridesSorting = true;
        if (sort) SetSortingOrder(go);
        else canvas.Order = 0;
    }

    /// <summary>The next place, but always above the open dialogs: when others have closed beneath them, they stand higher than that.</summary>
    public void SetSortingOrder(SceneObject go)
    {
        var highest = _popupList.Where(popup => popup.Object != go && popup is { HasOwnOrder: false } and not TextNoti_Popup)
            .Max(popup => popup.Get<Canvas>()?.Order);
        go.Get<Canvas>()!.Order = Math.Max(_order++, highest + 1 ?? 0);
    }

    /// <summary>Whether a touch belongs to the screen and not to the world.</summary>
    public bool IsUITouch() => Input.PointerOverUi || IsCovered;

    public void Clear()
    {
        // Ends what is going on in the screens: the rest of this frame finds no services any more.
        _root?.Active = false;
        _root?.Destroy();
        _root = null;
        _currentScene = null;
    }
}
