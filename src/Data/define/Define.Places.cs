namespace Game;

public static partial class Define
{
    /// <summary>One step on the home's ground, which is tilted by 30 degrees.</summary>
    public static Vector3 HomeMoveOffSet { get; } = new(1, 0.866f, 0.5f);

    /// <summary>A point of the home's ground, so many steps to the right and back.</summary>
    public static Vector3 OnHomeGround(float right, float back) => HomeMoveOffSet * new Vector3(right, back, back);

    /// <summary>One step on the field's ground, which is tilted by 40 degrees.</summary>
    public static Vector3 FieldMoveOffSet { get; } = new(1, 0.766f, 0.643f);

    /// <summary>One step on the tribe map's ground.</summary>
    public static Vector3 TribeMoveOffSet { get; } = new(1, 0.766f, 0.643f);

    /// <summary>Where the field lies in the world.</summary>
    public static Vector3 FieldPosOffSet { get; } = new(0, -500, 0);

    /// <summary>Where the food lies at home.</summary>
    public static Vector3 FoodSpotPos { get; } = new(-5.5f, 0, 0);

    /// <summary>From a creature to the camera that shows it closely.</summary>
    public static Vector3 ShowCamOffSet { get; } = new(0.1f, 0.63f, -1.8f);

    /// <summary>Where each nest stands, by its index.</summary>
    public static IReadOnlyList<Vector3> NestPositions { get; } = [.. new (float X, float Steps)[]
    {
        (0, 6), (-4, 8), (4, 8), (0, 10), (-4, 12), (4, 12), (0, 14), (-4, 16), (4, 16), (0, 18), (-8, 6), (8, 6),
        (-8, 10), (8, 10), (-8, 14), (8, 14), (-8, 18), (8, 18), (-4, 20), (4, 20), (0, 22), (-8, 22), (8, 22),
        (-12, 8), (12, 8), (-12, 12), (12, 12), (-12, 16), (12, 16), (-12, 20), (12, 20),
    }.Select(nest => OnHomeGround(nest.X, nest.Steps))];

    /// <summary>Where the six defenders of a loot point stand around it.</summary>
    public static IReadOnlyList<Vector3> LootEnemyPositions { get; } =
    [
        FieldMoveOffSet * new Vector3(0.9f, 2.3f, 2.3f),
        new(1.5f, FieldMoveOffSet.Y / 2, FieldMoveOffSet.Y / 2),
        FieldMoveOffSet * new Vector3(0.9f, -1.1f, -1.1f),
        FieldMoveOffSet * new Vector3(-0.9f, -1.1f, -1.1f),
        new(-1.5f, FieldMoveOffSet.Y / 2, FieldMoveOffSet.Y / 2),
        FieldMoveOffSet * new Vector3(-0.9f, 2.3f, 2.3f),
    ];
}
