namespace Game;

public partial class Contest_Main_Popup
{
    const int Sunday = 0, Saturday = 6, Middle = 2;

    /// <summary>However close it is, one who goes on is seen to, and one who drops out too.</summary>
    const float LeastPassing = 0.85f, MostFailing = 0.8f;

    static readonly string[] _places = ["Gold", "Silver", "Bronze"];

    void RefreshMenu(ContestInfo contest)
    {
        var (day, own) = (contest.Day, contest.Entry);
        GetObject(Objects.Result).Active = day == Sunday;
        GetObject(Objects.Final).Active = day == Saturday;
        GetTextMesh(Texts.NoEntry).Object.Active = own == null && day is not (Sunday or Saturday);
        GetTextMesh(Texts.NoEntry).Say(day == 1 ? "contest_noti_mon_info" : "contest_noentry");
        GetObject(Objects.Profile).Active = own != null && day is not (Sunday or Saturday);
        GetButton(Buttons.VoteButton).Object.Active = day != Sunday;
        GetButton(Buttons.VoteButton).Object.Part("Wait").Active = day < 2;
        GetButton(Buttons.VoteButton).ShowReady(contest.IsCanVote());
        GetTextMesh(Texts.VoteTitleText).Say("contest_vote", $"{Math.Max(1, contest.GetRound())}");
        ShowApplication(own == null && day == 1);
        if (day == Sunday) ShowWinners(contest.TopRankers);
        else if (day == Saturday) ShowFinal(contest);
        else if (own != null) ShowProfile(contest, own);
    }

    void ShowApplication(bool isOpen)
    {
        var button = GetButton(Buttons.ApplicationButton).Object;
        button.Active = isOpen;
        var looks = Me.Collections.TotalCount();
        button.Part("Available").Active = looks >= ContestInfo.LooksToEnter;
        var collect = button.Part("Collect");
        collect.Active = looks < ContestInfo.LooksToEnter;
        collect.GetInChildren<Label>(inactive: true)!.Say("contest_application_collect", $"{looks}");
    }

    /// <summary>Without three winners, places stay empty.</summary>
    void ShowWinners(List<EntryInfo> winners)
    {
        var votes = winners.Sum(winner => winner.Votes_5);
        foreach (var (i, place) in _places.Index())
        {
            var winner = winners.ElementAtOrDefault(i);
            Part<UI_UnitImage>($"{place}UnitImage").Object.Active = winner != null;
            Part<UI_UnitImage>($"{place}UnitImage").SetUnitInfo(winner?.Skin);
            void Say(string part, string text) => Part<Label>($"Result{place}{part}").Text = text;
            Say("Name", winner?.UserName ?? "");
            Say("Percent", winner == null ? "" : $"{(votes == 0 ? 0 : 100f * winner.Votes_5 / votes):F0}%");
        }
    }

    void ShowProfile(ContestInfo contest, EntryInfo own)
    {
        var (hasBegun, isOut) = (contest.Day > 1, contest.IsDrop());
        Part<UI_UnitImage>("ProfileUnitImage").SetColorWithUnit(own.Skin, isOut ? Dim : Color.White);
        GetTextMesh(Texts.ZorvikNameText).Text = Me.UserName;
        GetObject(Objects.ProfileWait).Active = !hasBegun;
        GetObject(Objects.ProfileDrop).Active = hasBegun && isOut;
        GetObject(Objects.ProfileEntry).Active = hasBegun && !isOut;
        GetTextMesh(Texts.LastRankText).Text = $"{own.Rank}";
        GetImage(Images.LastRound).Sprite = Pictures.GetContestRoundSprite(own.Round - 1);
        GetImage(Images.NextRound).Sprite = Pictures.GetContestRoundSprite(contest.GetRound());

        var rank = own.Rank == 0 ? contest.TotalEntryCount : own.Rank;
        GetTextMesh(Texts.MyRankText).Text = $"{rank}";
        GetTextMesh(Texts.PassText).Text = $"{contest.RoundPassValue}";
        var share = RankShare(rank, contest.RoundPassValue, contest.TotalEntryCount);
        GetImage(Images.RankGauge).Fill = share;
        GetImage(Images.RankCurrent).Object.Rect!.AnchoredPosition = new Vector2(GetImage(Images.RankGauge).Object.Rect!.Width * share, 0);
    }

    public static float RankShare(int rank, int pass, int entries)
    {
        var share = entries == 0 ? 0 : (float)(entries - rank) / entries;
        return rank <= pass ? Math.Max(share, LeastPassing) : Math.Min(share, MostFailing);
    }

    /// <summary>The player's favourite stands in the middle, in the light.</summary>
    void ShowFinal(ContestInfo contest)
    {
        var finalists = contest.TopRankers.ToList();
        var pick = finalists.FindIndex(entry => entry.UserId == contest.FinalRoundEntryId);
        if (pick >= 0 && finalists.Count > Middle) Util.Swap(finalists, pick, Middle);
        GetImage(Images.FinalLight).Object.Active = pick >= 0;
        GetObject(Objects.FinalSelf).Active = false;
        for (var i = 0; i < 5; i++)
        {
            var figure = Part<UI_UnitImage>($"FinalUnitImage{i}");
            figure.Object.Active = i < finalists.Count;
            if (i >= finalists.Count) continue;
            figure.SetColorWithUnit(finalists[i].Skin, pick < 0 || i == Middle ? Color.White : Dim);
            if (finalists[i].UserId != Me.Id) continue;
            GetObject(Objects.FinalSelf).Active = true;
            GetObject(Objects.FinalSelf).SetParent(figure.Object, keepWorld: false);
        }
    }
}
