namespace Game;

/// <summary>A page fetched in the background. A routine can wait for it.</summary>
public sealed class WebRequest : IWaiting
{
    static readonly HttpClient Client = new() { Timeout = TimeSpan.FromSeconds(20) };

    public bool IsWaiting { get; private set; } = true;

    public bool IsSuccess { get; private set; }

    public string Text { get; private set; } = "";

    public static WebRequest Get(string url)
    {
        var request = new WebRequest();
        request.Fetch(url).Forget();
        return request;
    }

    async Task Fetch(string url)
    {
        try
        {
            using var reply = await Client.GetAsync(url);
            Text = await reply.Content.ReadAsStringAsync();
            IsSuccess = reply.IsSuccessStatusCode;
        }
        catch (Exception failure) when (failure is HttpRequestException or TaskCanceledException or InvalidOperationException)
        {
            Log.Info($"{url}: {failure.Message}");
        }
        finally
        {
            IsWaiting = false;
        }
    }
}
