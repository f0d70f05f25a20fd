namespace Game;

/// <summary>The tilted ground of the field: how places on it lie in the world, and who stands in front of whom.</summary>
public static class FieldGround
{
    /// <summary>Prey stands on a layer of its own, where roars find it.</summary>
    public const int PreyLayer = 6;

    const float Touching = 0.00001f;

    /// <summary>From the beginning of a creature's attack to its blow.</summary>
    public const float BiteSeconds = 0.24f;

    /// <summary>Makes up for the tilt, so that formations look as wide as deep.</summary>
    const float Deepened = 1.305f;

    public static int Order(float height) => Define.FieldDefaultSortingValue - (int)((height + FieldMode.Depth) * 100);

    /// <summary>From the flat map to the world.</summary>
    public static Vector3 Project(float x, float y) => Define.FieldMoveOffSet * new Vector3(x, y, y);

    /// <summary>From the world back to the flat map.</summary>
    public static Vector2 Flat(Vector3 place) => new(place.X, (place.Y - Define.FieldPosOffSet.Y) / Define.FieldMoveOffSet.Y);

    public static Vector3 Deepen(Vector2 way) => Project(way.X, way.Y) * new Vector3(Deepened, 1, 1);

    /// <summary>Nothing where both are the same place.</summary>
    public static Vector3 Direction(Vector3 from, Vector3 to) => Unit(to - from);

    /// <summary>As seen on the screen.</summary>
    public static Vector2 FlatDirection(Vector3 from, Vector3 to) => Unit((to - from) with { Z = 0 }) is var way ? new(way.X, way.Y) : default;

    static Vector3 Unit(Vector3 way) => way.Length() is > Touching and var length ? way / length : Vector3.Zero;

    /// <summary>To the left, in degrees.</summary>
    public static Vector2 Turned(this Vector2 way, float degrees) => Vector2.Transform(way, Matrix3x2.CreateRotation(degrees * MathF.PI / 180));

    /// <summary>Places of a row in a fan around the middle, in degrees.</summary>
    public static float FanAngle(int place, int count, float widest)
    {
        var apart = Math.Min(120f / count, widest);
        return apart * place + apart / 2 - count * apart / 2;
    }

    /// <summary>Prey runs from a roar, unless a group of the player is after it.</summary>
    public static void Scare(Vector3 roarer, float radius)
    {
        foreach (var near in Picking.Around(new(roarer.X, roarer.Y), radius, 1 << PreyLayer))
            if (near.Get<HuntTarget>() is { IsTargeting: false } prey) prey.StartRunAway(roarer);
    }

    /// <summary>Bites are heard where battles are seen, when the teeth meet.</summary>
    public static void PlayBite(Component fighter)
    {
        if (Util.InCameraTransform(fighter.Object) && Services.Game.Mode is FieldMode or MutantRaidMode)
            TaskUtil.TaskDelay(fighter, BiteSeconds, () => Managers.Global.Sound.Play($"bite{Device.Random.Next(1, 5)}"));
    }
}
