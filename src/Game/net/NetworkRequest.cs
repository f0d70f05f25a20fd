namespace Game;

/// <summary>A request on its way. The caller says here what is to happen with the answer; a routine can wait for it.</summary>
public class NetworkRequest(string url, Request? request) : IWaiting
{
    bool isWaiting = true;

    public string Url { get; } = url;

    public Request? Request { get; } = request;

    /// <summary>The reply, after a success.</summary>
    public string Result { get; internal set; } = "";

    public string Error { get; internal set; } = "";

    public bool IsSuccess { get; private set; }

    /// <summary>The server has understood, and said no.</summary>
    public bool IsRefused => Refusal != 0;

    /// <summary>Why, as a <see cref="NetworkErrorCode"/>.</summary>
    internal int Refusal { get; private set; }

    /// <summary>What it asked for was gone. The player has heard so and sees how things stand.</summary>
    public bool IsTooLate { get; private set; }

    /// <summary>Fingers may go on for the first moments.</summary>
    public bool IgnoreTouchGuard { get; init; }

    internal Action<bool, string>? onResult { get; private set; }

    internal Func<int, bool>? onSuppress { get; private set; }

    internal Action<bool>? onWaiting { get; set; }

    internal Action<int, string>? onError { get; private set; }

    public bool IsWaiting
    {
        get => isWaiting;
        internal set
        {
            isWaiting = value;
            onWaiting?.Invoke(value);
        }
    }

    /// <summary>Called with the reply, or with false and the reason.</summary>
    public NetworkRequest OnResult(Action<bool, string> result)
    {
        onResult = result;
        return this;
    }

    public NetworkRequest AddResult(Action<bool, string> result)
    {
        onResult += result;
        return this;
    }

    /// <summary>Asked with the code of a refusal. With true the caller has dealt with it, and the player hears nothing.</summary>
    public NetworkRequest OnSuppress(Func<int, bool> suppress)
    {
        onSuppress = suppress;
        return this;
    }

    public NetworkRequest OnError(Action<int, string> error)
    {
        onError = error;
        return this;
    }

    internal void Succeed(string text)
    {
        Result = text;
        IsSuccess = true;
        onResult?.Invoke(true, text);
    }

    internal void MissOut()
    {
        IsTooLate = true;
        Fail(0, "");
    }

    internal void Fail(int code, string text)
    {
        Error = text;
        Refusal = code;
        onResult?.Invoke(false, text);
        onError?.Invoke(code, text);
    }
}
