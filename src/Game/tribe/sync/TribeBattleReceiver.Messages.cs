using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game;

/// <summary>What each broadcast changes on the map.</summary>
public partial class TribeBattleReceiver
{
    readonly Dictionary<Type, Action<BroadcastedMessageUnion>> _handlers = [];

    static TribeFieldManager Field => Services.TribeField;
    static TribeBuildManager Build => Services.TribeBuild;
    static TribeGroupManager Groups => Services.TribeGroup;
    static UI_GameScene_Tribe Hud => UI.GetSceneUI<UI_GameScene_Tribe>();

    public TribeBattleReceiver()
    {
        OnGroups();
        OnStructures();
        OnTiles();
    }

    void On<T>(Action<T> handle) where T : BroadcastedMessageUnion => _handlers.Add(typeof(T), message => handle((T)message));

    /// <summary>Messages for another tribe change nothing here, and marks and chat are not for the map.</summary>
    public void ProcessMessage(BroadcastedMessageUnion message)
    {
        if (message.TribeId != null && message.TribeId != Me.TribeId) return;
        if (_handlers.TryGetValue(message.GetType(), out var handle)) handle(message);
    }

    static bool IsMyTribe(string? tribeId) => Session.HasTribe && tribeId == Me.TribeId;

    /// <summary>The server speaks of something that is not here: the map no longer shows what is true.</summary>
    static InvalidOperationException Unknown(int id, string kind) => new($"There is no {kind} {id} on the map.");

    static T Need<T>(int id) where T : TribeEntity => Build.FindStructureById<T>(id) ?? throw Unknown(id, typeof(T).Name);

    static TribeUnitGroup NeedGroup(int id) => Groups.GetTribeUnitGroup(id) ?? throw Unknown(id, "group");

    /// <summary>For messages that may come late.</summary>
    static void With<T>(int id, Action<T> change) where T : TribeEntity
    {
        if (Build.FindStructureById<T>(id) is { } found) change(found);
    }

    // --- Tiles and the tribe

    void OnTiles()
    {
        On<TileUpdateMessage>(m => (Field.GetTile(m.Position) ?? throw Unknown(m.Position.Index, "tile")).UpdateTile(m));
        On<InventoryUpdateMessage>(_ => OnInventoryUpdated.Raise(hear => hear()));
        On<PingMessage>(m =>
        {
            if (m.TribeId == Session.Data?.Id && Field.GetTile(m.Position) is { } tile)
                Hud.StartPingUICo(tile.Position, m.PingType, m.Position, forceShow: true);
        });
        On<IdentityUpdateMessage>(ChangeOwner);
    }

    static void ChangeOwner(IdentityUpdateMessage message)
    {
        if (Groups.TryGetTribeUnitGroup(message.TargetEntityId, out var group))
        {
            group.EntityData.TribeId = message.NewTribeId;
            group.SetGroupName();
            if (group.IsMyGroup) Session.SyncTribeData(forceSync: true);
        }
        With<TribeStructure>(message.TargetEntityId, structure =>
        {
            structure.EntityData.TribeId = message.NewTribeId;
            (structure as TribeBase)?.SetTribeSymbol();
            if (IsOneOfUs(structure.EntityData.UserId)) Session.SyncTribeData(forceSync: true);
        });
        Field.UpdateTileColor();
    }

    /// <summary>The player, a member of the tribe, or somebody whom the player has just sent away.</summary>
    static bool IsOneOfUs(string? userId) =>
        userId == Me.Id || userId != null
            && (Session.Data?.Members?.ContainsKey(userId) == true || userId == Shortcuts.Session.ReadData<string>("BanishMemberId"));
}
