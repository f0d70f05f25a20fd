using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>What every request of the game API says about its sender.</summary>
public record Envelope(string? UserId, string Version, string DeviceId, string? AuthToken, int DataVersionCheckSum, string? TribeId, Body Body)
{
    public static Envelope Read(string text)
    {
        JObject content;
        try
        {
            content = Json.ReadObject(text);
        }
        catch (Newtonsoft.Json.JsonException)
        {
            throw Refusal.Wrong("the request is no JSON object");
        }
        var sender = new Body(content);
        return new Envelope(
            sender.TextOrNull("UserId"),
            sender.TextOrNull("Version") ?? "",
            sender.TextOrNull("DeviceId") ?? "",
            sender.TextOrNull("AuthToken"),
            sender.Int("DataVersionCheckSum"),
            sender.TextOrNull("TribeId"),
            new Body(content["Body"] as JObject ?? throw Refusal.Wrong("'Body' is missing")));
    }
}
