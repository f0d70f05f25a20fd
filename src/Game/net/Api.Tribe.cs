namespace Game;

/// <summary>Requests about tribes.</summary>
public static partial class Api
{
    public static NetworkRequest GetTribeData() => Send("tribe/get");
    public static NetworkRequest GetTribeUserData() => Send("tribe/get-user");
    public static NetworkRequest GetOtherTribeData(string id) => SendForTribe("tribe/get-info", id);
    public static NetworkRequest GetTribeMembers(string id) => SendForTribe("tribe/get-members", id);
    public static NetworkRequest GetTribeLogs(string tribeId) => Send("tribe/get-logs", ("id", tribeId)).OnSuppress(IsNoMember);
    public static NetworkRequest GetTribeApplies() => Send("tribe/get-applies");
    public static NetworkRequest GetTribeQuest() => Send("tribe/get-quest");
    public static NetworkRequest GetRecommendedTribeList(int language) => Send("tribe/recommend", ("language", language));
    public static NetworkRequest SearchTribe(string searchText, bool isJoinableOnly, int sortIndex, int languageIndex) =>
        Send("tribe/search", ("text", searchText), ("sort", sortIndex), ("language", languageIndex), ("joinable", isJoinableOnly),
            ("bestLevel", Me.Record.BestLevel), ("incubatorLevel", Me.IncubatorLevel));
    public static NetworkRequest CheckSameTribeName(string tribeName) => Send("tribe/verify-name", ("name", tribeName));
    public static NetworkRequest CheckSameTribeTag(string tribeTag) => SendBehindOpenScreen("tribe/verify-tag", ("tag", tribeTag));
    public static NetworkRequest CreateTribe(TribeData data) => Send("tribe/create", ("data", data));
    public static NetworkRequest JoinTribe(string tribeId) => Send("tribe/enter", ("id", tribeId));
    public static NetworkRequest ApplyTribe(string tribeId, string text) => Send("tribe/apply", ("id", tribeId), ("text", text));
    public static NetworkRequest CancelApply(string tribeId) => Send("tribe/apply-cancel", ("id", tribeId));
    public static NetworkRequest QuitTribe() => SendForTribe("tribe/leave", CurrentTribe);
    public static NetworkRequest DestroyTribe() => SendForTribe("tribe/disband", CurrentTribe);
    public static NetworkRequest TribeApprove(string userId) => SendForTribe("tribe/approve", CurrentTribe, ("id", userId));
    public static NetworkRequest TribeRefuse(string userId) => SendForTribe("tribe/reject", CurrentTribe, ("id", userId));
    public static NetworkRequest TribeBanish(string memberId) => SendForTribe("tribe/banish", CurrentTribe, ("id", memberId));
    public static NetworkRequest ChangeTribeRole(string userId, TribeRole role) =>
        SendForTribe("tribe/edit-role", CurrentTribe, ("id", userId), ("role", role));
    public static NetworkRequest ChangeTribeName(string name) => SendForTribe("tribe/edit-profile", CurrentTribe, ("type", "name"), ("edit", name));
    public static NetworkRequest ChangeTribeTag(string tag) => SendForTribe("tribe/edit-profile", CurrentTribe, ("type", "tag"), ("edit", tag));
    public static NetworkRequest ChangeTribeAnnouncement(string announcement) =>
        SendForTribe("tribe/edit-profile", CurrentTribe, ("type", "notice"), ("edit", announcement));
    public static NetworkRequest ChangeTribeRecruitmentCondition(TribeRecruitmentCondition data) =>
        SendForTribe("tribe/edit-profile", CurrentTribe, ("type", "recruit"), ("edit", data));
    public static NetworkRequest ChangeTribeLanguage(int languageIndex) =>
        SendForTribe("tribe/edit-profile", CurrentTribe, ("type", "language"), ("edit", languageIndex));
    public static NetworkRequest ChangeTribeSymbol(TribeSymbolData data) =>
        SendForTribe("tribe/edit-profile", CurrentTribe, ("type", "symbol"), ("edit", data));
    public static NetworkRequest ChangeApplyInfo(string text) =>
        SendForTribe("tribe/edit-profile", CurrentTribe, ("type", "applyInfo"), ("edit", text));
    public static NetworkRequest ReplaceLeader() => SendForTribe("tribe/usurpation", Me.TribeId);
    public static NetworkRequest TransferLeader(string memberId) => SendForTribe("tribe/transfer-leader", Me.TribeId, ("memberId", memberId));
    public static NetworkRequest ResourceDonation(Dictionary<Define.ItemType, int> items) =>
        SendAsMember("tribe/donation", ("items", items));
    public static NetworkRequest GetTribeInventory() => SendAsMember("tribe/get-inventory");
    public static NetworkRequest BuyDonationShop(int id, int amount) =>
        SendAsMember("tribe/donation-shop", ("id", id), ("amount", amount));
    public static NetworkRequest GetWarehouseData() => SendAsMember("tribe/get-warehouse");
    public static NetworkRequest ClaimGift(string id) => SendAsMember("tribe/gift-claim", ("id", id));
    public static NetworkRequest ClaimSpecialGift(int level) => SendAsMember("tribe/chest-claim", ("level", level));
    public static NetworkRequest SyncFieldCharacters(List<int> ids) => Send("tribe/sync-field-characters", ("ids", ids));
    public static NetworkRequest SearchUsers(string name) => Send("tribe/search-users", ("name", name));
    public static NetworkRequest InviteUser(string id) => SendForTribe("tribe/invite", CurrentTribe, ("id", id));
    public static NetworkRequest GetInvitesAndAppliesList() => Send("");

    static string? CurrentTribe => Managers.Game?.Tribe.Data?.Id;
}
