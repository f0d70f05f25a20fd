namespace Server;

/// <summary>Puts new guards around the three loot points of a map.</summary>
public static class LootPoints
{
    public const int Count = 3;

    /// <summary>Places on the plane of the field, which the camera sees from above at 40 degrees.</summary>
    static readonly Vector2[] _places = [new(14, 16), new(30, -24), new(-22, -50)];

    /// <summary>How strong the guards are for the level shown, by map.</summary>
    static readonly float[] _strengths = [0.6f, 1.4f, 1.8f, 2.4f, 3.0f];

    /// <summary>The part of their strength that is hit points.</summary>
    const double HpShare = 0.7;

    public static LootPointData[] MakeAll(int map) => [.. Enumerable.Range(0, Count).Select(index => Make(map, index))];

    public static LootPointData Make(int map, int index)
    {
        var constants = DataRepository.Instance.ConstantsData;
        var level = constants.LootPointLevel[index + Count * map];
        level += Random.Shared.Next((int)Math.Round(0.1 * level));
        var strength = (int)(_strengths[map] * level);
        var hp = (int)Math.Round(HpShare * strength);
        var (place, tilt) = (_places[index], Define.FieldMoveOffSet);
        return new LootPointData
        {
            LootIndex = index,
            Level = constants.LootPointEnemyCount * strength,
            Position = new Vector3(place.X, tilt.Y * place.Y, tilt.Z * place.Y),
            Status = new LootPointStatus
            {
                Hp = 10 * hp,
                Damage = strength - hp,
                Hurts = new int[constants.LootPointEnemyCount],
                HasSkins = [.. Enumerable.Range(0, constants.LootPointEnemyCount).Select(_ => Random.Shared.Next(6) == 0)],
                Skin = Looks.Mutant(),
            },
        };
    }
}
