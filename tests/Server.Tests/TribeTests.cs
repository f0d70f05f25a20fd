namespace Server.Tests;

/// <summary>Several players of one tribe, each with a game of their own.</summary>
[Collection(nameof(TimeManager))]
public sealed class TribeTests : IDisposable
{
    readonly TestClock _clock = new();
    readonly DateTimeOffset _now = TimeManager.CurrentTime;
    readonly Desk _desk = new();

    /// <summary>Who is told of the last deed.</summary>
    IEnumerable<string> _told = [];

    public TribeTests()
    {
        _ = new Workshop();
        // Otherwise the neighbours would come and join.
        _desk.Add("", new TribeLife { Until = DateTimeOffset.MaxValue.AddYears(-1) });
    }

    public void Dispose() => _clock.Dispose();

    PlayerDocument Player(string name, int level = 80)
    {
        var document = new PlayerDocument(NewPlayers.Make(name, name, new Envelope(name, "1.0", "device", "identity", 0, null, new Body([]))), name);
        document.Player.CreatedDate = _now.AddDays(-30);
        document.Player.Record.BestLevel = level;
        _desk.Add(document);
        return document;
    }

    JObject Do(PlayerDocument player, string path, object? body = null, string? tribe = null, DateTimeOffset? at = null, Desk? desk = null)
    {
        var sender = new Envelope(player.Player.Id, "1.0", "device", "identity", 0, tribe ?? player.Player.TribeId,
            new Body(JObject.FromObject(body ?? new { })));
        var call = new Call(sender, "identity", player, at ?? _now, desk ?? _desk);
        Operations.All[path](call);
        _told = call.Unaware.Order();
        return Json.ReadObject(call.Finish());
    }

    Tribe Found(PlayerDocument leader, string name = "Fern Nest", string tag = "FN", int application = 1)
    {
        var data = new TribeData
        {
            Name = name, Tag = tag, ApplyInfo = "Come in", Language = 0,
            RecruitCondition = new() { IsInstantJoin = application, BestLevelLimit = 60 },
        };
        var reply = Do(leader, "tribe/create", new { data });
        Assert.Equal(name, (string?)reply["tribe"]?["Name"]);
        return _desk.Find<Tribe>(leader.Player.TribeId!)!;
    }

    [Fact]
    public async Task Of_those_who_want_a_name_at_the_same_moment_one_gets_it()
    {
        await using var database = new Database(Path.Combine(TemporaryFolder.Make(), "game.db"));
        var archive = new Archive(database);
        string[] founders = ["ada", "ben", "cyr", "dan", "eve", "fay"];
        await archive.Change(desk =>
        {
            desk.Add("", new TribeLife { Until = _now });
            foreach (var founder in founders) desk.Add(Player(founder));
            return 0;
        });
        var data = new TribeData { Name = "Fern Nest", Tag = "FN", RecruitCondition = new() };
        await Task.WhenAll(founders.Select(founder => Task.Run(() =>
            archive.Change(desk => Do(desk.Find(founder)!, "tribe/create", new { data }, desk: desk)))));
        Assert.Single(new Desk(archive).All<Tribe>());
    }

    [Fact]
    public void The_others_hear_of_whatever_changes_in_their_tribe()
    {
        var (ada, ben, cyr) = (Player("ada"), Player("ben"), Player("cyr"));
        var id = Found(ada).Data.Id;
        void Hear(string who, PlayerDocument player, string path, object? body = null)
        {
            Do(player, path, body);
            Assert.Equal(who, string.Join(' ', _told));
        }

        Hear("ada", ben, "tribe/apply", new { id, text = "" });
        Hear("ben", ada, "tribe/approve", new { id = "ben" });
        Do(ada, "tribe/invite", new { id = "cyr" });
        Hear("ada ben", cyr, "tribe/enter", new { id });
        Hear("ben cyr", ada, "tribe/edit-role", new { id = "ben", role = TribeRole.Builder });
        Hear("ben cyr", ada, "tribe/edit-profile", new { type = "notice", edit = "Bring snacks" });
        const string pack = "zorvik_bone_pack_2";
        _desk.Add("gift", new Sale { Product = pack });
        Hear("ada cyr", ben, "user/iap-buy", new { key = pack, transactionId = "gift" });
        Hear("", ada, "tribe/get");
        Hear("ben cyr", ada, "tribe/banish", new { id = "cyr" });
        Hear("ada", ben, "tribe/leave");
    }

