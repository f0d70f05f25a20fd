using Newtonsoft.Json;

namespace Game;

/// <summary>A group that is out hunting.</summary>
public class HuntInfo
{
    public int GroupId { get; set; }
    public List<int> UnitIds { get; set; } = [];
    public int MapLevel { get; set; }
    public int TargetIndex { get; set; }

    [JsonConverter(typeof(Vector3Converter))]
    public Vector3 Position { get; set; }

    /// <summary>Seconds that the group's speed saves.</summary>
    public int SpeedValue { get; set; }
    public bool IsMovingFever { get; set; }
    public bool IsFoodFever { get; set; }
    public float FoodScale { get; set; }
    public DateTimeOffset StartedTime { get; set; }

    public FieldEnemy GetTarget()
    {
        var field = FieldRepository.Instance;
        return TargetIndex < Hunting.FirstGold
            ? field.HuntTargets[MapLevel][TargetIndex]
            : field.MiniGameTargets[MapLevel][TargetIndex - Hunting.FirstGold];
    }

    public float GetTotalTime() => GetTarget().GetDistance() - SpeedValue;

    /// <summary>Negative once the group has arrived.</summary>
    public float GetRemainTime() => GetTotalTime() - TimeManager.SecondsSince(StartedTime);
}
