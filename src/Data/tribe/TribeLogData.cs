namespace Game;

public enum TribeLogType
{
    Member, War, Message, Events,
}

/// <summary>One line of a tribe's history.</summary>
public class TribeLogData
{
    public TribeLogType Type { get; set; }

    /// <summary>Which message of that type.</summary>
    public int InfoTypeIndex { get; set; }
    public string UserName { get; set; } = "";

    /// <summary>Unix time in milliseconds.</summary>
    public long TimeStamp { get; set; }
}
