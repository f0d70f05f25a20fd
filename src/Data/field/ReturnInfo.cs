using Newtonsoft.Json;

namespace Game;

public enum ReturnType
{
    HUNT, LOOT, RAID,
}

/// <summary>A group on its way home.</summary>
public class ReturnInfo
{
    public int GroupId { get; set; }
    public ReturnType ReturnType { get; set; }
    public List<int> UnitIds { get; set; } = [];

    /// <summary>In seconds.</summary>
    public float TotalTime { get; set; }
    public DateTimeOffset StartedTime { get; set; }

    [JsonConverter(typeof(Vector3Converter))]
    public Vector3 StartPosition { get; set; }

    [JsonIgnore]
    public Vector3 GetFieldPosition => StartPosition + Define.FieldPosOffSet;
}
