namespace Game;

/// <summary>
/// A list that opens in front of everything else in its popup. A tap beside it closes it, by way of the widget's own
/// button, whose image reaches over the whole screen.
/// </summary>
public sealed class Menu
{
    readonly Button _backdrop;
    readonly SceneObject _list;

    public Menu(Button backdrop, SceneObject list)
    {
        (_backdrop, _list) = (backdrop, list);
        backdrop.AddButtonEvent(() => Show(false));
        backdrop.IsWayOut = true;
        Show(false);
    }

    /// <summary>For the button that opens it, and closes it as well.</summary>
    public void Toggle() => Show(!_list.Active);

    public void Show(bool isOpen)
    {
        _list.Active = isOpen;
        _backdrop.Interactable = isOpen;
        _backdrop.Get<Image>()!.Enabled = isOpen;
        Lift(_backdrop.Object, isOpen);
        if (isOpen) Unfolded.Add(_backdrop.Object, _list, () => Show(false));
    }

    /// <summary>In front of its popup and below the next one. Of equal orders the younger canvas lies above.</summary>
    public static void Lift(SceneObject part, bool isInFront)
    {
        if (isInFront && part.Parent?.GetInParent<Canvas>() is { } around)
        {
            while (around is { OverridesSorting: false } && around.Object.Parent?.GetInParent<Canvas>() is { } outer) around = outer;
            var canvas = part.GetOrAdd<Canvas>();
            (canvas.OverridesSorting, canvas.Order) = (true, around.Order);
        }
        else if (part.Get<Canvas>() is { } canvas) canvas.OverridesSorting = false;
    }
}
