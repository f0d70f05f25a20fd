namespace Server;

/// <summary>What members do about each other.</summary>
public static class MemberOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["tribe/get-logs"] = call => call.Send("tribeLogs", Belonging.TribeOf(call.Desk, call.Player) is { } tribe && tribe.Data.Id == call.Body.Text("id")
            ? tribe.Logs
            : throw new Refusal(NetworkErrorCode.TribeNotFound, "not a member"));
        api["tribe/approve"] = Change(Approve, TribeData.Recruiters);
        api["tribe/reject"] = Change(
            (call, tribe, _) => tribe.Applications.RemoveAll(form => form.Applicant == call.Body.Text("id")), TribeData.Recruiters);
        api["tribe/banish"] = Change(Banish, TribeData.Leaders);
        api["tribe/edit-role"] = Change(ChangeRole, TribeData.Leaders);
        api["tribe/transfer-leader"] = Change(
            (call, tribe, _) => Lead(tribe, TribeOperations.FindMember(tribe, call.Body.Text("memberId")), call.Now), TribeRole.Master);
        api["tribe/usurpation"] = Change((call, tribe, mine) =>
        {
            if (mine.Role != TribeRole.Master && tribe.Data.GetLeaderInactiveValue_Day() > Define.LeaderInactiveValue) Lead(tribe, mine, call.Now);
        });
        api["tribe/edit-profile"] = Change(TribeProfile.Edit, TribeData.Leaders);
        api["tribe/leave"] = call => End(call, (tribe, role) => role != TribeRole.Master && !IsAtWar);
        api["tribe/disband"] = call =>
        {
            if (End(call, (tribe, role) => role == TribeRole.Master && tribe.Members.Count == 1)) call.Player.TribeDisbandDate = call.Now;
        };
    }

    /// <summary>The others see it at once.</summary>
    static Operation Change(Action<Call, Tribe, TribeMemberInfo> act, params TribeRole[] roles) => TribeOperations.ForMembers((call, tribe, mine) =>
    {
        act(call, tribe, mine);
        call.Tell(tribe);
    }, roles);

    public static bool IsAtWar => DataRepository.Event.IsValid(EventType.TribalClash);

    static void Approve(Call call, Tribe tribe, TribeMemberInfo mine)
    {
        var id = call.Body.Text("id");
        if (!tribe.Applications.Exists(form => form.Applicant == id))
        {
            // Two may have tapped the same row.
            if (!tribe.Members.ContainsKey(id)) TribeOperations.Except(call, TribeException.isCanceled);
            return;
        }
        PlayedTribes.MakeRoom(call.Desk, call.Now);
        if (tribe.IsFull) throw new Refusal(NetworkErrorCode.TribeMaxMember, "the tribe is full");
        if (Belonging.FindUser(call.Desk, id, call.Now) is not { } user || Belonging.FindTribe(call.Desk, id) is not null)
        {
            tribe.Applications.RemoveAll(form => form.Applicant == id);
            TribeOperations.Except(call, TribeException.isUserInTribe);
            return;
        }
        Belonging.Join(call.Desk, tribe, user, call.Now);
        call.Send("newMember", tribe.Members[id]);
    }

    static void Banish(Call call, Tribe tribe, TribeMemberInfo mine)
    {
        var member = TribeOperations.FindMember(tribe, call.Body.Text("id"));
        if (IsAtWar || member == mine || member.Role <= mine.Role) return;
        if (Belonging.FindUser(call.Desk, member.UserId, call.Now) is { } user)
        {
            // A neighbour does not remember where it belongs.
            user.TribeId = tribe.Data.Id;
            Belonging.Leave(call.Desk, user, MemberEvent.Banished, call.Now);
            call.Unaware.Add(user.Id);
        }
        else
        {
            tribe.Remove(member.UserId);
        }
    }

    static void ChangeRole(Call call, Tribe tribe, TribeMemberInfo mine)
    {
        var role = call.Body.Enum<TribeRole>("role");
        var member = TribeOperations.FindMember(tribe, call.Body.Text("id"));
        // Nobody makes or unmakes an equal.
        if (role <= mine.Role || member.Role <= mine.Role || member.Role == role) return;
        member.Role = role;
        tribe.Log(EventOf(role), member.UserName, call.Now);
    }

    static MemberEvent EventOf(TribeRole role) => MemberEvent.BecameMaster - (int)role;

    static void Lead(Tribe tribe, TribeMemberInfo member, DateTimeOffset now)
    {
        if (member.UserId == tribe.Data.Master) return;
        // Or the players would never get their tribe back.
        if (Neighbours.Are(member.UserId)) tribe.Sleeper = member.UserId;
        tribe.SetMaster(member);
        tribe.Log(MemberEvent.BecameMaster, member.UserName, now);
    }

    /// <summary>
    /// The answer says where the player belongs afterwards. Somebody may have joined, handed over the lead or sent the player away
    /// while the question was open: then it is not for this that anybody should have to start the game again.
    /// </summary>
    static bool End(Call call, Func<Tribe, TribeRole, bool> mayGo)
    {
        call.Include(nameof(User.TribeId));
        if (Belonging.TribeOf(call.Desk, call.Player) is not { } tribe)
        {
            call.Player.TribeId = "";
            return false;
        }
        if (call.Sender.TribeId != tribe.Data.Id || !mayGo(tribe, tribe.Data.GetMyRole(call.Player))) return false;
        Belonging.Leave(call.Desk, call.Player, MemberEvent.Left, call.Now);
        call.Tell(tribe);
        return true;
    }
}
