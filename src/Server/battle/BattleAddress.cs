namespace Server;

/// <summary>How players find the fields: by names that lead to this machine.</summary>
public static class BattleAddress
{
    public const string ServerName = "001", UrlTemplate = "http://tribe-{0}.zz";
}
