namespace Game;

/// <summary>Where records and rules report what went wrong. Game and server connect their own logs.</summary>
public static class DataLog
{
    public static Action<string> Error { get; set; } = Console.Error.WriteLine;

    public static Action<string> Info { get; set; } = _ => { };
}
