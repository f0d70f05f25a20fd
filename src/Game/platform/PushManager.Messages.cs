using System.Collections;

namespace Game;

/// <summary>What is said at once, and what other players' deeds bring.</summary>
public partial class PushManager
{
    /// <summary>Messages of this run. The service may bring one twice.</summary>
    readonly HashSet<string> _sessionMessageIds = [];

    // --- In the game

    void ListenToGame()
    {
        this.SetListener(GameObserverType.Game.ON_HUNT_CLEAR, () => ShowNow("push_title_hunt"));
        this.SetListener(GameObserverType.Game.ON_LOOT_ARRIVAL, name => ShowNow("push_title_loot", name));
        this.SetListener(GameObserverType.Game.ON_LOOT_REGEN, () => ShowNow("push_title_lootgen"));
        this.SetListener(GameObserverType.Game.ON_RAID_ARRIVAL, () => ShowNow("push_title_raid"));
        this.SetListener(GameObserverType.Game.ON_ZORVIK_GROW, name => ShowNow("push_title_grow", name));
        this.SetListener(GameObserverType.Game.DAILY, () => ShowNow("push_title_daily"));
    }

    static void ShowNow(string key, object? argument = null) =>
        UI.ShowAlertText(argument == null ? Text(key) : Text(key, $"{argument}"));

    // --- From outside

    IEnumerator MessagingInitWait()
    {
        while (!EventTracker.IsInitialized) yield return null;
        MessageService.TokenReceived += OnTokenReceived;
        MessageService.MessageReceived += OnMessageReceived;
        MessageService.Start();
        Managers.Global.ChatHub.OnHubConnected += AskWhoFell;
        if (Managers.Global.ChatHub.IsConnected) AskWhoFell();
    }

    /// <summary>While the line was down nobody could tell what became of those on the tribe map.</summary>
    static void AskWhoFell()
    {
        if (Me.UserField.UnitGroupIds.Count > 0) Services.Game.SyncUserField();
    }

    static void OnTokenReceived(string token) => MainThreadDispatcher.Enqueue(() => Settings.MessagingToken = token);

    void OnMessageReceived(RemoteMessage message) => MainThreadDispatcher.Enqueue(() =>
    {
        if (!IsAlive) return;
        if (!_sessionMessageIds.Add(message.Id)) Log.Warning($"[PushManager] Duplicate message received: {message.Id}");
        else if (!message.Data.TryGetValue("type", out var type)) return;
        else if (type == RemoteMessage.Tribe) Services.Tribe.SyncTribeData(forceSync: true);
        else if (Enum.TryParse<FieldInboxType>(type, out var report) && Enum.IsDefined(report))
            TakeReport(report, message.Data.GetValueOrDefault("content"));
    });

    /// <summary>A battle of the tribe map has ended without the player. Whoever wants no word about it still has to know who fell.</summary>
    static void TakeReport(FieldInboxType report, string? id)
    {
        if (Me.PushOption.HasFlag(PushCategoryType.TRIBE) && Define.FCM_InGameFilter.Contains(report))
            UI.ShowAlertText(Words.GetText($"inappnoti_{report}".ToLowerInvariant()));
        if (id != null && Util.IsProcessedFieldInbox(id)) return;

        var isOnMap = Services.Game.PlayType == Define.PlayType.Tribe;
        if (!isOnMap) UI.GetSceneUI<UI_GameScene_Home>().ShowReddot_Tribe();
        if (report is FieldInboxType.Personal_Group_Death or FieldInboxType.Personal_DefenseGroup_Death) Services.Game.SyncUserField();
        else if (report == FieldInboxType.Personal_Base_Destroyed && isOnMap && !Services.TribeField.IsBaseInFieldAtJoinServer)
            Services.Game.SyncUserField(OfferWayToBase);
        FieldInboxReddotController.Hear(id);
    }

    /// <summary>It stands on another field now.</summary>
    static void OfferWayToBase()
    {
        if (Me.UserField.BaseLocation is not { FieldIndex: > 0 } there || there.FieldIndex == Services.TribeField.FieldIndex
            || UI.IsShowPopup<MoveField_Popup>()) return;
        UI.CloseAllPopupUI();
        UI.ShowPopupUI<MoveField_Popup>().SetData(there, isBaseMove: true);
    }
}
