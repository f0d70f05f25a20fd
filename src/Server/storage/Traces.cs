using System.Text.Json.Nodes;

namespace Server;

/// <summary>
/// What a shared record keeps about a player stands under the player's id: as an entry of a map, or in a list as one that carries
/// the id. So whatever is added to such records later is forgotten too. Names that others have read stay.
/// </summary>
static class Traces
{
    public static string Remove(string record, string player)
    {
        var content = JsonNode.Parse(record);
        Remove(content, player);
        return content!.ToJsonString();
    }

    static void Remove(JsonNode? node, string player)
    {
        if (node is JsonObject map)
        {
            map.Remove(player);
            foreach (var (_, entry) in map) Remove(entry, player);
        }
        else if (node is JsonArray list)
        {
            list.RemoveAll(entry => Is(entry, player) || entry is JsonObject about && about.Any(member => Is(member.Value, player)));
            foreach (var entry in list) Remove(entry, player);
        }
    }

    static bool Is(JsonNode? node, string player) => node is JsonValue value && value.TryGetValue(out string? text) && text == player;
}
