using System.Text;
using System.Text.Json;

namespace Server;

/// <summary>
/// The reply to an operation: the members of the player's record that it changed, whole. Creatures and nests travel one
/// by one, since open screens hold the others; reports only with those of the tribe, when the game asks for them.
/// </summary>
public static class Difference
{
    static readonly string[] _neverWhole =
        [nameof(User.UnitDatas), nameof(User.DeadUnitDatas), nameof(User.IceUnitDatas), nameof(User.NestDatas), nameof(User.FieldInboxMessages)];

    public static string Reply(Call call)
    {
        var members = call.After.Members;
        var reply = new Dictionary<string, string>();
        foreach (var (name, value) in members)
            if (IsSent(call, name, value)) reply[name] = value;

        if (!call.SendsEverything)
        {
            Add(reply, call, "ChangedCharacters", ChangedCreatures(call, members));
            Add(reply, call, "UpdatedNests", Changed(call.Document!.Stored[nameof(User.NestDatas)], members[nameof(User.NestDatas)]));
        }
        foreach (var (name, value) in call.Extras) reply[name] = Records.Write(value);
        return Join(reply);
    }

    static bool IsSent(Call call, string name, string value)
    {
        if (call.SendsEverything || call.Included.Contains(name)) return true;
        return !call.LeftOut.Contains(name) && !_neverWhole.Contains(name) && call.Document!.Stored[name] != value;
    }

    static void Add(Dictionary<string, string> reply, Call call, string name, List<string> records)
    {
        if ((records.Count > 0 || call.Included.Contains(name)) && !call.LeftOut.Contains(name)) reply[name] = $"[{string.Join(',', records)}]";
    }

    /// <summary>Also those that died just now: by their wounds the client moves them to the dead.</summary>
    static List<string> ChangedCreatures(Call call, Dictionary<string, string> members)
    {
        var before = call.Document!.Stored[nameof(User.UnitDatas)];
        return [.. Changed(before, members[nameof(User.UnitDatas)], call.IncludedCreatures), .. Changed(before, members[nameof(User.DeadUnitDatas)])];
    }

    /// <summary>Records of the second list that stand otherwise in the first, or are included. New ones do not count.</summary>
    static List<string> Changed(string before, string after, HashSet<int>? included = null)
    {
        if (before == after && included is not { Count: > 0 }) return [];
        var old = ById(before);
        return [.. ById(after).Where(record => old.TryGetValue(record.Key, out var was) && (was != record.Value || included?.Contains(record.Key) == true))
            .Select(record => record.Value)];
    }

    static Dictionary<int, string> ById(string list)
    {
        using var records = JsonDocument.Parse(list);
        if (records.RootElement.ValueKind != JsonValueKind.Array) return [];
        return records.RootElement.EnumerateArray().Where(record => record.ValueKind == JsonValueKind.Object)
            .ToDictionary(record => record.GetProperty("Id").GetInt32(), record => record.GetRawText());
    }

    public static string Join(Dictionary<string, string> members)
    {
        var text = new StringBuilder("{");
        foreach (var (name, value) in members)
            text.Append(text.Length > 1 ? "," : "").Append(JsonSerializer.Serialize(name)).Append(':').Append(value);
        return text.Append('}').ToString();
    }
}
