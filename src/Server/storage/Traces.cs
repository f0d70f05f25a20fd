using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>
/// What a shared record keeps about a player stands under the player's id: as an entry of a map, or in a list as one that carries
/// the id. So whatever is added to such records later is forgotten too. Names that others have read stay.
/// </summary>
static class Traces
{
    public static void Delete(SqliteConnection sql, string player)
    {
        const string query = "SELECT kind, id, document FROM shared WHERE instr(document, $1) AND json_valid(document)";
        foreach (var (kind, id, record) in sql.All(query, row => (row.GetString(0), row.GetString(1), JsonNode.Parse(row.GetString(2))), player))
        {
            Remove(record, player);
            var text = record!.ToJsonString();
            sql.Execute("UPDATE shared SET document = $3, sum = $4, version = version + 1 WHERE kind = $1 AND id = $2", kind, id, text, RowSum.Of(text));
        }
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
