using System.Text.Json;

namespace Server;

/// <summary>One player as stored: the record that the client mirrors, and notes that never leave the server.</summary>
public class PlayerDocument
{
    readonly Dictionary<string, string> _before = [];
    readonly (string Document, string Notes) _stored;

    /// <summary>Counts the times this player was stored. A new one was never.</summary>
    public long Version { get; }

    public User Player { get; }
    public PlayerNotes Notes { get; }

    /// <summary>Null for those whom the server plays.</summary>
    public string? Identity { get; }

    /// <summary>The reason's number, 0 for a welcome player.</summary>
    public int Ban { get; }

    public PlayerDocument(User player, string? identity)
    {
        Player = player;
        Notes = new PlayerNotes();
        Identity = identity;
    }

    public PlayerDocument(string document, string notes, string? identity, int ban, long version)
    {
        Player = Json.Read<User>(document)!;
        Notes = Json.Read<PlayerNotes>(notes)!;
        Identity = identity;
        Ban = ban;
        Version = version;
        _stored = (document, notes);
        using var members = JsonDocument.Parse(document);
        foreach (var member in members.RootElement.EnumerateObject()) _before[member.Name] = member.Value.GetRawText();
    }

    /// <summary>Nothing to store: many requests only ask.</summary>
    public bool IsUnchanged(string document, string notes) => (document, notes) == _stored;

    /// <summary>What stood in a member when the player was read, as JSON.</summary>
    public string Before(string member) => _before.GetValueOrDefault(member, "null");
}
