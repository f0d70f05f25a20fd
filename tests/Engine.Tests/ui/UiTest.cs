namespace Engine.Tests;

/// <summary>An empty screen to put things on.</summary>
public abstract class UiTest : LoopTest
{
    protected SceneObject Screen { get; }

    protected UiTest() => Screen = NewCanvas("Screen");

    protected static SceneObject NewCanvas(string name, int order = 0)
    {
        var canvas = new SceneObject(name);
        canvas.Add<Canvas>().Order = order;
        return canvas;
    }

    /// <summary>A rectangle by its lower left corner, as it stands in the parent's.</summary>
    protected SceneObject Box(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var box = new SceneObject(name, parent ?? Screen);
        var rect = box.Add<Rect>();
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.Zero;
        rect.AnchoredPosition = new Vector2(x, y);
        rect.Size = new Vector2(width, height);
        return box;
    }

    /// <summary>A rectangle without a size of its own, as a layout likes it.</summary>
    protected static SceneObject Open(string name, SceneObject parent)
    {
        var rect = new SceneObject(name, parent).Add<Rect>();
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        return rect.Object;
    }

    protected SceneObject Button(string name, float x, float y, float width, float height, Action clicked, SceneObject? parent = null)
    {
        var box = Box(name, x, y, width, height, parent);
        box.Add<Image>();
        box.Add<Button>().Clicked += clicked;
        return box;
    }

    /// <summary>Its rectangle on the screen, as text: "x y width height".</summary>
    protected static string On(SceneObject thing)
    {
        var corner = thing.ToWorld(new Vector3(thing.Rect!.Min, 0));
        return $"{corner.X:0.#} {corner.Y:0.#} {thing.Rect.Width:0.#} {thing.Rect.Height:0.#}";
    }
}
