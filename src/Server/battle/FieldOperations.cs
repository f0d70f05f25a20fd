using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>What the game asks of the tribe map by ordinary requests.</summary>
public static class FieldOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        FieldInbox.AddTo(api);
        api["tribe/get-warehouse"] = call => call.WholeReply = Belonging.TribeOf(call.Desk, call.Player) is { WarehouseField: > 0 and var field }
            ? new JObject { ["fieldIndex"] = field, ["serverName"] = BattleAddress.ServerName }.ToString()
            : "null";
        api["tribe/sync-userfield"] = Sync;
        api["tribe/sync-field-characters"] = SyncCreatures;
    }

    static void Sync(Call call)
    {
        // The line may have broken before the game heard that somebody guards a base now, and of the dead another window may have heard.
        call.Include(nameof(User.UserField), nameof(User.DeadUnitDatas));
        call.Send("LivingCharacters", call.Player.UnitDatas.Select(unit => unit.Id));
        // A field that stood still lives through the night when somebody comes, and announces nothing of it.
        FieldInbox.Send(call);
    }

    static void SyncCreatures(Call call)
    {
        call.Include(nameof(User.UserField));
        call.IncludedCreatures.UnionWith(call.Body.Ints("ids"));
    }
}
