namespace Game;

/// <summary>Where animals can stand on a map. Its scenery says what is closed to them, in circles on the flat map: middle and radius.</summary>
public class FieldLand : Component
{
    const int Widest = 30;

    /// <summary>Lakes, craters and whatever else nobody walks across.</summary>
    public Vector3[] Waters { get; set; } = [];

    /// <summary>Woods with the ground that they hide, dens, and the sight of the map.</summary>
    public Vector3[] Closed { get; set; } = [];

    /// <summary>Somebody who needs so much room to all sides can stand there, and a group from home gets there with dry feet.</summary>
    public bool IsOpen(Vector3 place, float room)
    {
        var at = FieldGround.Flat(place);
        return !Array.Exists(Waters, water => Touches(water, at, room)) && !Array.Exists(Closed, wood => Touches(wood, at, room / 2)) && IsDry(at);
    }

    /// <summary>The place itself, or where whoever stands on closed ground gets out of it. No wood or den is wider.</summary>
    public Vector3 NearestOpen(Vector3 place, float room)
    {
        if (IsOpen(place, room)) return place;
        for (var away = 1; away <= Widest; away++)
            for (var turn = 0; turn < 360; turn += 30)
            {
                var (y, x) = MathF.SinCos(turn * MathF.PI / 180);
                var found = place + FieldGround.Project(x * away, y * away);
                if (IsOpen(found, room)) return found;
            }
        return place;
    }

    /// <summary>Groups walk straight on, from the middle of the map.</summary>
    bool IsDry(Vector2 goal) =>
        !Array.Exists(Waters, water =>
            Touches(water, goal * Math.Clamp(Vector2.Dot(new(water.X, water.Y), goal) / Math.Max(goal.LengthSquared(), 1), 0, 1), 0));

    static bool Touches(Vector3 circle, Vector2 at, float room) => Vector2.Distance(new(circle.X, circle.Y), at) < circle.Z + room;
}
