using System.Globalization;
using Newtonsoft.Json;

namespace Game;

public enum TribeRole
{
    Master, SubMaster, Builder, Crafter, Recruiter, Normal,
}

/// <summary>One member of a tribe.</summary>
public class TribeMemberInfo
{
    public string UserId { get; set; } = "";
    public string UserName { get; set; } = "";
    public Skin? Skin { get; set; }
    public int Language { get; set; }
    public int BestLevel { get; set; }
    public int IncubatorLevel { get; set; }
    public int Power { get; set; }

    /// <summary>For donations.</summary>
    public int Points { get; set; }
    public TribeRole Role { get; set; } = TribeRole.Normal;
    public DateTimeOffset JoinedDate { get; set; }
    public DateTimeOffset LastActiveDate { get; set; }
    public DateTimeOffset AttendanceDate { get; set; }

    /// <summary>Levels of the tribe's chest that this member has emptied.</summary>
    public int ClaimedChest { get; set; }

    /// <summary>Players count from 1.</summary>
    [JsonIgnore]
    public string DisplayIncubatorLevel => (IncubatorLevel + 1).ToString(CultureInfo.InvariantCulture);
}
