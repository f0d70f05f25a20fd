namespace Game;

/// <summary>Requests about trips into the field and the reports of its battles.</summary>
public static partial class Api
{
    public static NetworkRequest StartHunting(List<int> units, FieldEnemy target, Vector3 relativePos) =>
        SendHunt("user/hunt-start", ("units", units), ("targetIndex", target.TargetIndex), ("pos", relativePos));
    public static NetworkRequest HuntingBattle(int huntGroupId, Vector3 relativePos) =>
        SendHunt("user/hunt-battle", ("id", huntGroupId), ("pos", relativePos));

    /// <summary>A refused hunt only means that the field has changed meanwhile, so the player gets it anew.</summary>
    static NetworkRequest SendHunt(string path, params ReadOnlySpan<(string Key, object? Value)> body) =>
        Send(path, body).OnSuppress(_ => true).OnError((_, _) => FieldRefresh());

    public static NetworkRequest ReturnHunting(int groupId, Vector3 startPos) => Send("user/hunt-cancel", ("id", groupId), ("pos", startPos));
    public static NetworkRequest StartLooting(List<int> units, int target) => Send("user/loot-start", ("units", units), ("target", target));
    public static NetworkRequest GetLootingBattleData(int groupId, string log) => Send("user/loot-battle", ("id", groupId), ("log", log));
    public static NetworkRequest EndLooting(int groupId, string log) => Send("user/loot-finish", ("id", groupId), ("log", log));
    public static NetworkRequest ReturnLooting(int groupId, Vector3 startPos) => Send("user/loot-cancel", ("id", groupId), ("pos", startPos));
    public static NetworkRequest LootFastMove(int groupId) => Send("user/loot-fastmove", ("id", groupId));
    public static NetworkRequest RedPheromone(int index) => Send("user/lootpoint-boost", ("index", index));
    public static NetworkRequest LootRefresh(int index) => Send("user/lootpoint-refresh", ("index", index));
    public static NetworkRequest StartRaiding(List<int> unitIds) => Send("user/raid-start", ("units", unitIds));
    public static NetworkRequest GetRaidingBattleData()
    {
        var boss = Me.Map.Boss;
        return Send("user/raid-battle", ("Log", $"Hurt : {boss?.Hurt}, RecoveryTime : {boss?.StartedTime}"));
    }
    public static NetworkRequest EndRaiding(string log) => Send("user/raid-finish", ("Log", log));
    public static NetworkRequest ReturnRaiding(Vector3 startPos) => Send("user/raid-cancel", ("pos", startPos));
    public static NetworkRequest FieldRefresh() => Send("user/field-refresh");
    public static NetworkRequest GetFieldInboxData() => Send("user/field-inbox");
    public static NetworkRequest ReadFieldInbox(string id) => Send("user/field-inbox-read", ("id", id));
    public static NetworkRequest ClaimFieldInbox(string id) => Send("user/field-inbox-claim", ("id", id));
    public static NetworkRequest DeleteFieldInbox(string id) => Send("user/field-inbox-delete", ("id", id));
    public static NetworkRequest ClaimReadAllFieldInbox(IEnumerable<FieldInboxType> filter) => Send("user/field-inbox-claim-all", ("filter", filter));
    public static NetworkRequest DeleteAllFieldInbox(IEnumerable<FieldInboxType> filter) => Send("user/field-inbox-delete-all", ("filter", filter));
    public static NetworkRequest ReadFieldInbox_Tribe(string id) => SendAsLeader("tribe/tribe-inbox-read", ("id", id));
    public static NetworkRequest ClaimFieldInbox_Tribe(string id) => SendAsLeader("tribe/tribe-inbox-claim", ("id", id));
    public static NetworkRequest DeleteFieldInbox_Tribe(string id) => SendAsLeader("tribe/tribe-inbox-delete", ("id", id));
    public static NetworkRequest ClaimAllFieldInbox_Tribe() => SendAsLeader("tribe/tribe-inbox-claim-all");
    public static NetworkRequest DeleteAllFieldInbox_Tribe() => SendAsLeader("tribe/tribe-inbox-delete-all");
}
