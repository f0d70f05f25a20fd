namespace Game;

/// <summary>What a player tells others: creature, badges and tribe.</summary>
public class UserProfile_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, TribeBtn, ReportBtn }
    public enum Images { TouchGuard, BG, BadgeBGBtn }
    public enum Texts { UserLevelText, UserNameText, UserInfoText, Profile_TribeName, Profile_TribeSoon }
    public enum Objects { UnitImage, UI_TribeSymbol }

    User _user = new();
    string _tribeId = "";

    /// <summary>Asks the server for the player first.</summary>
    public static void Open(string id, Action? onEnd = null) => Api.GetOtherUser(id).OnResult((ok, text) =>
    {
        var reply = ok ? Json.ReadObject(text) : null;
        if (reply?["otherUser"] is { } user)
            UI.ShowPopupUI<UserProfile_Popup>().SetUserInfo(Json.Read<User>(user.ToString())!, Read<TribeData>(reply["userTribe"]));
        else UI.ShowTextNotify("userdata_load_failed");
        onEnd?.Invoke();
    });

    /// <summary>What cannot be read counts as none.</summary>
    static T? Read<T>(Newtonsoft.Json.Linq.JToken? record) where T : class
    {
        try
        {
            return record == null ? null : Json.Read<T>(record.ToString());
        }
        catch (Newtonsoft.Json.JsonException)
        {
            return null;
        }
    }

    /// <summary>The card of a tribe, from which one can join it.</summary>
    /// <param name="onGone">Called when there is no such tribe any more.</param>
    public static void OpenTribe(string id, Action? onEnd = null, Action? onGone = null) => Api.GetOtherTribeData(id)
        .OnResult((ok, text) =>
        {
            onEnd?.Invoke();
            if (!ok) return;
            if (Read<TribeData>(Json.ReadObject(text)["tribe"]) is { Id: not "" } tribe) UI.ShowPopupUI<Tribe_Application_Popup>().SetTribeData(tribe);
            else UI.ShowTextNotify("tribe_not_found");
        })
        .OnSuppress(code =>
        {
            if (code != (int)NetworkErrorCode.TribeNotFound) return false;
            onGone?.Invoke();
            UI.ShowTextNotify("tribe_not_found");
            return true;
        });

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.TribeBtn).AddButtonEvent(TribeInfo);
        GetButton(Buttons.ReportBtn).AddButtonEvent(() => Chat_Report_Popup.Open(_user));
    }

    public void SetUserInfo(User user, TribeData? tribe)
    {
        _user = user;
        GetTextMesh(Texts.UserNameText).Text = user.UserName;
        GetTextMesh(Texts.UserLevelText).Text = $"Lv{user.Record.BestLevel}";
        GetTextMesh(Texts.UserInfoText).SayWords(string.Join('\n',
            Words.GetDynamicText("profile_totalhatches", $"{user.UnitCounter}"),
            Words.GetDynamicText("profile_mbr", $"{user.MutantBossData.Level}"),
            Words.GetDynamicText("profile_contest_voted", $"{user.Record.ContestGetVotes}")));
        GetObject(Objects.UnitImage).Get<UI_UnitImage>()!.SetUnitInfo(user.Skin);
        ShowTribe(tribe);
        ShowBadges(user);
        GetButton(Buttons.ReportBtn).Object.Active = user.Id != Me.Id;
    }

    void ShowTribe(TribeData? tribe)
    {
        _tribeId = tribe?.Id ?? "";
        var symbol = GetObject(Objects.UI_TribeSymbol);
        GetTextMesh(Texts.Profile_TribeSoon).Object.Active = tribe == null;
        GetTextMesh(Texts.Profile_TribeName).Object.Active = symbol.Parent!.Active = tribe != null;
        if (tribe == null) return;
        symbol.Get<UI_TribeSymbol>()!.SetSymbolData(tribe.Symbol);
        GetTextMesh(Texts.Profile_TribeName).Text = $"<size=110%><color=#5C5C5C>[{tribe.Tag}]</color></size>\n{TextUtils.Unmarked(tribe.Name)}";
    }

    /// <summary>Badges are numbered from 1 in the order of their list.</summary>
    void ShowBadges(User user)
    {
        foreach (var (i, place) in GetImage(Images.BadgeBGBtn).Object.Children.Index())
        {
            var medal = i < user.SelectMedals.Count ? user.Medals.ElementAtOrDefault(user.SelectMedals[i] - 1) : null;
            var badge = place.Child(0)!;
            badge.Active = medal != null;
            if (medal != null) badge.Get<Image>()!.Sprite = Pictures.GetMedalData(medal.Type)?.GetIcon((int)medal.Tier);
        }
    }

    public void TribeInfo()
    {
        if (_tribeId != "") OpenTribe(_tribeId);
    }
}
