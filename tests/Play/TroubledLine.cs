using System.Collections.Concurrent;
using System.Net;
using System.Net.Http.Headers;
using System.Net.Sockets;

namespace Play;

/// <summary>What the game and its server say to each other passes here, and can go wrong here.</summary>
public sealed class TroubledLine : IDisposable
{
    /// <summary>What became of a request on its way back.</summary>
    public record Reply(int Status, byte[] Body, string? Date = null)
    {
        /// <summary>The line goes dead after half of it.</summary>
        public bool IsCut { get; init; }
    }

    readonly HttpListener _listener = new();
    readonly HttpClient _client = new();
    readonly Func<string> _server;

    /// <summary>Everything that was asked, with its idempotency key.</summary>
    public ConcurrentQueue<(string Path, string? Key, string Body)> Requests { get; } = [];

    /// <summary>Changes the server's replies, by the end of the path. It may take its time.</summary>
    public ConcurrentDictionary<string, Func<Reply, Task<Reply>>> Troubles { get; } = [];

    public string Address { get; }

    public TroubledLine(Func<string> server)
    {
        _server = server;
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        Address = $"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/";
        free.Stop();
        _listener.Prefixes.Add(Address);
        _listener.Start();
        _ = Task.Run(Listen);
    }

    async Task Listen()
    {
        try
        {
            while (true) _ = Pass(await _listener.GetContextAsync());
        }
        catch (Exception ended) when (ended is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    async Task Pass(HttpListenerContext http)
    {
        try
        {
            var path = http.Request.RawUrl![1..];
            using var reader = new StreamReader(http.Request.InputStream);
            var body = await reader.ReadToEndAsync();
            Requests.Enqueue((path, http.Request.Headers["Idempotency-Key"], body));
            var reply = await Ask(http.Request, path, body);
            foreach (var (end, change) in Troubles)
                if (path.Split('?')[0].EndsWith(end, StringComparison.Ordinal)) reply = await change(reply);

            http.Response.StatusCode = reply.Status;
            if (reply.Date != null) http.Response.Headers["Date"] = reply.Date;
            http.Response.ContentLength64 = reply.Body.Length;
            await http.Response.OutputStream.WriteAsync(reply.Body.AsMemory(0, reply.IsCut ? reply.Body.Length / 2 : reply.Body.Length));
            if (reply.IsCut) http.Response.Abort();
            else http.Response.Close();
        }
        catch (HttpRequestException)
        {
            // Without a first byte, the listener would end with an empty reply that looks like a good one.
            Break(http.Response);
        }
        catch (Exception gone) when (gone is HttpListenerException or ObjectDisposedException or InvalidOperationException)
        {
            http.Response.Abort();
        }
    }

    static void Break(HttpListenerResponse response)
    {
        try
        {
            response.ContentLength64 = 2;
            response.OutputStream.WriteByte((byte)'{');
            response.Abort();
        }
        catch (Exception gone) when (gone is HttpListenerException or ObjectDisposedException or InvalidOperationException)
        {
            // Nobody is there to hear it.
        }
    }

    async Task<Reply> Ask(HttpListenerRequest asked, string path, string body)
    {
        using var message = new HttpRequestMessage(new HttpMethod(asked.HttpMethod), _server() + path);
        if (asked.HasEntityBody) message.Content = new StringContent(body, MediaTypeHeaderValue.Parse(asked.ContentType!));
        foreach (var name in new[] { "Authorization", "X-API-KEY", "Accept-Encoding", "Idempotency-Key" })
            if (asked.Headers[name] is { } value) message.Headers.TryAddWithoutValidation(name, value);
        using var reply = await _client.SendAsync(message);
        return new Reply((int)reply.StatusCode, await reply.Content.ReadAsByteArrayAsync(), reply.Headers.Date?.ToString("r"));
    }

    public void Dispose()
    {
        _listener.Close();
        _client.Dispose();
    }
}
