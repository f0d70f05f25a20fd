using Microsoft.Extensions.Logging.Abstractions;

namespace Server.Tests;

public sealed class LogTests
{
    /// <summary>Whoever reports to the server without end fills no disk, and hides nothing else.</summary>
    [Fact]
    public void Each_kind_of_line_has_its_room()
    {
        using var log = new ServerLog();
        var file = new StringWriter();
        void Write(string kind, string text) => log.Write(new LogEntry<KeyValuePair<string, object?>[]>(Microsoft.Extensions.Logging.LogLevel.Warning, "server", default,
            [new("Text", text), new("{OriginalFormat}", kind)], null, (_, _) => text), null, file);

        for (var i = 0; i < 1000; i++) Write("Report: {Text}", $"first\nsecond {new string('x', 5000)}");
        Write("Refused: {Text}", "something else");
        var lines = file.ToString().Split(Environment.NewLine, StringSplitOptions.RemoveEmptyEntries);
        Assert.InRange(lines.Length, 10, 100);
        Assert.All(lines[..^1], line => Assert.StartsWith("warn: server first second x", line));
        Assert.Equal("warn: server something else", lines[^1]);
    }
}
