namespace Server;

/// <summary>The contest of looks: entries on Monday, votes until Saturday, and the winners on Sunday.</summary>
public static class ContestOperations
{
    const int VoteReward = 10, PickReward = 5000;

    const string Name = "help_contest";

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["contest/enter"] = Open(Show);
        api["contest/submit"] = Open(Submit);
        api["contest/get-candidates"] = Open(SendCandidates);
        api["contest/vote"] = Open(Vote);
        api["contest/prev-result"] = SendWinners;
    }

    static Operation Open(Operation operation) => call =>
    {
        if (ContestInfo.IsCounting(call.Now)) call.Send("calculating", true);
        else operation(call);
    };

    static int Today(Call call) => ContestWeek.IdOf(call.Now);

    static ContestWeek Week(Call call) => ContestWeek.Of(call.Desk, Today(call), call.Now);

    static ContestNote NoteOf(Call call)
    {
        if (call.Notes.Contest is { } note && note.Id == Today(call)) return note;
        call.Notes.LastContest = call.Notes.Contest;
        return call.Notes.Contest = new() { Id = Today(call) };
    }

    static void Show(Call call)
    {
        var (info, note) = (Describe(call), NoteOf(call));
        if (info.State != ContestState.Awards && call.Notes.LastContest is { } last && ContestWeek.IsOver(last.Id, call.Now))
            (info.Last, note) = (DescribeEnd(call, last), last);
        var end = info.Decided;
        end.IsShowResult = end.ClaimType != ContestClaimType.NONE && !note.HasSeenResult;
        note.HasSeenResult |= end.IsShowResult;
        call.Send("contestInfo", info);
    }

    static ContestInfo DescribeEnd(Call call, ContestNote note)
    {
        var week = ContestWeek.Of(call.Desk, note.Id, call.Now);
        return new()
        {
            ContestId = note.Id,
            Entry = week.Entries.Find(entry => entry.UserId == call.Player.Id),
            TopRankers = week.Best,
            ClaimType = ClaimsOf(week, call.Player.Id, note),
        };
    }

    static ContestInfo Describe(Call call)
    {
        var (week, note, state) = (Week(call), NoteOf(call), ContestWeek.StateAt(call.Now));
        var info = new ContestInfo
        {
            ContestId = note.Id,
            Entry = week.Entries.Find(entry => entry.UserId == call.Player.Id),
            State = state,
            TotalEntryCount = week.Entries.Count,
            TopRankers = week.Best,
            BanParts = ContestWeek.BannedIn(note.Id),
            VoteCount_Round1 = note.Votes[0],
            VoteCount_Round2 = note.Votes[1],
            VoteCount_Round3 = note.Votes[2],
            VoteCount_Round4 = note.Votes[3],
            FinalRoundEntryId = note.Pick,
            ClaimType = state == ContestState.Awards ? ClaimsOf(week, call.Player.Id, note) : ContestClaimType.NONE,
        };
        info.RoundPassValue = week.PassValue(info.GetRound());
        return info;
    }

    /// <summary>A creature that may not take part changes nothing. A second one takes the place of the first.</summary>
    static void Submit(Call call)
    {
        var (id, unitId) = (call.Body.Int("contestId"), call.Body.Int("unitId"));
        if (id != Today(call) || ContestWeek.StateAt(call.Now) != ContestState.Application || call.Player.Collections.TotalCount() < ContestInfo.LooksToEnter
            || call.Player.UnitDatas.Find(unit => unit.Id == unitId) is not { Status.Skin: var look } || !ContestUtil.IsSpecial(look)
            || !ContestUtil.Check(look, ContestWeek.BannedIn(id)).All(passes => passes)) return;
        Week(call).Enter(id, call.Player, look, call.Now);
        NoteOf(call);
    }

    static bool MayGetVotes(EntryInfo entry, int round, User from) => entry.Round >= round && (round == ContestWeek.FinalRound || entry.UserId != from.Id);

    static void SendCandidates(Call call)
    {
        var round = Describe(call).GetRound();
        var entries = Week(call).Entries.FindAll(entry => round > 0 && MayGetVotes(entry, round, call.Player)).ToArray();
        Random.Shared.Shuffle(entries);
        call.Send("candidates", entries.Take(ContestInfo.Candidates));
    }

    /// <summary>A vote too many, or one that comes too late, is not counted. The reply tells how things stand.</summary>
    static void Vote(Call call)
    {
        var (info, note, id) = (Describe(call), NoteOf(call), call.Body.Text("userId"));
        var round = info.GetRound();
        if (call.Body.Int("round") == round && call.Body.Int("contestId") == note.Id && info.IsCanVote()
            && Week(call).Entries.Find(entry => entry.UserId == id && MayGetVotes(entry, round, call.Player)) is { } chosen)
        {
            chosen.AddVotes(round, 1);
            if (round == ContestWeek.FinalRound) note.Pick = id;
            else note.Votes[round - 1]++;
            call.Player.Record.ContestVoteCount++;
            Goods.Give(call.Document!, new Item(Define.ItemType.Ammonite, VoteReward));
        }
        foreach (var (index, votes) in note.Votes.Index()) call.Send($"VoteCount_Round{index + 1}", votes);
        call.Send("FinalRoundEntryId", note.Pick);
        call.Include(nameof(User.Inventory));
    }

    // --- The end

    static void SendWinners(Call call)
    {
        var (now, id) = (call.Now, Today(call));
        if (!ContestWeek.IsOver(id, now)) id = ContestWeek.IdOf(now.AddDays(-7));
        call.Send("ContestResult", new ContestResult { Id = id, Winners = ContestWeek.Of(call.Desk, id, now).Best });
    }

    static ContestClaimType ClaimsOf(ContestWeek week, string player, ContestNote note)
    {
        var (own, pick) = (week.Best.FindIndex(entry => entry.UserId == player), week.Best.FindIndex(entry => entry.UserId == note.Pick));
        var claims = own < 0 ? ContestClaimType.NONE : (ContestClaimType)((int)ContestClaimType.RANK1 << own);
        if (pick >= 0) claims |= (ContestClaimType)((int)ContestClaimType.VOTE_SEL1 << pick);
        return pick == 0 ? claims | ContestClaimType.VOTE_REWARD : claims;
    }

    /// <summary>Pays for the last contest in which the player took part, once it is over.</summary>
    public static void PayOut(Desk desk, PlayerDocument document, DateTimeOffset now)
    {
        if (document.Notes.Contest is not { IsPaid: false } note || !ContestWeek.IsOver(note.Id, now)) return;
        note.IsPaid = true;
        var (player, week) = (document.Player, ContestWeek.Of(desk, note.Id, now));
        if (week.Entries.Find(entry => entry.UserId == player.Id) is { } own)
        {
            player.Record.ContestGetVotes += own.Votes_1 + own.Votes_2 + own.Votes_3 + own.Votes_4 + own.Votes_5;
            if (own.Round == ContestWeek.FinalRound) Mail.Send(player, Define.ItemType.Ammonite, ContestInfo.Prizes[own.Rank - 1], Name);
        }
        if (note.Pick != "" && week.Best[0].UserId == note.Pick) Mail.Send(player, Define.ItemType.Ammonite, PickReward, Name);
    }
}
