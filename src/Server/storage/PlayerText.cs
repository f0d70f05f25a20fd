using System.Text.Json;

namespace Server;

/// <summary>A player as JSON: the record member by member, and the notes.</summary>
public record PlayerText(Dictionary<string, string> Members, string Notes)
{
    public static PlayerText Read(string document, string notes)
    {
        using var members = JsonDocument.Parse(document);
        return new(members.RootElement.EnumerateObject().ToDictionary(member => member.Name, member => member.Value.GetRawText()), notes);
    }

    public string this[string member] => Members.GetValueOrDefault(member, "null");

    public bool IsSame(PlayerText other) => Notes == other.Notes && Members.All(member => other[member.Key] == member.Value);
}
