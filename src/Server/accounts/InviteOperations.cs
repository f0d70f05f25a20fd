namespace Server;

/// <summary>Friends who come by invitation, and the thanks for them.</summary>
public static class InviteOperations
{
    const int Welcome = 300;

    /// <summary>So many creatures hatched make a friend who has stayed.</summary>
    const int Milestone = 40;

    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/invite-get"] = call => call.Include(nameof(User.FriendInvite), nameof(User.InviteCode));
        api["user/invite-register"] = call => call.Send("success", Register(call));
        api["user/invite-achieve"] = Thank;
        api["user/invite-claim"] = Claim;
    }

    static string Register(Call call)
    {
        var player = call.Player;
        var inviter = call.Desk.FindInviter(call.Body.Text("code").Trim().ToUpperInvariant());
        if (inviter is null) return "notfound";
        if (inviter.Id == player.Id) return "sameuser";
        if (!string.IsNullOrEmpty(player.InviteUser)) return "already";
        player.InviteUser = inviter.Id;
        inviter.FriendInvite.Users.Add(player.Id);
        Mail.Send(player, Define.ItemType.Food, Welcome);
        return "success";
    }

    static void Thank(Call call)
    {
        if (call.Player.UnitCounter < Milestone || call.Notes.HasThankedInviter || string.IsNullOrEmpty(call.Player.InviteUser)) return;
        call.Notes.HasThankedInviter = true;
        if (call.Find(call.Player.InviteUser) is { } inviter) inviter.FriendInvite.Achieve++;
    }

    static void Claim(Call call)
    {
        var invites = call.Player.FriendInvite;
        foreach (var (friends, items) in DataRepository.Instance.ConstantsData.InviteRewards.OrderBy(tier => tier.Key))
        {
            if (friends <= invites.ClaimedReward || friends > invites.Achieve) continue;
            // The look of the egg follows from the step.
            invites.ClaimedReward = friends;
            Mail.Send(call.Document!, items);
        }
        call.Include(nameof(User.FriendInvite), nameof(User.OtherRewardDatas));
    }
}
