using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Tests;

public class ReportTests : GameTest
{
    [Theory]
    [InlineData(500, "")]
    [InlineData(501, "\n...(truncated)")]
    public void A_report_says_what_happened_where_and_to_whom(int length, string end)
    {
        Managers.LoadInit();
        Log.Enabled = true;
        VelkardSettings.SetLogLevel(LogLevel.Info);
        var sent = new List<string>();
        Log.Written += line => sent.Add(line.Text);
        Managers.ThrowSlackError(new string('x', length), "Home", "{}", "I123", "http://127.0.0.1:1/");
        while (!sent[^1].Contains("Failed to send")) Loop.Step(0.01);
        VelkardSettings.SetLogLevel(LogLevel.Warning);

        var blocks = JObject.Parse(sent.First(line => line.StartsWith('{')))["blocks"]!.Select(block => (string?)block["text"]?["text"] ?? block.ToString(Formatting.None)).ToList();
        Assert.Contains("*Name*", blocks[1]);
        blocks.RemoveAt(1);
        Assert.Equal(["*Client Error* - I123", """{"type":"divider"}""", "*URL* - Home", "*Body* - {}", """{"type":"divider"}""", $"```{new string('x', 500)}{end}```"], blocks);
    }
}
