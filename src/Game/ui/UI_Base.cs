namespace Game;

/// <summary>
/// A screen, or a part of one. Its enums name the controls of its template, and each control is reached by its enum member.
/// </summary>
public abstract class UI_Base : Component
{
    readonly Dictionary<Type, List<object?>> _objects = [];

    public abstract void Init();

    /// <summary>Finds one control for each member. Enums bound to one type continue each other's numbers.</summary>
    protected void Bind<T>(Type type) where T : class
    {
        if (!_objects.TryGetValue(typeof(T), out var controls)) _objects[typeof(T)] = controls = [];
        foreach (var name in Enum.GetValuesAsUnderlyingType(type).Cast<int>().Order().Select(value => Enum.GetName(type, value)!))
        {
            object? found = typeof(T) == typeof(SceneObject) ? Object.FindChild(name) : Util.FindChild<T>(Object, name, true);
            if (found == null) Log.Error($"Failed to bind({name})");
            controls.Add(found);
        }
    }

    /// <summary>Nothing when the template lacks it, or nobody bound the type.</summary>
    protected T? Get<T>(Enum idx) where T : class =>
        _objects.TryGetValue(typeof(T), out var controls) && Convert.ToInt32(idx) is var i && i >= 0 && i < controls.Count ? controls[i] as T : null;

    public SceneObject GetObject(Enum idx) => Get<SceneObject>(idx)!;

    public SceneObject GetTransform(Enum idx) => Get<SceneObject>(idx)!;

    public Label GetText(Enum idx) => Get<Label>(idx)!;

    public Label GetTextMesh(Enum idx) => Get<Label>(idx)!;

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
