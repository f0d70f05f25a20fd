namespace Zorvik.Tribe.Battle;

/// <summary>The calls of the hub. Each number is the hash (FNV-1a) of the name, so neither ever changes.</summary>
public enum HubMethod
{
    // The client calls the server.
    JoinAsync = -733403293,
    LeaveAsync = 1368362116,
    GetFieldDetailsAsync = -76820277,
    GetTribeInfoAsync = 207096547,
    GetPlayerAsync = 2063830474,
    RequestDataAsync = 1127605494,
    GetLatesteBroadcastables = -1321898145,
    SendCommand = -777632436,
    GetServerTimeAsync = -1828101593,
    GetEventUserAsync = -568882602,

    // The server calls the client.
    OnInitialize = 273240694,
    OnLeave = 532410095,
    OnErrorMessage = -271075979,
    OnFieldInboxMessage = 335242643,
    OnBaseKickMessage = -1147767826,
    OnUserInventoryUpdateMessage = -296182501,
    OnBroadcastMessages = 517846467,
    OnEventUserUpdateMessage = 948564961,
    OnServerShutdown = 361097921,
}
