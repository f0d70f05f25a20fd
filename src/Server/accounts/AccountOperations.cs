namespace Server;

/// <summary>Coming, staying and leaving: accounts, devices, and the return after a break.</summary>
public static class AccountOperations
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/sign-up"] = SignUp;
        api["user/sign-in"] = SignIn;
        api["user/account-check"] = Check;
        api["user/account-link"] = Link;
        api["user/account-change-device"] = ChangeDevice;
        api["user/account-delete-user"] = Delete;
        api["user/resume-game"] = Resume;
        api["user/refresh"] = Refresh;
    }

    /// <summary>Who has an account already gets that one: the reply to the first try may have been lost.</summary>
    static void SignUp(Call call)
    {
        var name = Names.ReadPlayer(call, "username");
        call.Document = call.Desk.FindOf(call.Identity) ?? Arrive(call, name);
        Calendar.Greet(call);
        call.Player.AccountLink = call.Identities.AccountOf(call.Identity).Email is not null;
        call.SendsEverything = true;
    }

    /// <summary>A token outlives the account that it was made for. A game that starts anew has another.</summary>
    static PlayerDocument Arrive(Call call, string? name)
    {
        if (!call.Identities.Knows(call.Identity)) throw new Refusal(NetworkErrorCode.AuthError, "nobody vouches for the sender any more");
        World.Of(call.Desk).Welcome(call.Now);
        return new(NewPlayers.Make(Guid.NewGuid().ToString(), name, call.Sender), call.Identity);
    }

    static void SignIn(Call call)
    {
        // The server's file may be gone while the client still knows who it is. It learns its new id with the reply, since nobody may choose one.
        call.Document ??= Arrive(call, null);
        ResumeLessons(call);
        // Who could still be woken up at the last visit stays for one more: the clock may be ahead.
        call.Player.DeadUnitDatas.RemoveAll(unit => !unit.IsRevivable() && !(unit.RevivableTime > call.Notes.LastVisit));
        EventResult.Forget(call.Notes);

        if (call.Desk.RestoredFrom(call.Document) is { } from) call.Send("RestoredFrom", from);
        call.Player.Record.PlayTime += Math.Max(0, call.Body.Int("lastSessionTime"));
        call.Notes.Language = call.Body.Text("language");
        call.Notes.PushToken = call.Body.TextOrNull("messagingToken") ?? call.Notes.PushToken;
        Calendar.Greet(call);
        Feeding.Settle(call);

        var account = call.Identities.AccountOf(call.Identity);
        // The line may have broken between the identity service and the word to the game.
        call.Player.AccountLink |= account.Email is not null;
        call.SendsEverything = true;
        FieldInbox.Send(call);
        call.Send("AuthInfo", new AuthInfo { Token = call.Identity, Type = (AuthType)account.Type, Email = account.Email, UserId = call.Player.Id });
    }

    /// <summary>No lesson is without steps, and none costs a creature that the player has got to know.</summary>
    static void ResumeLessons(Call call)
    {
        var player = call.Player;
        // Who has hatched more, or has found ice box or tomb, needs no first lesson, and those in there are no reason to begin anew.
        var knowsMore = player.UnitCounter > Define.LessonCreatures || player.IceUnitDatas.Exists(unit => unit is not null) || player.DeadUnitDatas.Count > 0;
        if (!player.IsFirstLessonOver && knowsMore) player.TutorialCount = Define.TutorialEndCount[0];
        if (player.IsNestLessonOver && player.NestDatas.Count == 1) player.TutorialCount = Define.SecondNestStep;
        if (player.IsFirstLessonOver || player.EggDatas.Count + player.UnitDatas.Count >= Define.LessonCreatures) return;
        NewPlayers.Settle(player);
        call.Notes.Growth.Clear();
    }

    /// <summary>Answers the text null when the identity has no account. The record is nested, since it is not merged.</summary>
    static void Check(Call call) =>
        call.WholeReply = call.Desk.FindOf(call.Identity) is { } found
            ? $$"""{"User":{{Difference.Join(Records.WriteMembers(found.Player))}}}"""
            : "null";

    static void Link(Call call)
    {
        if (call.Identities.AccountOf(call.Identity).Email is null)
            throw new Refusal(NetworkErrorCode.AuthError, "the identity has no e-mail");
        call.Player.AccountLink = true;
        call.Include(nameof(User.AccountLink), nameof(User.Quests));
    }

    static void ChangeDevice(Call call)
    {
        call.Player.DeviceId = call.Sender.DeviceId;
        call.Include(nameof(User.DeviceId));
    }

    static void Delete(Call call)
    {
        if (call.Body.Text("authToken") != call.Identity) throw new Refusal(NetworkErrorCode.AuthError, "not one's own account");
        if (Belonging.TribeOf(call.Desk, call.Player) is { } tribe) call.Tell(tribe);
        Belonging.Leave(call.Desk, call.Player, MemberEvent.Left, call.Now);
        call.IsDeleted = true;
    }

    static void Resume(Call call)
    {
        var food = call.Player.Food;
        Feeding.Settle(call);
        // At this key the client forgets what it has fed and not paid yet.
        if (call.Player.Food < food) call.Include("ChangedCharacters");
    }

    static void Refresh(Call call)
    {
        Calendar.Greet(call);
        call.Include(nameof(User.DailyCount), nameof(User.Quests), nameof(User.Attendance), nameof(User.UserShop),
            nameof(User.TribeDonation), nameof(User.Record), nameof(User.NestRVCount), nameof(User.Map));
    }
}
