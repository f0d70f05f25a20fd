using Server;

namespace Preview;

/// <summary>The game's own server, for a player who is only looked at.</summary>
sealed class SampleServer : HttpMessageHandler
{
    internal PlayerDocument Player { get; } = new(Records.Write(User.Me), "{}", "sample", 0, 1);

    internal Desk Desk { get; } = new();

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        var text = await request.Content!.ReadAsStringAsync(cancel);
        var call = new Call(Envelope.Read(text), "sample", Player, TimeManager.CurrentTime, Desk);
        Operations.All[request.RequestUri!.AbsolutePath.Trim('/')](call);
        return new HttpResponseMessage { Content = new StringContent(call.Finish()) };
    }
}
