namespace Server;

/// <summary>Who belongs to which tribe, and the ways in and out.</summary>
public static class Belonging
{
    /// <summary>After leaving.</summary>
    static readonly TimeSpan _pause = TimeSpan.FromHours(1);

    static readonly TimeSpan _between = TimeSpan.FromMinutes(1);

    /// <summary>Null also when the tribe has gone, or has sent the player away.</summary>
    public static Tribe? TribeOf(Desk desk, User player) =>
        string.IsNullOrEmpty(player.TribeId) || desk.Find<Tribe>(player.TribeId) is not { } tribe || tribe.Data.GetMine(player) is null ? null : tribe;

    /// <summary>The one that lists somebody. Neighbours don't remember theirs.</summary>
    public static Tribe? FindTribe(Desk desk, string member) => desk.All<Tribe>().FirstOrDefault(tribe => tribe.Members.ContainsKey(member));

    /// <summary>A player or a neighbour.</summary>
    public static User? FindUser(Desk desk, string id, DateTimeOffset now) =>
        desk.Find(id)?.Player ?? Neighbours.Find(World.Of(desk), id, now)?.Player;

    public static void Join(Desk desk, Tribe tribe, User player, DateTimeOffset now)
    {
        foreach (var other in desk.All<Tribe>())
        {
            other.Applications.RemoveAll(form => form.Applicant == player.Id);
            other.Invitations.Remove(player.Id);
        }
        tribe.Add(player, TribeRole.Normal, now);
        tribe.Log(MemberEvent.Joined, player.UserName, now);
    }

    /// <summary>Of a tribe without members nothing stays. A leader who is gone for good leaves the place to the strongest of the players.</summary>
    public static void Leave(Desk desk, User player, MemberEvent how, DateTimeOffset now)
    {
        var document = desk.Find(player.Id);
        if (TribeOf(desk, player) is { } tribe)
        {
            if (document is not null) Mail.SendLate(document, GivingOperations.TakeChest(tribe, tribe.Data.GetMine(player)!));
            tribe.Remove(player.Id);
            tribe.Log(how, player.UserName, now);
            if (tribe.Members.Count == 0) desk.Remove<Tribe>(tribe.Data.Id);
            else if (tribe.Data.Master == player.Id)
                tribe.SetMaster(tribe.Members.Values.MaxBy(member => (!Neighbours.Are(member.UserId), member.BestLevel))!);
        }
        player.TribeId = "";
        document?.Notes.LeftTribe = now;
    }

    /// <summary>Until when somebody who has just left has to wait; null when he or she may join.</summary>
    public static DateTimeOffset? BarredUntil(PlayerNotes notes, DateTimeOffset now) =>
        notes.LeftTribe + _pause is var end && end > now ? end : null;

    /// <summary>The others see when a member was last here, and how strong. Once a minute is enough.</summary>
    public static void Greet(Desk desk, PlayerDocument document, DateTimeOffset now)
    {
        // A copy may be from before somebody has founded the tribe and leads it.
        if (document.RestoredFrom is not null) document.Player.TribeId = FindTribe(desk, document.Player.Id)?.Data.Id ?? "";
        if (string.IsNullOrEmpty(document.Player.TribeId) || now - document.Notes.SeenByTribe < _between) return;
        document.Notes.SeenByTribe = now;
        TribeOf(desk, document.Player)?.Update(document.Player, now);
    }
}
