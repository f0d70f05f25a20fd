using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>The player's tribe as the game API last told it, and what replies of the API change in it.</summary>
public partial class TribeManager
{
    const int FirstTierLevel = 100, LevelsBetweenTiers = 50, LevelsAround = 10;

    /// <summary>Refusals that come in place of a result. Some close what is open: it would speak of a tribe that is no longer the player's.</summary>
    static readonly Dictionary<string, (bool ClosesPopups, Action Tell)> Refusals = new()
    {
        ["hasTribe"] = (true, Toast("tribe_exist_user")),
        ["isUserInTribe"] = (false, Toast("tribe_exist_other")),
        ["isCanceled"] = (false, Toast("tribe_cancel_applicant")),
        ["isOutTribe"] = (true, Toast("tribe_none")),
        ["notTribeMember"] = (true, Toast("tribe_not_member")),
    };

    /// <summary>Absent without a tribe.</summary>
    public TribeData? Data { get; set; }

    /// <summary>The tribes to which the player has applied.</summary>
    public List<string> Applies { get; set; } = [];

    /// <summary>The next refresh that nobody insists on may go out.</summary>
    public bool IsSyncData { get; set; }

    public bool HasTribe => !string.IsNullOrEmpty(Me.TribeId);

    public bool IsMaster => Data != null && Data.Master == Me.Id;

    static Action Toast(string key) => () => UI.ShowTextNotify(key);

    /// <summary>Asks for the tribe again: always when forced, else once after a return to the game and only under a tribe's popup.</summary>
    public void SyncTribeData(bool forceSync, Action? action = null)
    {
        if (!forceSync && !(HasTribe && IsSyncData && UI.GetCurrentPopup<UI_Popup>()?.Type == UI_Popup.PopupType.Tribe)) return;
        IsSyncData = false;
        Api.GetTribeData().OnResult((ok, reply) =>
        {
            if (!ok || !IsAlive) return;
            ApplyTribeData(reply);
            if (forceSync) action?.Invoke();
        });
    }

    /// <summary>The action follows unless the reply is a refusal.</summary>
    public void ApplyTribeData(string res, Action? aciton = null)
    {
        if (!string.IsNullOrEmpty(res)) Merge(Json.ReadObject(res), aciton);
        Announce();
    }

    void Announce()
    {
        // The next tribe has news of its own.
        if (!HasTribe) Drafts.Clear();
        // Nobody there would hear a word, or let the player in again.
        if (!HasTribe && Services.Chat.CurrentChatType == ChatType.TRIBE)
            Services.Chat.ChangeChatType(Services.Game.PlayType == Define.PlayType.Tribe ? ChatType.TRIBESERVER : ChatType.GLOBAL);
        GameObserver.Call(GameObserverType.Data.tribe);
    }

    void Merge(JObject reply, Action? action)
    {
        if (reply.TryGetValue("tribe", out var tribe))
        {
            var before = Data;
            Data = Json.Read<TribeData>(tribe.ToString());
            Me.TribeId = Data?.Id ?? "";
            // Whoever leaves forgets the tribe before asking again.
            if (before != null && Data == null && reply["exception"] == null) UI.ShowTextNotify("tribe_sent_away");
            // Somebody was taken in on the tribe map, and hears the new mates from now on.
            if (before == null && Data != null && Services.Chat.CurrentChatType == ChatType.TRIBESERVER) Services.Chat.ChangeChatType(ChatType.TRIBE);
        }
        // Someone else's tribe may have changed before this player's own has arrived.
        if (Data != null && reply["newMember"] is JObject newMember)
        {
            var member = Json.Read<TribeMemberInfo>(newMember.ToString())!;
            (Data.Members ??= [])[member.UserId] = member;
        }
        if (Data != null && reply["tribeInventory"] is JObject stock) Data.Inventory = Json.Read<Dictionary<TribeItemType, int>>(stock.ToString())!;

        if (reply["exception"] is { } refusal) Refuse((string?)refusal ?? "", (DateTimeOffset?)reply["date"]);
        else action?.Invoke();
    }

    /// <summary>The server knows the player as no member any more. Answers true: the player has heard of it.</summary>
    public bool LoseTribe()
    {
        Refuse("isOutTribe", null);
        Announce();
        return true;
    }

    void Refuse(string code, DateTimeOffset? date)
    {
        if (code == "isOutTribe") (Data, Me.TribeId) = (null, "");
        if (code == "cannotJoin" && date is { } from)
        {
            UI.CloseAllPopupUI();
            UI.ShowToast($"{Words.GetText("tribe_cannot_join_yet")}<br>{Words.Embed(TextUtils.GetMomentFormat(from))}");
        }
        else if (Refusals.TryGetValue(code, out var known))
        {
            if (known.ClosesPopups) UI.CloseAllPopupUI();
            known.Tell();
        }
    }

    /// <summary>The player keeps the tribe; only what is known of it goes.</summary>
    public void ClearData() => Data = null;

    /// <summary>The levels of the creatures in a tier of the tribe's shop.</summary>
    public static string GetUnitLevelText(int index)
    {
        var middle = FirstTierLevel + LevelsBetweenTiers * index;
        return $"Lv{middle - LevelsAround} {Words.To} {middle + LevelsAround}";
    }
}
