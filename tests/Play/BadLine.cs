namespace Play;

/// <summary>Loses each request once: every other on its way there, the rest on the way back.</summary>
sealed class BadLine() : DelegatingHandler(new HttpClientHandler())
{
    static readonly HashSet<string> Lost = [];

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        var isLost = request.Headers.TryGetValues("Idempotency-Key", out var key) && Lost.Add(key.Single());
        if (isLost && Lost.Count % 2 == 0) throw new HttpRequestException("lost on the way there");
        var reply = await base.SendAsync(request, cancellation);
        return isLost ? throw new HttpRequestException("lost on the way back") : reply;
    }
}
