namespace Game;

/// <summary>A time in which the servers are closed.</summary>
public class Maintenance
{
    public string Title { get; set; } = "";
    public string Desc { get; set; } = "";
    public DateTimeOffset EndTime { get; set; }

    public string GetDescription() => $"Estimated End Time\n\n<color=#008E96>{TextUtils.GetUTCFormat(EndTime)}</color>";
}
