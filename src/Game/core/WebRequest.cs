namespace Game;

/// <summary>A page fetched in the background. A routine can wait for it.</summary>
public sealed class WebRequest : IWaiting
{
    static readonly HttpClient Client = new(new SocketsHttpHandler { ConnectCallback = Servers.Dial }) { Timeout = TimeSpan.FromSeconds(20) };

    public bool IsWaiting { get; private set; } = true;

    public bool IsSuccess { get; private set; }

    public string Text { get; private set; } = "";

    /// <summary>Why there is no page.</summary>
    public string Error { get; private set; } = "";

    public static WebRequest Get(string url)
    {
        var request = new WebRequest();
        request.Fetch(url, null).Forget();
        return request;
    }

    /// <summary>For those who await. The token says who asks.</summary>
    public static async Task<WebRequest> GetAsync(string url, string? token = null)
    {
        var request = new WebRequest();
        await request.Fetch(url, token);
        return request;
    }

    async Task Fetch(string url, string? token)
    {
        try
        {
            using var question = new HttpRequestMessage(HttpMethod.Get, url);
            if (token != null) question.Headers.TryAddWithoutValidation("Authorization", token);
            using var reply = await Client.SendAsync(question);
            Text = await reply.Content.ReadAsStringAsync();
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
