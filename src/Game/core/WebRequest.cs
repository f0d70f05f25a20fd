namespace Game;

/// <summary>A page fetched in the background. A routine can wait for it.</summary>
public sealed class WebRequest : IWaiting
{
    const float Usual = 20;

    static readonly HttpClient Client = new(new SocketsHttpHandler { ConnectCallback = Servers.Dial }) { Timeout = Timeout.InfiniteTimeSpan };

    public bool IsWaiting { get; private set; } = true;

    public bool IsSuccess { get; private set; }

    public string Text { get; private set; } = "";

    /// <summary>Why there is no page.</summary>
    public string Error { get; private set; } = "";

    /// <param name="patience">Seconds after which nothing more is expected.</param>
    public static WebRequest Get(string url, float patience = Usual)
    {
        var request = new WebRequest();
        request.Fetch(url, null, patience).Forget();
        return request;
    }

    /// <summary>For those who await. The token says who asks.</summary>
    public static async Task<WebRequest> GetAsync(string url, string? token = null)
    {
        var request = new WebRequest();
        await request.Fetch(url, token, Usual);
        return request;
    }

    async Task Fetch(string url, string? token, float patience)
    {
        try
        {
            using var end = new CancellationTokenSource(TimeSpan.FromSeconds(patience));
            using var question = new HttpRequestMessage(HttpMethod.Get, url);
            if (token != null) question.Headers.TryAddWithoutValidation("Authorization", token);
            using var reply = await Client.SendAsync(question, end.Token);
            Text = await reply.Content.ReadAsStringAsync(end.Token);
            IsSuccess = reply.IsSuccessStatusCode;
            if (!IsSuccess) Error = $"{(int)reply.StatusCode}";
        }
        catch (Exception failure) when (failure is HttpRequestException or TaskCanceledException or InvalidOperationException)
        {
            Error = failure.Message;
            Log.Info($"{url}: {Error}");
        }
        finally
        {
            IsWaiting = false;
        }
    }
}
