using System.Globalization;

namespace Game;

/// <summary>Somebody asks to join.</summary>
public class TribeApplicationForm
{
    public string TribeId { get; set; } = "";
    public string Applicant { get; set; } = "";
    public string UserName { get; set; } = "";
    public Skin? Skin { get; set; }
    public int BestLevel { get; set; }
    public int IncubatorLevel { get; set; }
    public int Language { get; set; }
    public string Contents { get; set; } = "";

    /// <summary>Answered.</summary>
    public bool Status { get; set; }
    public DateTimeOffset CreatedAt { get; set; }

    /// <summary>Players count from 1.</summary>
    public string GetIncubatorLevelToString() => (IncubatorLevel + 1).ToString(CultureInfo.InvariantCulture);
}