    [Theory]
    [InlineData("Moss Nest", true)]
    [InlineData("काली नदी", true)]
    [InlineData("Fern Nest\u3164", false)]
    [InlineData("Fern  Nest", false)]
    [InlineData("FERN NEST", false)]
    public void A_tribe_is_called_what_can_be_read_and_looks_like_no_other(string name, bool isFree)
    {
        Found(Player("ada")).Data.Name = "Fern Nest";
        Assert.Equal(isFree, (bool)Do(Player("ben"), "tribe/verify-name", new { name })["valid"]!);
    }

    [Fact]
    public void Strangers_read_what_a_tribe_tells_them_and_not_its_news()
    {
        var ada = Player("ada");
        var id = Found(ada).Data.Id;
        Do(ada, "tribe/edit-profile", new { type = "notice", edit = "We meet\nat the oak" });
        Do(ada, "tribe/edit-profile", new { type = "applyInfo", edit = "Come in" });
        var shown = Do(Player("ben"), "tribe/get-info", tribe: id)["tribe"]!;
        Assert.Equal(("Come in", ""), ((string?)shown["ApplyInfo"], (string?)shown["Notice"]));
        Assert.Equal("We meet\nat the oak", (string?)Do(ada, "tribe/get")["tribe"]!["Notice"]);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void A_tribe_asks_for_incubators_as_players_count_them(int upgrades, bool isWanted)
    {
        var ben = Player("ben");
        ben.Player.IncubatorLevel = upgrades;
        var tribe = Found(Player("ada"));
        tribe.Data.RecruitCondition.IncubatorLevelLimit = 3;
        Assert.Equal(isWanted, tribe.Wants(ben.Player));
    }

    [Fact]
    public void A_tribe_grows_changes_hands_and_ends()
    {
        var (ada, ben, cyr) = (Player("ada"), Player("ben"), Player("cyr", level: 55));
        var tribe = Found(ada);
        var id = tribe.Data.Id;

        Assert.Equal("hasTribe", (string?)Do(ada, "tribe/create", new { data = new TribeData { Name = "Other", Tag = "OT" } })["exception"]);
        Assert.Single(Do(ben, "tribe/search", new { text = "fern", sort = 1, language = 99, joinable = true, bestLevel = 80, incubatorLevel = 0 })["results"]!);
        Assert.NotNull(Do(ben, "tribe/enter", new { id })["GaveNothing"]);
        Assert.NotNull(Do(cyr, "tribe/apply", new { id, text = "" })["GaveNothing"]);

        Do(ben, "tribe/apply", new { id, text = "Let me in" });
        Assert.Single(Do(ben, "tribe/get-applies")["results"]!);
        for (var taps = 0; taps < 2; taps++) Assert.Null(Do(ada, "tribe/approve", new { id = "ben" })["exception"]);
        Assert.Equal(id, (string?)Do(ben, "tribe/get")["tribe"]?["Id"]);

        // Invited, one needs neither the level nor an answer.
        Assert.True((bool)Do(ada, "tribe/invite", new { id = "cyr" })["invite"]!);
        Assert.False((bool)Do(ada, "tribe/invite", new { id = "cyr" })["invite"]!);
        Assert.Single(Do(cyr, "tribe/recommend", new { language = 3 })["invites"]!);
        Assert.Single(Do(cyr, "tribe/search", new { text = "", sort = 1, language = 3, joinable = true })["invites"]!);
        Do(cyr, "tribe/enter", new { id });
        Assert.Equal(3, tribe.Members.Count);

        // Everybody sees whose they are.
        Assert.Equal("FN", (string?)Do(ben, "user/get-user", new { id = "cyr" })["userTribe"]?["Tag"]);
        Assert.Contains(Do(ben, "user/leaderBoard", new { type = 0 })["rankings"]!, row => (string?)row["UserId"] == "cyr" && (string?)row["TribeTag"] == "FN");

        Do(ada, "tribe/edit-role", new { id = "ben", role = TribeRole.SubMaster });
        Do(ben, "tribe/edit-role", new { id = "cyr", role = TribeRole.SubMaster });
        Assert.Equal((TribeRole.SubMaster, TribeRole.Normal), (tribe.Members["ben"].Role, tribe.Members["cyr"].Role));

        Do(ada, "tribe/transfer-leader", new { memberId = "ben" });
        Assert.Equal(("ben", TribeRole.Normal), (tribe.Data.Master, tribe.Members["ada"].Role));
        Do(ada, "tribe/usurpation");
        Assert.Equal("ben", tribe.Data.Master);
        tribe.Members["ben"].LastActiveDate = _now.AddDays(-8).AddMinutes(-1);
        Do(ada, "tribe/usurpation");
        Assert.Equal("ada", tribe.Data.Master);

        Do(ada, "tribe/banish", new { id = "ben" });
        Assert.Equal("isOutTribe", (string?)Do(ben, "tribe/banish", new { id = "ada" }, tribe: id)["exception"]);
        Assert.Equal("cannotJoin", (string?)Do(ben, "tribe/apply", new { id, text = "" })["exception"]);

        Assert.Equal(id, (string?)Do(ada, "tribe/disband")["TribeId"]);
        Do(cyr, "tribe/leave");
        Do(ada, "tribe/disband");
        Assert.Null(_desk.Find<Tribe>(id));
        Assert.Equal("cannotJoin", (string?)Do(ada, "tribe/create", new { data = new TribeData { Name = "Again", Tag = "AG" } })["exception"]);
        MemberEvent[] told =
        [
            MemberEvent.Left, MemberEvent.Left, MemberEvent.Banished,
            MemberEvent.BecameMaster, MemberEvent.BecameMaster, MemberEvent.BecameSubMaster,
        ];
        Assert.Equal(told, tribe.Logs.Take(6).Select(log => (MemberEvent)log.InfoTypeIndex));
    }

    /// <summary>Each path, with those who may use it.</summary>
    public static TheoryData<string, object, TribeRole[]> Rights => new()
    {
        { "tribe/approve", new { id = "guest" }, [TribeRole.Master, TribeRole.SubMaster, TribeRole.Recruiter] },
        { "tribe/reject", new { id = "guest" }, [TribeRole.Master, TribeRole.SubMaster, TribeRole.Recruiter] },
        { "tribe/invite", new { id = "friend" }, [TribeRole.Master, TribeRole.SubMaster] },
        { "tribe/banish", new { id = "mate" }, [TribeRole.Master, TribeRole.SubMaster] },
        { "tribe/edit-role", new { id = "mate", role = TribeRole.Builder }, [TribeRole.Master, TribeRole.SubMaster] },
        { "tribe/edit-role", new { id = "mate", role = TribeRole.SubMaster }, [TribeRole.Master] },
        { "tribe/transfer-leader", new { memberId = "mate" }, [TribeRole.Master] },
        { "tribe/edit-profile", new { type = "notice", edit = "Hello" }, [TribeRole.Master, TribeRole.SubMaster] },
        { "tribe/edit-profile", new { type = "recruit", edit = new TribeRecruitmentCondition() }, [TribeRole.Master, TribeRole.SubMaster] },
        { "tribe/donation", new { items = new Dictionary<string, int> { ["Metal"] = 3 } }, Enum.GetValues<TribeRole>() },
    };

    [Theory, MemberData(nameof(Rights))]
    public void What_a_role_may_not_do_changes_nothing(string path, object body, TribeRole[] may)
    {
        foreach (var role in Enum.GetValues<TribeRole>())
        {
            _desk.Drop();
            _desk.Add("", new TribeLife { Until = DateTimeOffset.MaxValue.AddYears(-1) });
            var (leader, mate, guest, actor) = (Player("leader"), Player("mate"), Player("guest"), Player("actor"));
            Player("friend");
            var tribe = Found(leader);
            foreach (var member in new[] { mate, actor }) Belonging.Join(_desk, tribe, member.Player, _now);
            if (role == TribeRole.Master) tribe.SetMaster(tribe.Members["actor"]);
            else tribe.Members["actor"].Role = role;
            Do(guest, "tribe/apply", new { id = tribe.Data.Id, text = "" });
            actor.Player.Inventory[Define.ItemType.Metal] = 5;
            var before = Records.Write(tribe);
            Do(actor, path, body);
            Assert.True(may.Contains(role) != (before == Records.Write(tribe)), $"{role}");
        }
    }

    [Fact]
    public void Gifts_points_and_changes_of_name_are_paid_and_given_once()
    {
        var (ada, ben) = (Player("ada"), Player("ben"));
        var tribe = Found(ada, application: 0);
        Do(ben, "tribe/enter", new { id = tribe.Data.Id });
        GivingOperations.AddGift(tribe, 5, "pack", "ada", _now.AddSeconds(1));
        GivingOperations.AddGift(tribe, 5, "pack", "ada", _now.AddSeconds(-1));
        var gift = tribe.Data.Gifts[0].Id;
        var later = _now.AddMinutes(1);
        Assert.NotNull(Do(ben, "tribe/gift-claim", new { id = gift }, at: later)["reward"]);
        Assert.NotNull(Do(ben, "tribe/gift-claim", new { id = gift }, at: later)["GaveNothing"]);
        Assert.Throws<Refusal>(() => Do(ben, "tribe/gift-claim", new { id = tribe.Data.Gifts[1].Id }, at: later));
        Assert.NotNull(Do(ada, "tribe/gift-claim", new { id = gift }, at: later.AddDays(1))["GaveNothing"]);

        tribe.Data.RewardChest.Exp = 320;
        for (var taps = 0; taps < 2; taps++) Do(ben, "tribe/chest-claim", new { level = 2 });
        Assert.Equal((2, 2), (ben.Player.ClaimedChest, tribe.Members["ben"].ClaimedChest));
        Assert.Equal(1 + DataRepository.Instance.Tribes.TribeSpecialGiftRewardTable.Where(row => row.Key <= 2).Sum(row => row.Value.Count),
            ben.Player.OtherRewardDatas.Count);

        ben.Player.Inventory[Define.ItemType.Metal] = 3000;
        Do(ben, "tribe/donation", new { items = new Dictionary<string, int> { ["Metal"] = 3000 } });
        Assert.Equal((30000, 3000, 0), (ben.Player.TribeDonation.Point, tribe.Data.Inventory[TribeItemType.Metal], ben.Player.GetItem(Define.ItemType.Metal)));
        Do(ben, "tribe/donation-shop", new { id = 1, amount = 10 });
        Assert.Equal(15000, ben.Player.TribeDonation.Point);
        Assert.Throws<Refusal>(() => Do(ben, "tribe/donation-shop", new { id = 1, amount = 1 }));

        ada.Player.Inventory[Define.ItemType.GoldTicket] = 15;
        foreach (var name in new[] { "One", "one", "one" }) Do(ada, "tribe/edit-profile", new { type = "name", edit = name });
        Assert.Equal(("one", 5), (tribe.Data.Name, ada.Player.GetItem(Define.ItemType.GoldTicket)));
        Assert.NotNull(Do(ada, "tribe/edit-profile", new { type = "name", edit = "Three" })["GaveNothing"]);
    }

    [Fact]
    public async Task A_friend_is_found_by_the_name_of_now_as_long_as_the_friend_plays()
    {
        var file = Path.Combine(TemporaryFolder.Make(), "game.db");
        await using var database = new Database(file);
        var archive = new Archive(database);
        await archive.Change(desk =>
        {
            desk.Add("", new TribeLife { Until = _now });
            desk.Add(Player("ada"));
            desk.Add(Player("ben"));
            return 0;
        });
        Task<string> Find(string name) => archive.Change(desk =>
            string.Join(' ', Do(desk.Find("ada")!, "tribe/search-users", new { name }, desk: desk)["users"]!.Select(user => user["UserId"])));

        Assert.Equal("ben", await Find("ben"));
        await archive.Change(desk => desk.Find("ben")!.Player.UserName = "Xylophon");
        Assert.Equal(("", "ben"), (await Find("ben"), await Find("xylo")));
        await database.Write(sql => sql.Execute("UPDATE player SET ban = 1 WHERE id = 'ben'"));
        Assert.Equal("", await Find("xylo"));
    }

    /// <summary>Whoever goes, or is sent away, has it by mail.</summary>
    [Theory]
    [InlineData("tribe/leave")]
    [InlineData("tribe/banish")]
    public void What_the_chest_has_brought_a_member_goes_along(string path)
    {
        var (ada, ben) = (Player("ada"), Player("ben"));
        var tribe = Found(ada);
        Belonging.Join(_desk, tribe, ben.Player, _now);
        tribe.Data.RewardChest.Exp = 320;
        Do(path == "tribe/leave" ? ben : ada, path, new { id = "ben" });
        Assert.Equal("", ben.Player.TribeId);
        Assert.NotEmpty(ben.Player.OtherRewardDatas);
    }

    /// <summary>Also to those who have no points of their own, but not to those who join the winners afterwards.</summary>
    [Fact]
    public void What_a_tribe_wins_goes_to_each_member_once()
    {
        _clock.Advance(new DateTimeOffset(2027, 1, 8, 12, 0, 0, TimeSpan.Zero) - _clock.GetUtcNow());
        var clash = DataRepository.Event.GetEventInValid(EventType.TribalClash)!;
        var (ada, ben, cyr, dan, eve) = (Player("ada"), Player("ben"), Player("cyr"), Player("dan"), Player("eve"));
        PlayerDocument[] all = [ada, ben, cyr, dan, eve];
        var winners = Found(ada, application: 0).Data.Id;
        foreach (var member in new[] { ben, cyr }) Do(member, "tribe/enter", new { id = winners });
        Found(dan, "Moss Hill", "MH");
        void Visit()
        {
            foreach (var player in all) Calendar.BringUpToNow(_desk, player, _clock.GetUtcNow());
        }

        Visit();
        foreach (var (player, score) in all.Zip([120, 90, 0, 200, 10])) player.Notes.Events.TribalClash!.Ranking.Score = score;
        _clock.Advance(clash.EndDate - _clock.GetUtcNow());
        Visit();
        Do(eve, "tribe/enter", new { id = winners });
        Visit();

        int RowOf(PlayerDocument player) =>
            Array.FindIndex([.. clash.MetaData.RankingData.BonusRewards!], row => row.Rewards == player.Notes.Events.TribalClash!.Ranking.BonusRewards);
        Assert.Equal([0, 0, 0, 1, -1], all.Select(RowOf));
        // Somebody with many points joins the second: the game still shows what each tribe has won.
        dan.Notes.Events.TribalClash!.Ranking.Score += 100;
        int RankOf(PlayerDocument player) => (int)Do(player, "event/tribe-rankings", new { eventId = clash.Id }, at: _clock.GetUtcNow())["myRank"]!;
        Assert.Equal((1, 2), (RankOf(ada), RankOf(dan)));
        foreach (var player in all)
        {
            var won = player.Notes.Events.TribalClash!.Ranking;
            int Tickets(Item[]? prizes) => (prizes ?? []).Where(item => item.Type == Define.ItemType.GoldTicket).Sum(item => item.Amount);
            Assert.Equal(Tickets(won.Rewards) + Tickets(won.BonusRewards),
                player.Player.OtherRewardDatas.Where(mail => mail.RewardType == (int)Define.ItemType.GoldTicket).Sum(mail => mail.RewardValue));
        }
    }

    /// <summary>The neighbours who come leave places for friends. What they have in one list they have in the other.</summary>
    [Fact]
    public void Neighbours_fight_for_a_tribe_as_its_players_do()
    {
        _desk.Drop();
        _desk.Add("", new World { Seed = 5, Begun = _clock.GetUtcNow() });
        var ada = Player("ada");
        var tribe = Found(ada, application: 0);
        while (!DataRepository.Event.IsOngoing(EventType.TribalClash))
        {
            _clock.Advance(TimeSpan.FromDays(1));
            Calendar.BringUpToNow(_desk, ada, _clock.GetUtcNow());
            PlayedTribes.BringUpToNow(_desk, _clock.GetUtcNow());
        }
        _clock.Advance(TimeSpan.FromDays(1));
        var clash = DataRepository.Event.GetEventInValid(EventType.TribalClash)!;
        (int Rank, double Score) Place()
        {
            var place = EventRankings.RankTribes(_desk, clash, ada, _clock.GetUtcNow()).Find(place => place.Tribe == tribe)!;
            var members = EventRankings.Rank(_desk, clash, ada, _clock.GetUtcNow()).Where(one => tribe.Members.ContainsKey(one.Who.Row.UserId));
            Assert.Equal(place.Score, members.Sum(one => one.Score));
            return (place.Rank, place.Score);
        }

        var idle = Place();
        Assert.Equal(15, tribe.Members.Count);
        Assert.InRange(idle.Score, 100, 700);
        ada.Notes.Events.TribalClash!.Ranking.Score = 200;
        var busy = Place();
        Assert.InRange(busy.Score, 1000, 3000);
        Assert.True(busy.Rank < idle.Rank);
    }

    [Fact]
    public void Friends_who_come_together_find_places_in_a_tribe_that_neighbours_have_filled()
    {
        _desk.Drop();
        _desk.Add("", new World { Seed = 5, Begun = _now });
        var ada = Player("ada");
        Do(ada, "tribe/get");
        var tribe = Found(ada, application: 0);
        var settled = _desk.All<Tribe>().SelectMany(other => other.Members.Keys).ToHashSet();
        foreach (var neighbour in Neighbours.All(World.Of(_desk), _now).Select(neighbour => neighbour.Player).Where(player => !settled.Contains(player.Id)))
            if (!tribe.IsFull) tribe.Add(neighbour, TribeRole.Normal, _now);
        Assert.True(tribe.IsFull);
        foreach (var friend in new[] { "ben", "cyr" })
        {
            Do(Player(friend), "tribe/enter", new { id = tribe.Data.Id }, at: _now.AddMinutes(2));
            Assert.Contains(friend, tribe.Members.Keys);
        }
    }

    [Fact]
    public void A_neighbour_who_has_just_come_was_not_last_seen_before()
    {
        _desk.Drop();
        _desk.Add("", new World { Seed = 5, Begun = _now });
        var ada = Player("ada");
        var tribe = Found(ada, application: 0);
        foreach (var neighbour in Neighbours.All(World.Of(_desk), _now).Take(4)) tribe.Add(neighbour.Player, TribeRole.Normal, _now);
        Do(ada, "tribe/get", at: _now.AddMinutes(2));
        Assert.All(tribe.Members.Values, mate => Assert.True(mate.LastActiveDate >= mate.JoinedDate));
    }

    [Fact]
    public void Who_was_away_during_a_clash_has_a_part_in_what_the_tribe_has_won()
    {
        _clock.Advance(new DateTimeOffset(2026, 12, 12, 12, 0, 0, TimeSpan.Zero) - _clock.GetUtcNow());
        var (ada, ben) = (Player("ada"), Player("ben"));
        var tribe = Found(ada, application: 0);
        Do(ben, "tribe/enter", new { id = tribe.Data.Id });
        void Visit(PlayerDocument player) => Calendar.BringUpToNow(_desk, player, _clock.GetUtcNow());
        Visit(ada);
        Visit(ben);

        _clock.Advance(TimeSpan.FromDays(28));
        Visit(ada);
        ada.Notes.Events.TribalClash!.Ranking.Score = 100;
        _clock.Advance(TimeSpan.FromDays(10));
        for (var visits = 0; visits < 2; visits++) Visit(ben);
        Assert.Equal([100], ben.Player.OtherRewardDatas.Where(mail => mail.RewardType == (int)Define.ItemType.GoldTicket).Select(mail => mail.RewardValue));
    }

    /// <summary>The last day of October, and the first of November.</summary>
    [Fact]
    public void A_season_ends_with_prizes_for_those_who_had_a_part_in_it_and_the_next_begins_at_nothing()
    {
        var last = new DateTimeOffset(2026, 10, 31, 23, 0, 0, TimeSpan.Zero);
        _clock.Advance(last - _clock.GetUtcNow());
        var (ada, ben, cyr, dan, eve, fay) = (Player("ada"), Player("ben"), Player("cyr"), Player("dan"), Player("eve"), Player("fay"));
        PlayerDocument[] all = [ada, ben, cyr, dan, eve, fay];
        var best = Found(ada, application: 0);
        foreach (var member in new[] { ben, eve, fay }) Do(member, "tribe/enter", new { id = best.Data.Id });
        var second = Found(cyr, "Moss Hill", "MH");
        void Belong(Tribe tribe, PlayerDocument player, int days, int? gave)
        {
            var mine = tribe.Data.GetMine(player.Player)!;
            (mine.JoinedDate, mine.AttendanceDate) = (last.AddDays(-days), gave is { } before ? last.AddDays(-before) : default);
        }
        Belong(best, ada, days: 30, gave: 20);
        Belong(best, ben, days: 30, gave: null);
        best.Holders[ben.Player.Id] = last.AddDays(-10);
        Belong(best, eve, days: 1, gave: 0);
        Belong(best, fay, days: 90, gave: 70);
        Belong(second, cyr, days: 30, gave: 20);
        void Visit()
        {
            foreach (var player in all) Calendar.BringUpToNow(_desk, player, _clock.GetUtcNow());
        }
        Visit();
        best.AddPoints(400, last);
        second.AddPoints(100, last);
        Visit();
        Assert.Equal(400, best.GetScore(Define.TribeLeaderBoardType.TowerPointTribe));
        Assert.All(all, player => Assert.Empty(player.Player.OtherRewardDatas));

        _clock.Advance(TimeSpan.FromHours(2));
        // A field that has stood still may look back once more.
        Visit();
        Calendar.BringUpToNow(_desk, ben, last);
        Visit();
        int Of(PlayerDocument player, Define.ItemType type) =>
            player.Player.OtherRewardDatas.Where(mail => mail.RewardType == (int)type).Sum(mail => mail.RewardValue);
        Assert.Equal([500, 500, 40, 0, 20, 20], all.Select(player => Of(player, Define.ItemType.GoldTicket)));
        Assert.Equal([2, 2, 0, 0, 0, 0], all.Select(player => Of(player, Define.ItemType.Egg)));
        Assert.Equal(0, best.GetScore(Define.TribeLeaderBoardType.TowerPointTribe));

        Assert.Equal(2, (int)Do(cyr, "user/refresh", at: _clock.GetUtcNow())["TribeSeasonResult"]!["Rank"]!);
        Assert.Null(Do(cyr, "user/refresh", at: _clock.GetUtcNow())["TribeSeasonResult"]);
    }

    [Fact]
    public void A_leader_who_goes_for_good_is_followed_by_a_player_and_by_no_neighbour()
    {
        var (ada, ben) = (Player("ada"), Player("ben"));
        var tribe = Found(ada, application: 0);
        Do(ben, "tribe/enter", new { id = tribe.Data.Id });
        tribe.Members["neighbour-1"] = new() { UserId = "neighbour-1", BestLevel = 900 };
        Belonging.Leave(_desk, ada.Player, MemberEvent.Left, _now);
        Assert.Equal("ben", tribe.Data.Master);
    }

    [Fact]
    public void Whose_record_comes_from_a_copy_still_leads_the_tribe_that_was_founded_since()
    {
        var ada = Player("ada");
        var before = ada.Write();
        var tribe = Found(ada, application: 0);
        var restored = new PlayerDocument(Difference.Join(before.Members), before.Notes, "ada", 0, 1, restoredFrom: _now);
        Belonging.Greet(_desk, restored, _now);
        Assert.Equal(tribe.Data.Id, restored.Player.TribeId);
    }

    /// <summary>One visit with a wrong year, and then the seasons go on as if nothing had been.</summary>
    [Fact]
    public void A_clock_that_was_ahead_costs_nobody_a_season()
    {
        var (ada, ben) = (Player("ada"), Player("ben"));
        var tribe = Found(ada, application: 0);
        Do(ben, "tribe/enter", new { id = tribe.Data.Id });
        void Visit(string date, params PlayerDocument[] players)
        {
            _clock.Set(date);
            foreach (var player in players) Calendar.BringUpToNow(_desk, player, _clock.GetUtcNow());
        }
        int Won(PlayerDocument player) => player.Player.OtherRewardDatas.Count(mail => mail.RewardType == (int)Define.ItemType.IceBox);

        Visit("2026-10-20T12:00:00Z", ada, ben);
        tribe.AddPoints(100, _clock.GetUtcNow());
        Visit("2061-01-01T12:00:00Z", ada);
        Visit("2026-10-21T12:00:00Z", ada, ben);
        Assert.Equal((1, 0), (Won(ada), Won(ben)));
        Visit("2026-11-01T12:00:00Z", ada, ben);
        Assert.Equal((1, 1), (Won(ada), Won(ben)));
        tribe.AddPoints(100, _clock.GetUtcNow());
        Visit("2027-01-01T12:00:00Z", ada, ben);
        Assert.Equal((2, 2), (Won(ada), Won(ben)));
        // The neighbours may have won points for the tribe on the last days of a wrong year.
        Visit("2027-12-31T12:00:00Z");
        tribe.AddPoints(100, _clock.GetUtcNow());
        Visit("2028-01-01T12:00:00Z", ada);
        Visit("2027-01-01T12:00:00Z", ada, ben);
        tribe.AddPoints(100, _clock.GetUtcNow());
        Visit("2027-03-01T12:00:00Z", ada, ben);
        Assert.Equal((4, 3), (Won(ada), Won(ben)));
    }

    [Fact]
    public void The_world_has_tribes_that_answer_give_and_send_members()
    {
        _desk.Drop();
        _desk.Add("", new World { Seed = 5, Begun = _now });
        var (ada, ben) = (Player("ada"), Player("ben"));
        Do(ada, "tribe/get");
        var tribes = _desk.All<Tribe>().ToList();
        Assert.Equal(30, tribes.Count);
        Assert.All(tribes, tribe => Assert.InRange(tribe.Members.Count, 5, 12));
        Assert.Equal(tribes.Count, tribes.Select(tribe => tribe.Data.Tag).Distinct().Count());
        Assert.InRange(Neighbours.All(World.Of(_desk), _now).Count() - tribes.Sum(tribe => tribe.Members.Count), 30, 80);
        Assert.Single(tribes, tribe => tribe.Data.GetLeaderInactiveValue_Day() > 7);

        var closed = tribes.First(tribe => !tribe.TakesAnybody);
        Do(ada, "tribe/apply", new { id = closed.Data.Id, text = "" });
        Assert.Equal(closed.Data.Id, (string?)Do(ada, "tribe/get", at: _now.AddMinutes(6))["tribe"]?["Id"]);

        var own = Found(ben, "Ben's Own".Replace("'", ""), "BO");
        Do(ben, "tribe/get", at: _now.AddMinutes(10));
        Assert.NotEmpty(own.Applications);
        var stock = closed.Data.Inventory.Values.Sum();
        Do(ben, "tribe/get", at: _now.AddDays(3));
        Assert.Equal(5, own.Applications.Count);
        Assert.True(closed.Data.Inventory.Values.Sum() > stock);
        Assert.Single(closed.Data.Gifts);

        // One of them who is given the lead does not keep it for ever.
        var heir = own.Applications[0].Applicant;
        Do(ben, "tribe/approve", new { id = heir }, at: _now.AddDays(3));
        Do(ben, "tribe/transfer-leader", new { memberId = heir }, at: _now.AddDays(3));
        Do(ben, "tribe/get", at: _now.AddDays(6));
        Assert.Equal(heir, own.Data.Master);
        Assert.True(own.Data.GetMaster()!.LastActiveDate <= _now.AddDays(3));
    }
}
