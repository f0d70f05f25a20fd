namespace Game;

/// <summary>Where animals can stand on a map. Its scenery says what is closed to them, in circles on the flat map: middle and radius.</summary>
public class FieldLand : Component
{
    /// <summary>Lakes, craters and whatever else nobody walks across.</summary>
    public Vector3[] Waters { get; set; } = [];

    /// <summary>Woods with the ground that they hide, dens, and the sight of the map.</summary>
    public Vector3[] Closed { get; set; } = [];

    /// <summary>Somebody who needs so much room to all sides can stand there.</summary>
    public bool IsOpen(Vector3 place, float room)
    {
        var at = FieldGround.Flat(place);
        return !Array.Exists(Waters, water => Touches(water, at, room)) && !Array.Exists(Closed, wood => Touches(wood, at, room / 2));
    }

    /// <summary>The straight way there keeps off the water.</summary>
    public bool IsDry(Vector3 from, Vector3 to)
    {
        var (start, way) = (FieldGround.Flat(from), FieldGround.Flat(to) - FieldGround.Flat(from));
        return !Array.Exists(Waters, water =>
        {
            var nearest = Vector2.Dot(new Vector2(water.X, water.Y) - start, way) / Math.Max(way.LengthSquared(), 1);
            return Touches(water, start + way * Math.Clamp(nearest, 0, 1), 0);
        });
    }

    static bool Touches(Vector3 circle, Vector2 at, float room) => Vector2.Distance(new(circle.X, circle.Y), at) < circle.Z + room;
}
