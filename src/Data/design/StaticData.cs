namespace Game;

/// <summary>One sheet of design data as the server sends it.</summary>
public class StaticData
{
    public string Key { get; set; } = "";

    /// <summary>Changes with every edit; only the sum over all sheets is compared.</summary>
    public int Version { get; set; }

    /// <summary>The sheet's own JSON text.</summary>
    public string RawData { get; set; } = "";
}
