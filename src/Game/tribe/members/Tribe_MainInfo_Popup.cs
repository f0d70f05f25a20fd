namespace Game;

/// <summary>The player's own tribe, and the way to all that its members can do.</summary>
public class Tribe_MainInfo_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, MembersBtn, ApplicationReviewBtn, SettingBtn, TribeListBtn, QuitBtn, ReplaceLeaderBtn, AnnouncementBtn, GiftBtn }
    public enum Images { TouchGuard, ApplicationReddot, AnnouncementReddot }

    public enum Texts
    {
        TribeNameText, Master, Power, Members, Language, MasterNameText, PowerText, MembersText, LanguageText, TribeAnnouncementText, TribeQuitText,
    }

    UI_TribeSymbol _symbol = null!;
    SceneObject _mainSet = null!, _loading = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _symbol = Object.GetInChildren<UI_TribeSymbol>(inactive: true)!;
        (_mainSet, _loading) = (Part("MainSet"), Part("LoadingImage"));
        foreach (var (label, key) in new[] { (Texts.Master, "master"), (Texts.Power, "power"), (Texts.Members, "members"), (Texts.Language, "language") })
            GetTextMesh(label).SayWords(Words.Heading(key));

        GetButton(Buttons.MembersBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_Members_Popup>());
        GetButton(Buttons.ApplicationReviewBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_ApplicationReview_Popup>());
        GetButton(Buttons.SettingBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_Setting_Popup>());
        GetButton(Buttons.TribeListBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_TribeList_Popup>());
        GetButton(Buttons.GiftBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_Gift_Popup>());
        GetButton(Buttons.GiftBtn).Get<UIRedDotHandler>()!.Init(() => Tribe?.CanClaimAvailableGift() == true, GameObserverType.Data.tribe);
        GetButton(Buttons.AnnouncementBtn).AddButtonEvent(ReadAnnouncement);
        GetButton(Buttons.QuitBtn).AddButtonEvent(QuitOrDestroyTribe);
        GetButton(Buttons.ReplaceLeaderBtn).AddButtonEvent(ReplaceLeader);
    }

    public override void Init()
    {
        base.Init();
        (_loading.Active, _mainSet.Active) = (true, false);
        // Nobody turns away while the map is open behind.
        var isOnMap = Services.Game.PlayType == Define.PlayType.Tribe;
        (GetButton(Buttons.QuitBtn).Object.Active, Part("QuitHint").Active) = (!isOnMap, isOnMap);
        Follow(SettingTribeData);
    }

    /// <summary>Sent away, and hears of it here first.</summary>
    protected override void Leave()
    {
        UI.CloseAllPopupUI();
        UI.ShowTextNotify("tribe_sent_away");
    }

    void SettingTribeData(TribeData _tribeData)
    {
        (_loading.Active, _mainSet.Active) = (false, true);
        _symbol.SetSymbolData(_tribeData.Symbol);
        GetTextMesh(Texts.TribeNameText).Text = _tribeData.GetTribeTagAndNameToString();
        GetTextMesh(Texts.MasterNameText).Text = _tribeData.GetMasterName() ?? "";
        GetTextMesh(Texts.PowerText).Text = $"{_tribeData.GetPower()}";
        GetTextMesh(Texts.MembersText).Text = $"{_tribeData.GetMemberCount()}/{TribeData.MaxMember}";
        GetTextMesh(Texts.LanguageText).Text = TextUtils.GetLanguage(_tribeData.Language);
        GetTextMesh(Texts.TribeAnnouncementText).Quote(_tribeData.Notice, "tribe_announcement_empty");

        GetImage(Images.ApplicationReddot).Object.Active = _tribeData.IsCanRecruitment() && _tribeData.ExistsPendingApplication();
        GetImage(Images.AnnouncementReddot).Object.Active = !Util.IsCheckedTribeAnnouncement();
        GetTextMesh(Texts.TribeQuitText).Say(Services.Tribe.IsMaster ? "tribe_destroy" : "tribe_quit");
        GetButton(Buttons.ApplicationReviewBtn).Object.Active = _tribeData.IsCanRecruitment();
        GetButton(Buttons.SettingBtn).Object.Active = _tribeData.IsMasterOrSubMaster();
        GetButton(Buttons.ReplaceLeaderBtn).Object.Active = !Services.Tribe.IsMaster && _tribeData.GetLeaderInactiveValue_Day() > Define.LeaderInactiveValue;
    }

    void ReadAnnouncement()
    {
        UI.ShowPopupUI<Tribe_Announcement_Popup>();
        Settings.TribeAnnouncement = Tribe?.Notice ?? "";
        GetImage(Images.AnnouncementReddot).Object.Active = false;
    }

    void QuitOrDestroyTribe()
    {
        if (Services.Tribe.IsMaster && Tribe!.GetMemberCount() > 1) UI.ShowTextNotify("tribe_destroy_fail");
        else if (!Services.Tribe.IsMaster && DataRepository.Event.IsValid(EventType.TribalClash)) UI.ShowTextNotify("tribe_quit_not_available");
        else UI.ShowPopupUI<Tribe_QuitCheck_Popup>().SetPopupType_QuitOrDestroy(Services.Tribe.IsMaster);
    }

    void ReplaceLeader()
    {
        KeepGuard(true);
        Api.ReplaceLeader().OnResult((ok, reply) =>
        {
            if (IsAlive) KeepGuard(false);
            if (ok) Services.Tribe.ApplyTribeData(reply);
        });
    }

    public override void Exit()
    {
        base.Exit();
        UI.OnCloseAction();
    }
}
