namespace Server;

/// <summary>
/// Ends an operation: nothing of it is kept, and the client hears the code. Most codes stop the game behind a notice,
/// so refuse only what no honest client sends.
/// </summary>
public class Refusal(NetworkErrorCode code, string why, string? argument = null) : Exception(why)
{
    public NetworkErrorCode Code => code;

    /// <summary>The game has no word for it, and can only start again.</summary>
    public bool EndsTheGame => code is NetworkErrorCode.RequestError or NetworkErrorCode.ResourceInsufficient;

    public string Body => argument is null ? $"{(int)code}" : $"{(int)code}-{argument}";

    /// <summary>An id that nobody has, a wrong state, a malformed body.</summary>
    public static Refusal Wrong(string why) => new(NetworkErrorCode.RequestError, why);

    /// <summary>Its event has ended. The game goes on with a word.</summary>
    public static Refusal Over(string why) => new(NetworkErrorCode.InvalidEvent, why);

    /// <summary>Not enough of something, no room, a limit reached.</summary>
    public static Refusal Short(string why) => new(NetworkErrorCode.ResourceInsufficient, why);
}
