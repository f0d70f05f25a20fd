namespace Game;

/// <summary>The weekly contest of looks. What it shows follows the day: entries, four rounds, the final, and the winners on Sunday.</summary>
public partial class Contest_Main_Popup : ContestPopup
{
    public enum Buttons { ApplicationButton, VoteButton, ResultButton, TipBtn, ChangeEntryBtn }
    public new enum Images { ScheduleProgress, ScheduleIcon, RankGauge, RankCurrent, NextRound, LastRound, FinalLight }
    public enum Texts
    {
        VoteTitleText, ScheduleTimeText, PassText, MyRankText, ZorvikNameText, NoEntry, LastRankText,
        ScheduleSunText, ScheduleMonText, ScheduleTueText, ScheduleWedText, ScheduleThuText, ScheduleFriText, ScheduleSatText,
    }
    public enum Objects { MainBody, LoadingImage, CurrentSchedule, Profile, ProfileEntry, ProfileDrop, ProfileWait, Result, Final, FinalSelf }

    /// <summary>What is shown belongs to this one.</summary>
    DayOfWeek _day;

    /// <summary>From Sunday.</summary>
    [FromTemplate] Sprite[] _scheduleSpr = [];

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ChangeEntryBtn).AddButtonEvent(Choose);
        GetButton(Buttons.ApplicationButton).AddButtonEvent(Apply);
        GetButton(Buttons.VoteButton).AddButtonEvent(Vote);
        GetButton(Buttons.ResultButton).AddButtonEvent(() =>
        {
            if (!ShowResult()) UI.ShowTextNotify("contest_noti_null_claim");
        });
        GetButton(Buttons.TipBtn).AddTipEvent<Tip_Contest_Popup>();
        for (var day = DayOfWeek.Sunday; day <= DayOfWeek.Saturday; day++) TextUtils.ShowDay(DayText((int)day), day);
    }

    Label DayText(int day) => GetTextMesh(Texts.ScheduleSunText + day);

    public override void Init()
    {
        base.Init();
        GetObject(Objects.MainBody).Active = false;
        if (IsCounting)
        {
            ShowCounting();
            return;
        }
        ContestApi();
        this.SetListener(GameObserverType.Game.TIMER, OnTime);
        this.SetListener(GameObserverType.Game.ON_CONTEST_UPDATE, ContestApi);
    }

    public void ContestApi()
    {
        _day = TimeManager.CurrentTime.DayOfWeek;
        GetObject(Objects.LoadingImage).Active = true;
        Ask(Api.GetContestData(), reply =>
        {
            if (reply["contestInfo"]?.ToObject<ContestInfo>() is not { } contest) return;
            _contestInfo = contest;
            GetObject(Objects.LoadingImage).Active = false;
            GetObject(Objects.MainBody).Active = true;
            OnTime();
            RefreshSchedule(contest);
            RefreshMenu(contest);
            AlertRound(contest);
            if (contest.Decided.IsShowResult) ShowResult();
        });
    }

    /// <summary>The time until the day's votes are counted.</summary>
    void OnTime()
    {
        var (today, now) = (Util.ZeroTime(TimeManager.CurrentTime), TimeManager.CurrentTime);
        if (_contestInfo == null) return;
        if (now.DayOfWeek != _day && !IsGuarded)
        {
            // The next round has begun, and whatever was opened belongs to the last one.
            UI.CloseAbove(this);
            ContestApi();
            return;
        }
        var close = today + ContestInfo.Closing;
        GetImage(Images.ScheduleIcon).Sprite = _scheduleSpr[(int)now.DayOfWeek];
        GetTextMesh(Texts.ScheduleTimeText).Text = Util.ToTimerTextFormat(Math.Max(0, (long)(close - now).TotalSeconds));
        GetImage(Images.ScheduleProgress).Fill = (float)Math.Clamp((now - today) / (close - today), 0.04, 1);
    }

    void RefreshSchedule(ContestInfo contest)
    {
        for (var day = 0; day < 7; day++) DayText(day).Object.Active = day != contest.Day;
        GetObject(Objects.CurrentSchedule).SetParent(DayText(contest.Day).Object.Parent, keepWorld: false);
        Part<UI_UnitImage>("CurrentUnitImage").SetUnitInfo(contest.Entry?.Skin);
    }

    /// <summary>Once a day, whoever takes part hears how it went.</summary>
    static void AlertRound(ContestInfo contest)
    {
        if (Settings.IsShowContestResult != 0 || contest.Entry is not { } own) return;
        Settings.IsShowContestResult = 1;
        if (contest.Day is 3 or 4 or 5 || contest.Day == 6 && own.Round > 3) UI.ShowPopupUI<Contest_Alert_Popup>().Setting(contest);
    }

    static bool ShowResult()
    {
        if (_contestInfo?.Decided is not { } contest || !ContestUtil.HasRank(contest.ClaimType) && !ContestUtil.HasVote(contest.ClaimType)) return false;
        UI.ShowPopupUI<Contest_Result_Popup>().Setting(contest);
        return true;
    }

    // --- What can be done

    void Apply()
    {
        if (Me.Collections.TotalCount() >= ContestInfo.LooksToEnter) Choose();
        else UI.ShowTextNotify("contest_application_collect_noti");
    }

    public void Choose()
    {
        var picker = UI.ShowPopupUI<UnitChoose_Popup>();
        picker.SetChooseType(Define.ChooseType.Contest);
        picker.SetChooseMode(isMultiMode: false);
        picker.SetSkin(UnitChoose_Popup.Skin.Contest);
    }

    static void Vote()
    {
        if (_contestInfo!.Day < 2) UI.ShowTextNotify("contest_vote_wait");
        else if (_contestInfo.IsCanVote()) UI.ShowPopupUI<Contest_Vote_Popup>();
        else UI.ShowTextNotify("contest_vote_limit");
    }
}
