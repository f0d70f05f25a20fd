using System.Diagnostics;

namespace Preview;

/// <summary>The line to a server, for screens that show what it says.</summary>
static class SampleLine
{
    internal static void Open(HttpMessageHandler server)
    {
        var counted = new Counter(server);
        NetworkManager.Carrier = () => counted;
        Servers.Source = () => Task.FromResult("""{"api":"http://game.test/"}""");
        Managers.Instance.StartRoutine(Servers.Find());
        Loop.Advance(0.1);
        NetworkManager.CreateClient();
        NetworkManager.Instance.Enabled = true;
    }

    /// <summary>Replies come from other threads: the line is at rest when nothing has been on its way for a moment.</summary>
    internal static void Wait()
    {
        var patience = Stopwatch.StartNew();
        for (var rest = Stopwatch.StartNew(); rest.Elapsed.TotalSeconds < 0.1 && patience.Elapsed.TotalSeconds < 2; Loop.Step(1 / 60d))
            if (Counter.Open > 0) rest.Restart();
        Loop.Advance(1);
        NetworkManager.Instance.Enabled = false;
    }

    sealed class Counter(HttpMessageHandler server) : DelegatingHandler(server)
    {
        internal static int Open;

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token)
        {
            Interlocked.Increment(ref Open);
            try
            {
                return await base.SendAsync(request, token).ConfigureAwait(false);
            }
            finally
            {
                Interlocked.Decrement(ref Open);
            }
        }
    }
}
