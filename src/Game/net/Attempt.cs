using System.Net;
using System.Net.Http.Headers;
using System.Text;

namespace Game;

/// <summary>One try to have a request answered. It travels in the background, and a routine waits for its end.</summary>
sealed class Attempt : IWaiting
{
    public bool IsWaiting { get; private set; } = true;

    public HttpStatusCode Status { get; private set; }

    public byte[] Content { get; private set; } = [];

    /// <summary>The server's clock, as it stands in the reply.</summary>
    public string? Date { get; private set; }

    /// <summary>Which state of the player the game knows with the reply.</summary>
    public string? State { get; private set; }

    /// <summary>Why there is no answer.</summary>
    public Exception? Fault { get; private set; }

    /// <summary>Nobody vouched for the player, so the request was not sent.</summary>
    public bool HasNoToken { get; private set; }

    public static Attempt Send(HttpClient client, NetworkManager.RequestQueue entry, string json, string? state)
    {
        var attempt = new Attempt { State = state };
        attempt.Run(client, entry, json).Forget();
        return attempt;
    }

    async Task Run(HttpClient client, NetworkManager.RequestQueue entry, string json)
    {
        HasNoToken = true;
        try
        {
            var token = await AuthManager.GetUserToken();
            HasNoToken = false;
            using var message = Message(entry, json, token);
            if (State != null) message.Headers.Add("State", State);
            using var reply = await client.SendAsync(message);
            Content = await reply.Content.ReadAsByteArrayAsync();
            Date = reply.Headers.TryGetValues("Date", out var dates) ? dates.First() : null;
            if (reply.Headers.TryGetValues("State", out var states)) State = states.First();
            Status = reply.StatusCode;
        }
        // Whatever went wrong on the way: whoever waits for the answer tells the player.
        catch (Exception failure)
        {
            Fault = failure;
        }
        IsWaiting = false;
    }

    static HttpRequestMessage Message(NetworkManager.RequestQueue entry, string json, string? token)
    {
        var message = new HttpRequestMessage(new HttpMethod(entry.Method), entry.Packet.Url);
        if (!string.IsNullOrEmpty(token)) message.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);
        message.Headers.Add("X-API-KEY", Servers.ApiKey);
        message.Headers.Add("Accept-Encoding", "gzip");
        message.Headers.Add("Idempotency-Key", entry.IdempotencyKey);
        if (json != "") message.Content = new StringContent(json, Encoding.UTF8, "application/json");
        return message;
    }
}
