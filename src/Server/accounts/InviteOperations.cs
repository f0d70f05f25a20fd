namespace Server;

/// <summary>Friends who come by invitation, and the thanks for them.</summary>
public static class InviteOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/invite-get"] = call => call.Include(nameof(User.FriendInvite), nameof(User.InviteCode));
        api["user/invite-register"] = call => call.Send("success", Register(call));
        api["user/invite-achieve"] = call => Thank(call.Desk, call.Document!);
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
        Mail.Send(player, Define.ItemType.Food, DataRepository.Instance.ConstantsData.FoodForInvited);
        Thank(call.Desk, call.Document!);
        return "success";
    }

    /// <summary>As soon as the friend has both hatched enough and entered a code, whichever came first.</summary>
    public static void Thank(Desk desk, PlayerDocument friend)
    {
        if (friend.Player.UnitCounter < FriendInvite.HatchesToStay || friend.Notes.HasThankedInviter || string.IsNullOrEmpty(friend.Player.InviteUser)) return;
        friend.Notes.HasThankedInviter = true;
        if (desk.Find(friend.Player.InviteUser) is { } inviter) inviter.Player.FriendInvite.Achieve++;
    }

    static void Claim(Call call)
    {
        var invites = call.Player.FriendInvite;
        foreach (var (friends, items) in DataRepository.Instance.ConstantsData.InviteRewards.OrderBy(tier => tier.Key))
        {
            if (!invites.IsClaimable(friends)) continue;
            // The look of the egg follows from the step.
            invites.ClaimedReward = friends;
            Mail.Send(call.Document!, items);
        }
        call.Include(nameof(User.FriendInvite), nameof(User.OtherRewardDatas));
    }
}
