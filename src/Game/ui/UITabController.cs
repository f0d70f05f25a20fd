namespace Game;

/// <summary>Tabs known by the names of their objects. The open one stands in front, the others in the shade behind it.</summary>
public class UITabController : Component
{
    readonly Dictionary<Image, Color> _imageColors = [];
    SceneObject _frontTransform = null!;

    public Button[] Tabs { get; set; } = [];

    /// <summary>Where the tabs stand that are not open.</summary>
    public SceneObject BackTransform { get; set; } = null!;

    public Color NoneColor { get; set; } = new(0.5f, 0.5f, 0.5f);

    protected override void OnCreate()
    {
        _frontTransform = Object;
        foreach (var image in Tabs.SelectMany(ImagesOf)) OwnColor(image);
    }

    /// <summary>The colour that it had when it was first seen.</summary>
    Color OwnColor(Image image) => _imageColors.TryGetValue(image, out var color) ? color : _imageColors[image] = image.Color;

    /// <summary>All but the red dot, which calls from the shade too.</summary>
    static List<Image> ImagesOf(Button tab) => tab.Object.GetAllInChildren<Image>(inactive: true).FindAll(image => image.Sprite?.Name != "red-dot");

    /// <summary>While the block holds, a press does nothing.</summary>
    public void SetAction(string name, Action action, Func<bool>? block = null) => GetButton(name).AddButtonEvent(() =>
    {
        if (block?.Invoke() == true) return;
        action();
        Refresh(name);
    });

    /// <summary>Presses the tab for the player.</summary>
    public void Action(string name) => GetButton(name).Click();

    public Button GetButton(string name) =>
        Tabs.FirstOrDefault(tab => tab.Name == name) ?? throw new ArgumentException($"{Object} has no tab {name}");

    public void DefaultTab()
    {
        Tabs[0].Click();
        foreach (var tab in Tabs) tab.Object.LocalScale = Vector3.One;
    }

    /// <summary>Only shows which tab is open.</summary>
    public void Refresh(string name)
    {
        HoldPlaces();
        var open = GetButton(name);
        foreach (var tab in Tabs)
            if (tab != open) Show(tab, BackTransform, NoneColor);
        Show(open, _frontTransform, Color.White);
    }

    /// <summary>The tabs keep the places that their row has given them, whoever their parent is from now on.</summary>
    void HoldPlaces()
    {
        if (Get<LayoutGroup>() is not { Enabled: true } row) return;
        Object.Rect!.Rebuild();
        row.Enabled = false;
    }

    void Show(Button tab, SceneObject parent, Color shade)
    {
        foreach (var image in ImagesOf(tab)) image.Color = shade * OwnColor(image);
        tab.Object.LocalScale = Vector3.One;
        // Both places are alike. In the world a popup that is just opening has no size, and so no places.
        tab.Object.SetParent(parent, keepWorld: false);
        tab.Object.SetAsLastSibling();
    }
}
