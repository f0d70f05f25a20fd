namespace Game;

/// <summary>Requests about accounts, settings and profiles.</summary>
public static partial class Api
{
    /// <summary>Also says how long the player played the last time; that is told once.</summary>
    public static NetworkRequest SignIn()
    {
        var request = new UserRequest { Body = { ["lastSessionTime"] = Math.Max(0, Settings.LastSessionPlayTime) } };
        Settings.LastSessionPlayTime = 0;
        if (Settings.MessagingToken is { Length: > 0 } token) request.Body["messagingToken"] = token;
        request.Body["language"] = SystemLanguage.Name;
        return NetworkManager.Request("user/sign-in", request);
    }

    public static NetworkRequest SignUp(string username)
    {
        Settings.LastSessionPlayTime = 0;
        return Send("user/sign-up", ("username", username), ("authInfo", AuthManager.AuthInfo));
    }
    public static NetworkRequest AccountCheck(AuthInfo authInfo) => Send("user/account-check", ("authInfo", authInfo));
    public static NetworkRequest AccountLink(AuthInfo authInfo) => Send("user/account-link", ("authInfo", authInfo));
    public static NetworkRequest AccountDeleteUser(string? authToken) => Send("user/account-delete-user", ("authToken", authToken));
    public static NetworkRequest AccountChangeDevice() => Send("user/account-change-device");
    public static NetworkRequest ResumeGame() => Send("user/resume-game");
    public static NetworkRequest TimeDay() => Send("user/refresh");
    public static NetworkRequest LoadStaticData() => Send("data/get-static-data");
    public static NetworkRequest GetUserEvent() => Send("event/userevent-get");
    public static NetworkRequest SyncUserField() => Send("tribe/sync-userfield");
    public static NetworkRequest ChangeUserName(string name) => Send("user/name-change", ("name", name), ("first", false));
    public static NetworkRequest SetUserName(string name) => Send("user/name-change", ("name", name), ("first", true));
    public static NetworkRequest SetAtt(string? idfa, string? idfv, int att_Autho) =>
        Send("user/att-save", ("idfa", idfa), ("idfv", idfv), ("att_Autho", att_Autho));
    public static NetworkRequest TribeInfo(string? idfa, string? idfv, int att_Autho) =>
        Send("user/att-save", ("idfa", idfa), ("idfv", idfv), ("att_Autho", att_Autho));
    public static NetworkRequest SetPush(PushCategoryType type, bool isActive) => Send("user/set-push", ("type", type), ("isActive", isActive));
    public static NetworkRequest VipChatShow(bool isShow) => Send("user/vip-chatshow", ("isShow", isShow));
    public static NetworkRequest ToggleHideNameOnGift() => Send("user/toggle-gift-name");
    public static NetworkRequest SetMyZorvik(int unitId) => Send("user/myzorvik-set", ("id", unitId));
    public static NetworkRequest SelectMedals(int[] medalIds) => Send("user/medal-select", ("ids", medalIds));
    public static NetworkRequest AddRepMedal(Medal medal) => Send("user/add-representativemedal", ("type", medal.Type), ("tier", medal.Tier));
    public static NetworkRequest RemoveRepMedal(Medal medal) => Send("user/remove-representativemedal", ("type", medal.Type), ("tier", medal.Tier));
    public static NetworkRequest ChangeHomeSkin(HomeSkinType homeSkinType, int id) =>
        Send("user/home-skin-change", ("type", homeSkinType), ("id", id));
    public static NetworkRequest ChangeProfileSkin(ProfileSkinType profileSkinType, int id) =>
        Send("user/profile-skin-change", ("type", profileSkinType), ("id", id));
    public static NetworkRequest PurchaseProfileSkin(ProfileSkinType profileSkinType, int id) =>
        Send("user/profile-skin-purchase", ("type", profileSkinType), ("id", id));
    public static NetworkRequest GetLeaderBoard(Define.RankingType type) => Send("user/leaderBoard", ("type", type));
    public static NetworkRequest GetLeaderBoardTops() => Send("user/leaderBoard-tops");
    public static NetworkRequest GetTribeLeaderBoard(Define.TribeLeaderBoardType type, string id) =>
        Send("user/leaderBoard-Tribe", ("type", type), ("id", id));
    public static NetworkRequest GetTribeLeaderBoardTop() => Send("user/leaderBoardTribe-tops");
    public static NetworkRequest GetOtherUser(string id) => Send("user/get-user", ("id", id));
    public static NetworkRequest InvitesAchieve() => Send("user/invite-achieve");
    public static NetworkRequest ClaimInvites() => Send("user/invite-claim");
    public static NetworkRequest GetInvites() => Send("user/invite-get");
    public static NetworkRequest InviteRegister(string inviteCode) => Send("user/invite-register", ("code", inviteCode));
    public static NetworkRequest AddUserPromotionData(Define.UserPromotionType type) => Send("user/user-promotion", ("type", type));
}
