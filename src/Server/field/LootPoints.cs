namespace Server;

/// <summary>Puts new guards around the three loot points of a map.</summary>
public static class LootPoints
{
    public const int Count = 3;

    /// <summary>Places on the plane of the field, which the camera sees from above at 40 degrees.</summary>
    static readonly Vector2[] _places = [new(14, 16), new(30, -24), new(-22, -50)];

    /// <summary>The part of their strength that is hit points.</summary>
    const double HpShare = 0.7;

    static ConstantsData Constants => DataRepository.Instance.ConstantsData;

    public static LootPointData[] MakeAll(User player) => [.. Enumerable.Range(0, Count).Select(index => Make(player, index))];

    /// <summary>Until a player has won an egg, hatchlings guard the first point, and even the weakest group wins.</summary>
    public static LootPointData Make(User player, int index)
    {
        var isFirst = index == 0 && player.Map.Record.LootingWinCount == 0;
        var strength = isFirst ? 1 : (int)(Constants.LootPointStrength[player.Map.GetSafeLevel()] * DrawLevel(player.Map, index));
        var hp = (int)Math.Round(HpShare * strength);
        var (place, tilt) = (_places[index], Define.FieldMoveOffSet);
        return new LootPointData
        {
            LootIndex = index,
            Level = Constants.LootPointEnemyCount * strength,
            Position = new Vector3(place.X, tilt.Y * place.Y, tilt.Z * place.Y),
            Status = new LootPointStatus
            {
                Hp = isFirst ? 1 : 10 * hp,
                Damage = isFirst ? 1 : strength - hp,
                Hurts = new int[Constants.LootPointEnemyCount],
                HasSkins = [.. Enumerable.Range(0, Constants.LootPointEnemyCount).Select(_ => Random.Shared.Next(6) == 0)],
                Skin = Looks.Mutant(),
            },
        };
    }

    /// <summary>The level shown, or a little more. As strong is the creature in the egg.</summary>
    public static int DrawLevel(Map map, int index)
    {
        var level = Constants.LootPointLevel[index + Count * map.GetSafeLevel()];
        return level + Random.Shared.Next((int)Math.Round(0.1 * level));
    }

    /// <summary>The wait is over.</summary>
    public static void Restore(LootPointData point)
    {
        (point.IsRespawn, point.StartedTime) = (false, null);
        Array.Clear(point.Status.Hurts);
    }
}
