using System.Collections;
using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>The player's tribe, and the player's stay on a field of a battle server.</summary>
public partial class TribeManager : Component
{
    Routine? _pingReset;

    public ServerInfo CurrentServerInfo { get; } = new();

    public TribeBattleHandler Handler { get; } = new();

    /// <summary>On the way to the tribe map. Nobody sets out twice.</summary>
    public bool IsConnecting { get; set; }

    /// <summary>A field is shown and follows its server.</summary>
    public bool IsLoaded { get; private set; }

    /// <summary>The map whose field is shown; empty at home.</summary>
    public string CurFieldName { get; private set; } = "";

    /// <summary>Where the player's base stands, or the server that the player looks at.</summary>
    public string SelectServerName { get; set; } = "";

    /// <summary>By sheet: what somebody was writing when it closed by itself, as all do when the line to the map breaks off.</summary>
    public Dictionary<string, string> Drafts { get; } = [];

    /// <summary>Signs sent to the tribe since nobody has sent any for a while.</summary>
    public int PingCount { get; private set; }

    public void Init()
    {
        Services.TribeInput.OffInput();
        IsSyncData = HasTribe;
        SyncTribeData(forceSync: true);
        CompleteRuneSlots();
    }

    protected override void OnDestroy() => Handler.DisconnectFromServerAsync().Forget();

    /// <summary>Places that the first preset has opened are open, and empty, in the others.</summary>
    static void CompleteRuneSlots()
    {
        while (Me.RuneSlots.Count < Runes.Presets)
            Me.RuneSlots.Add(new RuneSlot { Slots = [.. Me.RuneSlots.FirstOrDefault()?.Slots.Select(slot => slot < 0 ? -1 : 0) ?? []] });
    }

    /// <summary>Nobody waits for it: what comes of it, the field tells.</summary>
    public void Order(CommandUnion command) => SendOrder(command).Forget();

    async Task SendOrder(CommandUnion command)
    {
        if (Handler.Sender is not { } hub) return;
        try
        {
            await hub.FireAndForget().SendCommand(command);
        }
        catch (Exception failure) when (failure is IOException or Grpc.Core.RpcException or InvalidOperationException)
        {
            Log.Warning("Nobody heard the order: " + failure.Message);
            if (IsAlive) UI.ShowTextNotify("tribe_networkerror");
        }
    }

    /// <summary>What is seen of a group, or of something that stands on the field.</summary>
    public static SceneObject? FindEntityObjectByEntityId(int entityId) =>
        Services.TribeGroup.GetTribeUnitGroup(entityId)?.Object ?? Services.TribeBuild.FindStructureById<TribeEntity>(entityId)?.Object;

    public void CheckPingCount()
    {
        PingCount++;
        StopRoutine(_pingReset);
        _pingReset = StartRoutine(Forget());

        IEnumerator Forget()
        {
            yield return Wait.Seconds(TribeRules.PingSeconds);
            PingCount = 0;
        }
    }
}
