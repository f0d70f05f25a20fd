namespace Server;

/// <summary>
/// How requests about tribes are answered. Refusals that can happen to an honest player are no errors: they come with a word
/// that the game explains, and with the tribe as it is.
/// </summary>
public static class TribeOperations
{
    /// <summary>For members only; whoever may not do it just sees the tribe as it is.</summary>
    public static Operation ForMembers(Action<Call, Tribe, TribeMemberInfo> act, params TribeRole[] roles) => call =>
    {
        PlayedTribes.BringUpToNow(call.Desk, call.Now);
        if (Belonging.TribeOf(call.Desk, call.Player) is not { } tribe)
        {
            Except(call, TribeException.isOutTribe);
            return;
        }
        if (call.Sender.TribeId != tribe.Data.Id)
        {
            Except(call, TribeException.notTribeMember);
            return;
        }
        call.Send("tribe", tribe.Data);
        var mine = tribe.Data.GetMine(call.Player)!;
        if (roles.Length == 0 || roles.Contains(mine.Role)) act(call, tribe, mine);
    };

    /// <summary>The same for requests whose answer has no place for the tribe or for a refusal.</summary>
    public static Operation ForMembersOnly(Action<Call, Tribe, TribeMemberInfo> act, params TribeRole[] roles) => call =>
    {
        if (Belonging.TribeOf(call.Desk, call.Player) is not { } tribe || call.Sender.TribeId != tribe.Data.Id)
            throw new Refusal(NetworkErrorCode.TribeNotFound, "not a member");
        var mine = tribe.Data.GetMine(call.Player)!;
        if (roles.Length == 0 || roles.Contains(mine.Role)) act(call, tribe, mine);
    };

    /// <summary>For whoever asks about tribes in general.</summary>
    public static Operation ForAll(Operation act) => call =>
    {
        PlayedTribes.BringUpToNow(call.Desk, call.Now);
        act(call);
    };

    /// <summary>For whoever looks for a place in a tribe, or offers one.</summary>
    public static Operation ForFriends(Operation act) => ForAll(call =>
    {
        PlayedTribes.MakeRoom(call.Desk, call.Now);
        act(call);
    });

    public static void Except(Call call, TribeException why)
    {
        call.Send("exception", why.ToString());
        // Whoever was taken in meanwhile learns it together with the refusal.
        if (why == TribeException.hasTribe) call.Send("tribe", Belonging.TribeOf(call.Desk, call.Player)?.Data);
    }

    public static Tribe Find(Call call, string? id) =>
        id is null || call.Desk.Find<Tribe>(id) is not { } tribe ? throw new Refusal(NetworkErrorCode.TribeNotFound, "no such tribe") : tribe;

    public static TribeMemberInfo FindMember(Tribe tribe, string id) =>
        tribe.Members.GetValueOrDefault(id) ?? throw new Refusal(NetworkErrorCode.TribeMemberNotFound, "no such member");
}

/// <summary>The words by which the game knows why something about a tribe did not happen.</summary>
public enum TribeException
{
    hasTribe, isUserInTribe, isCanceled, isOutTribe, notTribeMember, cannotJoin,
}
