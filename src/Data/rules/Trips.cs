namespace Game;

/// <summary>
/// Who goes out together, and for how long. The screens and the server ask here, so that a trip takes the very seconds
/// that were shown before it began.
/// </summary>
public static class Trips
{
    /// <summary>Hunting groups under way at once, out and home.</summary>
    public const int MostHunts = 10;

    /// <summary>Groups that loot or raid stop so far from their goal, on the side of home.</summary>
    public const float StandOff = 7;

    /// <summary>The part of the way that each point of the group's average speed saves.</summary>
    const float SavedByPoint = 0.005f;

    const float FeverShare = 0.5f;

    static int[] Sizes => DataRepository.Instance.ConstantsData.GroupUnitCount;

    /// <summary>The most creatures in a group that hunts or loots.</summary>
    public static int GroupSize(User player) => Sizes[Math.Clamp(player.IncubatorLevel, 0, Sizes.Length - 1)];

    /// <summary>The most creatures in a raid.</summary>
    public static int RaidSize(User player) => 2 * GroupSize(player);

    /// <summary>Seconds of a walk. The steps and their precision are part of the rule: both sides must round alike.</summary>
    /// <param name="distance">Seconds that it takes a creature without any speed.</param>
    /// <param name="speed">The sum over the group.</param>
    /// <param name="isFever">The boost for moving runs.</param>
    public static int GetTime(float distance, int speed, int count, bool isFever)
    {
        var share = isFever ? FeverShare : 1;
        var saved = count == 0 ? 0 : share * (distance * (speed * SavedByPoint / count));
        return (int)(share * distance) - (int)Math.Round((double)saved);
    }

    /// <summary>What a trip's record keeps of its speed: the seconds saved.</summary>
    public static int GetSpeedValue(float distance, int speed, int count, bool isFever) =>
        (int)distance - GetTime(distance, speed, count, isFever);

    /// <summary>Where a group stands that has reached a loot point or the boss. Home is the middle of the map.</summary>
    public static Vector3 StopBefore(Vector3 goal)
    {
        var length = goal.Length();
        return length <= 0.00001f ? goal : goal - goal * (StandOff / length);
    }
}
