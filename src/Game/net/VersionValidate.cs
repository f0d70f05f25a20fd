namespace Game;

/// <summary>What the version service said last.</summary>
public class VersionValidate
{
    public static VersionValidate? Validation { get; set; }

    public string server { get; set; } = "live";
}
