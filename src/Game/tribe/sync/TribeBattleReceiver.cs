using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;

namespace Game;

/// <summary>
/// Hears what happens on the field. Broadcasts are numbered without gaps and count strictly in that order: what is missing
/// is fetched, and who is too far behind begins anew.
/// </summary>
public partial class TribeBattleReceiver : ITribeGameHubReceiver
{
    const ulong MAX_BROADCAST_ID_DIFF = 10000;

    /// <summary>Broadcasts that came while nobody could apply them.</summary>
    readonly List<BroadcastedMessageUnion> _meanwhile = [];

    ulong _lastBroadcastedId;

    /// <summary>Broadcasts are applied. Off while missing ones are fetched, and after a failure.</summary>
    public bool IsListening { get; set; }

    public bool IsThere => Managers.Game?.Tribe.Handler.Receiver == this;

    static TribeManager Session => Services.Tribe;

    public void OnInitialize(ulong lastBroadcastedId)
    {
        (_lastBroadcastedId, IsListening) = (lastBroadcastedId, true);
        // Whoever shows the field first finishes that.
        MainThread.Post(CatchUp);
    }

    public void OnLeave(Player? player)
    {
        (_lastBroadcastedId, IsListening) = (0, false);
        _meanwhile.Clear();
    }

    /// <param name="message">Null when something has come that nobody could read: then the field is asked for anew.</param>
    public void OnBroadcastMessages(BroadcastedMessageUnion?[]? message)
    {
        if (Managers.Game == null || !Session.Handler.IsConnected) return;
        if (!IsListening)
        {
            _meanwhile.AddRange(message?.OfType<BroadcastedMessageUnion>() ?? []);
            return;
        }
        if (message == null)
        {
            IsListening = false;
            Session.Reconnect();
            return;
        }
        foreach (var one in message)
            if (one == null || !OnBroadcastMessage(one)) break;
        Services.TribeBattle.CheckHitUnitList();
    }

    /// <summary>On a silent field nothing else would tell that something is missing.</summary>
    void CatchUp()
    {
        BroadcastedMessageUnion[] news = [.. _meanwhile.Where(message => message.Id > _lastBroadcastedId)];
        _meanwhile.Clear();
        OnBroadcastMessages(news);
    }

    /// <summary>True when the message was the next one and has been applied.</summary>
    public bool OnBroadcastMessage(BroadcastedMessageUnion message)
    {
        if (message.Id <= _lastBroadcastedId) return false;
        switch (message.Id - _lastBroadcastedId)
        {
            case 1:
                _lastBroadcastedId = message.Id;
                return Apply(message);
            case <= MAX_BROADCAST_ID_DIFF:
                IsListening = false;
                FetchMissing(Session.Handler.Sender!).Forget();
                return false;
            default:
                Session.Reconnect();
                return false;
        }
    }

    bool Apply(BroadcastedMessageUnion message)
    {
        try
        {
            ProcessMessage(message);
            return true;
        }
        catch (Exception failure)
        {
            GiveUp(message, failure);
            return false;
        }
    }

    async Task FetchMissing(ITribeGameHubSender hub)
    {
        List<BroadcastedMessageUnion?>? missed;
        try
        {
            missed = await hub.GetLatesteBroadcastables(_lastBroadcastedId);
        }
        catch (Exception failure) when (failure is IOException or TimeoutException or HubException or Grpc.Core.RpcException or InvalidOperationException)
        {
            // The heartbeat finds nobody listening, and connects again.
            Log.Warning("What was missed could not be fetched: " + failure.Message);
            return;
        }
        // The connection that asked may be gone, and another one has its own numbers.
        if (Managers.Game == null || hub != Session.Handler.Sender || !Session.Handler.IsConnected) return;

        // A kind of message that this version does not know is not there, the others count.
        var known = missed?.OfType<BroadcastedMessageUnion>().ToList() ?? [];
        if (known.Count > 0) _lastBroadcastedId = known[^1].Id;
        try
        {
            foreach (var message in known) ProcessMessage(message);
            IsListening = true;
            CatchUp();
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
            Session.DisconnectFromTribeBattleServerAndGoHome();
        }
    }

    /// <summary>The map no longer shows what is true. The player hears of it under a code, and goes home.</summary>
    void GiveUp(BroadcastedMessageUnion message, Exception failure)
    {
        IsListening = false;
        Log.Exception(failure);
        Session.DisconnectFromTribeBattleServerAndGoHome();
        var isInTribe = Services.Game.PlayType == Define.PlayType.Tribe;
        var code = Util.GenerateRandomString(6);
        Managers.ThrowSlackError($"[IsInTribe:{isInTribe}]\nOnBroadcastMessage\n{Details(message)}\n{failure}", "", "", code, Define.TribeUrl);
        if (isInTribe) Notice.Show("error", "Code - T" + code, NoticeButtonType.Restart, Session.DisconnectFromTribeBattleServerAndGoHome);
    }

    static string Details(BroadcastedMessageUnion message) => message is RuneActiveMessage { RuneEffectInfo: var effect }
        ? $"RuneId: {effect?.RuneInfo?.RuneId}\nRuneLevel: {effect?.RuneInfo?.RuneLevel}\nTriggerEntityId: {effect?.TriggerEntityId}\nTargetCount: {effect?.EffectedEntities?.Count}"
        : "";
}
