namespace Game;

/// <summary>
/// A screen, or a part of one. Its enums name the controls of its template, and each control is reached by its enum member.
/// </summary>
public abstract class UI_Base : Component
{
    /// <summary>What the members of an enum stand for, by the enum's name.</summary>
    public static readonly IReadOnlyDictionary<string, Type> Kinds = new Dictionary<string, Type>
    {
        ["Buttons"] = typeof(Button), ["Images"] = typeof(Image), ["BuffImages"] = typeof(Image), ["Images_Skin"] = typeof(Image),
        ["Texts"] = typeof(Label), ["Animators"] = typeof(Animator), ["Sliders"] = typeof(Slider), ["Scrolls"] = typeof(DropDown),
        ["GameObjects"] = typeof(SceneObject), ["Transforms"] = typeof(SceneObject), ["RectTransforms"] = typeof(SceneObject),
        ["Objects"] = typeof(SceneObject), ["Panels"] = typeof(SceneObject), ["Pages"] = typeof(SceneObject),
        ["Boosts"] = typeof(SceneObject),
    };

    readonly Dictionary<(Type Kind, Enum Name), object?> _objects = [];

    /// <summary>Finds the controls for the enums of the class and of those that it derives from.</summary>
    protected override void OnCreate()
    {
        var parts = Object.GetAllInChildren<Component>(inactive: true).ToLookup(part => part.Name);
        for (var type = GetType(); type != typeof(UI_Base); type = type.BaseType!)
            foreach (var names in type.GetNestedTypes())
                if (names.IsEnum && Kinds.TryGetValue(names.Name, out var kind)) Bind(kind, names, parts);
    }

    void Bind(Type kind, Type names, ILookup<string, Component> parts)
    {
        foreach (Enum member in Enum.GetValues(names))
        {
            var name = member.ToString();
            object? found = kind == typeof(SceneObject) ? Object.FindChild(name) : parts[name].FirstOrDefault(kind.IsInstanceOfType);
            if (found == null) Log.Error($"Failed to bind({name})");
            _objects.TryAdd((kind, member), found);
        }
    }

    /// <summary>Nothing when the template lacks it, or nobody bound its enum.</summary>
    protected T? Get<T>(Enum idx) where T : class => _objects.GetValueOrDefault((typeof(T), idx)) as T;

    public SceneObject GetObject(Enum idx) => Get<SceneObject>(idx)!;

    public SceneObject GetTransform(Enum idx) => GetObject(idx);

    public Label GetTextMesh(Enum idx) => Get<Label>(idx)!;

    public Label GetText(Enum idx) => GetTextMesh(idx);

    public Button GetButton(Enum idx) => Get<Button>(idx)!;

    public Image GetImage(Enum idx) => Get<Image>(idx)!;

    public static void BindEvent(SceneObject go, Action<PointerTouch> action, Define.UIEvent type = Define.UIEvent.Click)
    {
        var handler = go.GetOrAdd<UI_EventHandler>();
        if (type == Define.UIEvent.Click)
        {
            handler.OnClickHandler -= action;
            handler.OnClickHandler += action;
        }
        else if (type == Define.UIEvent.Drag)
        {
            handler.OnDragHandler -= action;
            handler.OnDragHandler += action;
        }
    }

    public static void BindEvent(SceneObject go, Action action)
    {
        var handler = go.GetOrAdd<UI_EventHandler>();
        handler.OnClickAction -= action;
        handler.OnClickAction += action;
    }
}
