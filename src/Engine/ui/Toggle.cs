namespace Engine;

/// <summary>A switch with two states, shown by two sprites on its image.</summary>
public sealed class Toggle : Control, ITouchHandler
{
    public event Action<bool>? Changed;

    public Sprite? OnSprite { get; set { field = value; Refresh(); } }

    public Sprite? OffSprite { get; set { field = value; Refresh(); } }

    public bool On
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Refresh();
            Tell(Changed, value, () => On);
        }
    }

    Gesture ITouchHandler.Handles => Gesture.Tap;

    void ITouchHandler.Click(PointerTouch touch)
    {
        if (IsOn) On = !On;
    }

    protected internal override void OnCreate() => Refresh();

    internal override void Refresh() => Get<Image>()?.Face = On ? OnSprite : OffSprite;
}
