namespace Game;

/// <summary>The player on the tribe map.</summary>
public class UserField
{
    public string UserId { get; set; } = "";
    public BaseLocation? BaseLocation { get; set; }
    public List<int> UnitGroupIds { get; set; } = [];
    public int SupportBaseCount { get; set; }

    /// <summary>Whose base this player helps to defend.</summary>
    public string? BaseSupportedUserId { get; set; }
    public int Trophy { get; set; }
}

/// <summary>Where a base stands.</summary>
public class BaseLocation
{
    public int FieldIndex { get; set; }
    public string Server { get; set; } = "";
}
