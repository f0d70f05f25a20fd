namespace Engine;

[Flags]
enum Gesture
{
    None, Press = 1, Click = 2, Drag = 4, Hover = 8,

    /// <summary>What concerns everything that is tapped.</summary>
    Tap = Press | Click | Hover,
}

/// <summary>A component that does something with touches on its object, or on anything below that has no handler of its own.</summary>
interface ITouchHandler
{
    Gesture Handles { get; }

    void Press(PointerTouch touch) { }
    void Release(PointerTouch touch) { }
    void Click(PointerTouch touch) { }
    void BeginDrag(PointerTouch touch) { }
    void Drag(PointerTouch touch) { }
    void EndDrag(PointerTouch touch) { }

    /// <summary>The pointer of a mouse comes or goes.</summary>
    void Hover(bool isOver) { }

    /// <summary>It is, or no longer is, what the player touched last.</summary>
    void Select(bool isSelected) { }
}
