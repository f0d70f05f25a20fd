namespace Server;

/// <summary>Finding a tribe, founding one, and getting into one.</summary>
public static class JoiningOperations
{
    const int MostResults = 100, MostRecommended = 10, MostUsers = 50, AnyLanguage = Define.AllLanguageIndex;
    static readonly TimeSpan _invitationLength = TimeSpan.FromDays(7);

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["tribe/get"] = TribeOperations.ForAll(call => call.Send("tribe", Belonging.TribeOf(call.Desk, call.Player)?.Data));
        api["tribe/get-user"] = call => call.Include(nameof(User.TribeId), nameof(User.TribeDonation), nameof(User.ClaimedGifts),
            nameof(User.ClaimedChest), nameof(User.UserField));
        api["tribe/get-quest"] = call => call.Include(nameof(User.UserFieldQuest));
        api["tribe/get-info"] = TribeOperations.ForAll(call => call.Send("tribe", Show([TribeOperations.Find(call, call.Sender.TribeId)])[0]));
        api["tribe/get-members"] = TribeOperations.ForAll(call => call.Send("members", TribeOperations.Find(call, call.Sender.TribeId).Members.Values));
        api["tribe/get-applies"] = TribeOperations.ForAll(call =>
            call.Send("results", Show(call.Desk.All<Tribe>().Where(tribe => tribe.Applications.Exists(form => form.Applicant == call.Player.Id)))));
        api["tribe/verify-name"] = call => call.Send("valid", TribeProfile.IsNameFree(call.Desk, call.Body.Text("name"), call.Player.TribeId));
        api["tribe/verify-tag"] = call => call.Send("valid", TribeProfile.IsTagFree(call.Desk, call.Body.Text("tag"), call.Player.TribeId));
        api["tribe/recommend"] = TribeOperations.ForFriends(Recommend);
        api["tribe/search"] = TribeOperations.ForFriends(Search);
        api["tribe/create"] = TribeOperations.ForAll(Found);
        api["tribe/enter"] = TribeOperations.ForFriends(Enter);
        api["tribe/apply"] = TribeOperations.ForFriends(Apply);
        api["tribe/apply-cancel"] = Withdraw;
        api["tribe/search-users"] = TribeOperations.ForAll(SearchUsers);
        api["tribe/invite"] = TribeOperations.ForFriends(Invite);
    }

    /// <summary>Strangers see neither news, stock nor gifts, and not who else has applied.</summary>
    static List<TribeData> Show(IEnumerable<Tribe> tribes) =>
    [
        .. tribes.Select(tribe => tribe.Data).Select(data => new TribeData
        {
            Id = data.Id, Name = data.Name, Tag = data.Tag, ApplyInfo = data.ApplyInfo, Language = data.Language,
            Symbol = data.Symbol, RecruitCondition = data.RecruitCondition, CreatedAt = data.CreatedAt, Master = data.Master,
            Power = data.Power, Member = data.Member, Members = data.Members,
        }),
    ];

    static void Recommend(Call call)
    {
        var language = call.Body.Int("language");
        var all = call.Desk.All<Tribe>().OrderByDescending(tribe => tribe.Data.Power).ToList();
        var inviting = all.FindAll(tribe => IsInvited(tribe, call.Player, call.Now));
        call.Send("invites", Show(inviting));
        var open = all.Where(tribe => !tribe.IsFull && tribe.Wants(call.Player) && !inviting.Contains(tribe));
        call.Send("results", Show(open.Where(tribe => Speaks(tribe, language)).Take(MostRecommended)));
    }

    static bool Speaks(Tribe tribe, int language) => language == AnyLanguage || tribe.Data.Language == language || tribe.Data.Language == AnyLanguage;

    static void Search(Call call)
    {
        var (text, language, onlyJoinable) = (call.Body.Text("text").Trim(), call.Body.Int("language"), call.Body.Bool("joinable"));
        var named = call.Desk.All<Tribe>().Where(tribe => tribe.Data.Name.Contains(text, StringComparison.OrdinalIgnoreCase)
            || tribe.Data.Tag.Contains(text, StringComparison.OrdinalIgnoreCase)).ToList();
        var inviting = named.FindAll(tribe => IsInvited(tribe, call.Player, call.Now));
        call.Send("invites", Show(inviting));
        // Whoever knows the name means that tribe, whatever the filters say. The game locks them meanwhile.
        var found = named.Except(inviting)
            .Where(tribe => text != "" || Speaks(tribe, language) && (!onlyJoinable || !tribe.IsFull && tribe.Wants(call.Player)));
        found = call.Body.Int("sort") == 1 ? found.OrderByDescending(tribe => tribe.Data.Power) : found.OrderBy(tribe => tribe.Data.CreatedAt);
        call.Send("results", Show(found.Take(MostResults)));
    }

    static void Found(Call call)
    {
        var player = call.Player;
        if (Belonging.TribeOf(call.Desk, player) is not null)
        {
            TribeOperations.Except(call, TribeException.hasTribe);
            return;
        }
        if (player.TribeDisbandDate is { } disbanded && (call.Now - disbanded).Days < TribeData.FoundingDays)
        {
            Bar(call, disbanded.AddDays(TribeData.FoundingDays));
            return;
        }
        var wish = call.Body.Read<TribeData>("data");
        var isReady = (call.Now - player.CreatedDate).Days >= TribeData.FoundingDays && player.Record.BestLevel >= TribeData.LeastLevel;
        // Somebody may have taken the name since the game asked for it. Then it asks again, and says so.
        if (!isReady || !TribeProfile.IsNameFree(call.Desk, wish.Name) || !TribeProfile.IsTagFree(call.Desk, wish.Tag)) return;
        var tribe = new Tribe
        {
            Data = new() { Id = $"{Guid.NewGuid()}", Name = wish.Name, Tag = wish.Tag, CreatedAt = call.Now, Master = player.Id },
            NextApplicant = call.Now,
        };
        TribeProfile.SetText(tribe.Data, "applyInfo", wish.ApplyInfo);
        TribeProfile.SetLanguage(tribe.Data, wish.Language);
        TribeProfile.SetSymbol(tribe.Data, wish.Symbol);
        TribeProfile.SetRecruitment(tribe.Data, wish.RecruitCondition);
        call.Desk.Add(tribe.Data.Id, tribe);
        call.Desk.Find<TribeLife>("")!.NamesTaken++;
        Belonging.Join(call.Desk, tribe, player, call.Now);
        tribe.SetMaster(tribe.Members[player.Id]);
        call.Send("tribe", tribe.Data);
    }

    static void Bar(Call call, DateTimeOffset until)
    {
        call.Send("date", until);
        TribeOperations.Except(call, TribeException.cannotJoin);
    }

    /// <summary>Says why not, if the player cannot get into any tribe now.</summary>
    static bool CanJoin(Call call)
    {
        if (Belonging.TribeOf(call.Desk, call.Player) is not null) TribeOperations.Except(call, TribeException.hasTribe);
        else if (Belonging.BarredUntil(call.Notes, call.Now) is { } end) Bar(call, end);
        else return true;
        return false;
    }

    static void Enter(Call call)
    {
        if (!CanJoin(call)) return;
        var tribe = TribeOperations.Find(call, call.Body.Text("id"));
        // Its leader may have raised the bar since the player looked.
        var isOpen = IsInvited(tribe, call.Player, call.Now) || tribe.TakesAnybody && tribe.Wants(call.Player);
        if (!call.IsTooLate(!isOpen)) Admit(call, tribe);
    }

    static void Admit(Call call, Tribe tribe)
    {
        if (tribe.IsFull) throw new Refusal(NetworkErrorCode.TribeMaxMember, "the tribe is full");
        Belonging.Join(call.Desk, tribe, call.Player, call.Now);
        call.Send("tribe", tribe.Data);
        call.Tell(tribe);
    }

    static void Apply(Call call)
    {
        if (!CanJoin(call)) return;
        var tribe = TribeOperations.Find(call, call.Body.Text("id"));
        if (IsInvited(tribe, call.Player, call.Now))
        {
            Admit(call, tribe);
            return;
        }
        if (tribe.IsFull) throw new Refusal(NetworkErrorCode.TribeMaxMember, "the tribe is full");
        if (call.IsTooLate(!tribe.Wants(call.Player))) return;
        AddApplication(tribe, call.Player, call.Body.Text("text").Cut(TribeData.LongestInfo), call.Now);
        call.Tell(tribe);
    }

    public static void AddApplication(Tribe tribe, User player, string text, DateTimeOffset now)
    {
        tribe.Applications.RemoveAll(form => form.Applicant == player.Id);
        tribe.Applications.Add(new TribeApplicationForm
        {
            TribeId = tribe.Data.Id, Applicant = player.Id, UserName = player.UserName, Skin = player.Skin, BestLevel = player.Record.BestLevel,
            IncubatorLevel = player.IncubatorLevel, Contents = text, CreatedAt = now,
        });
    }

    /// <summary>Whoever comes too late with it learns that the tribe has said yes.</summary>
    static void Withdraw(Call call)
    {
        if (Belonging.TribeOf(call.Desk, call.Player) is { } joined) call.Send("tribe", joined.Data);
        if (call.Desk.Find<Tribe>(call.Body.Text("id")) is not { } tribe) return;
        tribe.Applications.RemoveAll(form => form.Applicant == call.Player.Id);
        tribe.Invitations.Remove(call.Player.Id);
        call.Tell(tribe);
    }

    // --- Invitations

    static bool IsInvited(Tribe tribe, User player, DateTimeOffset now) =>
        tribe.Invitations.TryGetValue(player.Id, out var since) && now - since < _invitationLength;

    /// <summary>Without a name, all who could come: the players first.</summary>
    static void SearchUsers(Call call)
    {
        var name = call.Body.Text("name").Trim();
        var settled = call.Desk.All<Tribe>().SelectMany(tribe => tribe.Members.Keys).ToHashSet();
        call.Send("users", call.Desk.Everybody().Concat(Neighbours.All(World.Of(call.Desk), call.Now).Select(neighbour => Standing.Of(neighbour, call.Now)))
            .Where(user => name == "" ? user.BestLevel >= TribeData.LeastLevel : user.Name.Contains(name, StringComparison.OrdinalIgnoreCase))
            .Where(user => user.Id != call.Player.Id && !settled.Contains(user.Id))
            .OrderBy(user => !user.Name.Equals(name, StringComparison.OrdinalIgnoreCase)).ThenBy(user => name == "" && Neighbours.Are(user.Id))
            .ThenBy(user => user.Name, StringComparer.OrdinalIgnoreCase)
            .Take(MostUsers)
            .Select(user => new SearchUserData
            {
                UserId = user.Id, UserName = user.Name, BestLevel = user.BestLevel, IncubatorLevel = user.IncubatorLevel, Skin = user.Row.Zorvik,
            }));
    }

    /// <summary>Silent about why somebody cannot be invited.</summary>
    static void Invite(Call call)
    {
        var id = call.Body.Text("id");
        if (Belonging.TribeOf(call.Desk, call.Player) is not { IsFull: false } tribe || !tribe.Data.IsMasterOrSubMaster(call.Player)) return;
        if (Belonging.FindUser(call.Desk, id, call.Now) is not { } user || user.Record.BestLevel < TribeData.LeastLevel) return;
        if (Belonging.FindTribe(call.Desk, id) is not null) return;
        var isNew = !IsInvited(tribe, user, call.Now);
        if (isNew) tribe.Invitations[id] = call.Now;
        call.Send("invite", isNew);
    }
}
