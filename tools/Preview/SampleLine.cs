namespace Preview;

/// <summary>The line to a server, for screens that show what it says.</summary>
static class SampleLine
{
    internal static void Open(HttpMessageHandler server)
    {
        NetworkManager.Carrier = () => server;
        Servers.Source = () => Task.FromResult("""{"api":"http://game.test/"}""");
        Managers.Instance.StartRoutine(Servers.Find());
        Loop.Advance(0.1);
        NetworkManager.CreateClient();
        NetworkManager.Instance.Enabled = true;
    }

    /// <summary>Replies come from other threads.</summary>
    internal static void Wait()
    {
        for (var patience = System.Diagnostics.Stopwatch.StartNew(); patience.Elapsed.TotalSeconds < 2;) Loop.Step(1 / 60d);
        NetworkManager.Instance.Enabled = false;
    }
}
