namespace Engine;

/// <summary>
/// Shows what lies below its object only within the shape of a sprite, or else within its rectangle. Of nested sprites the
/// innermost counts.
/// </summary>
public sealed class Mask : Component, IScope
{
    public Sprite? Sprite { get; set; }

    public void Apply(ref Scope scope)
    {
        if (Sprite == null)
        {
            if (Object.Rect is { } area) scope.ClipTo(area);
            return;
        }
        var place = Object.Rect is { } rect ? new Box(rect.Min, rect.Max) : Sprite.Bounds;
        scope.Mask = Stencil.Create(Sprite, place, scope.ToScreen);
    }
}

/// <summary>The shape of a texture, placed somewhere on the screen.</summary>
sealed class Stencil
{
    internal required Texture Texture { get; init; }

    /// <summary>Screen pixels for each pixel of the texture.</summary>
    internal required float Scale { get; init; }

    /// <summary>Leads from (x, y, 1) on the screen to (u, v, 1) times a factor; v runs downwards.</summary>
    internal required Matrix4x4 FromScreen { get; init; }

    internal static Stencil? Create(Texture texture, Box place, in Matrix4x4 toScreen)
    {
        var (o, x, y) = (At(place.Min.X, place.Max.Y, toScreen), At(place.Max.X, place.Max.Y, toScreen), At(place.Min.X, place.Min.Y, toScreen));
        var (across, down) = (x - o, y - o);
        var map = new Matrix4x4(across.X, across.Y, across.Z, 0, down.X, down.Y, down.Z, 0, o.X, o.Y, o.Z, 0, 0, 0, 0, 1);
        if (!Matrix4x4.Invert(map, out var inverse)) return null;
        var scale = new Vector2(x.X / x.Z - o.X / o.Z, x.Y / x.Z - o.Y / o.Z).Length() / texture.Size.X;
        return new Stencil { Texture = texture, Scale = scale, FromScreen = inverse };
    }

    static Vector3 At(float x, float y, in Matrix4x4 m)
    {
        var p = Vector4.Transform(new Vector3(x, y, 0), m);
        return new(p.X, p.Y, p.W);
    }
}
