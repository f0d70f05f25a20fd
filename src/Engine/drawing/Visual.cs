namespace Engine;

/// <summary>A component that can be seen, in the world or on a canvas.</summary>
public abstract class Visual : Component
{
    Tween? _shading;

    /// <summary>Lower ones lie behind, whatever their order. On a canvas the hierarchy decides instead.</summary>
    public int SortingLayer { get; set => Replace(ref field, value); }

    public int Order { get; set => Replace(ref field, value); }

    /// <summary>Multiplied with all its colours. Controls show their state with it, so the colour itself stays the game's.</summary>
    public Color Shade { get; set; } = Color.White;

    /// <summary>Changes the shade on real time, since a paused game still has buttons.</summary>
    public void ShadeTo(Color shade, double seconds)
    {
        _shading?.Kill();
        _shading = null;
        if (Shade == shade) return;
        if (seconds <= 0)
        {
            Shade = shade;
            return;
        }
        var from = Shade;
        _shading = Tweens.Value(this, seconds, t => Shade = Color.Lerp(from, shade, t)).Real();
    }

    /// <summary>Adds its quads, in the coordinates of its own object.</summary>
    protected internal abstract void Draw(QuadList quads);

    /// <summary>For values that decide where or in which order it is drawn.</summary>
    private protected void Replace<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Object?.Board?.Refresh();
    }
}

/// <summary>A component that changes how everything below its object is drawn.</summary>
public interface IScope
{
    void Apply(ref Scope scope);
}

/// <summary>What an object's ancestors impose on its quads.</summary>
public struct Scope
{
    public float Alpha = 1, Saturation = 1;

    /// <summary>In screen pixels. What lies outside is cut off.</summary>
    public Box Clip = Box.Everywhere;

    internal Stencil? Mask;

    /// <summary>Moves what is drawn on a canvas to another place on the screen; touches still meet the old one.</summary>
    internal Matrix4x4? Shift;

    /// <summary>Leads from the coordinates of the object that applies itself to screen pixels times depth.</summary>
    internal Matrix4x4 ToScreen;

    public Scope() { }

    /// <summary>Cuts off what reaches out of a rectangle of a canvas.</summary>
    internal void ClipTo(Rect area)
    {
        var (a, b) = (area.Object.ToWorld(new Vector3(area.Min, 0)), area.Object.ToWorld(new Vector3(area.Max, 0)));
        Clip = Clip.And(new Box(a.X, a.Y, b.X, b.Y));
    }
}

/// <summary>Names of the 32 layers that cameras see and rays meet.</summary>
public static class Layers
{
    public const int All = -1;

    static readonly List<string> Names = ["Default", "UI"];

    public static void Declare(params string[] names)
    {
        if (names.Length > 32) throw new ArgumentException($"{names.Length} layers, 32 at most");
        Names.Clear();
        Names.AddRange(names);
    }

    /// <summary>The layer's number; null and a warning when nobody declared it.</summary>
    public static int? Get(string name) => Find(Names, name, "layer");

    /// <summary>The bits of these layers, as cameras and picking want them.</summary>
    public static int Bits(params string[] names) => names.Aggregate(0, (bits, name) => Get(name) is { } n ? bits | 1 << n : bits);

    /// <summary>Puts the object and all below it on a layer. An unknown name changes nothing.</summary>
    public static void SetLayer(this SceneObject obj, string name)
    {
        if (Get(name) is { } layer) obj.SetLayer(layer);
    }

    public static void SetLayer(this SceneObject obj, int layer)
    {
        obj.Layer = layer;
        foreach (var child in obj.Children) child.SetLayer(layer);
    }

    internal static int? Find(List<string> names, string name, string kind)
    {
        var index = names.IndexOf(name);
        if (index >= 0) return index;
        Log.Warning($"There is no {kind} '{name}'");
        return null;
    }
}
