namespace Server;

/// <summary>Reports of the tribe map: each player's own, and those that a tribe shares.</summary>
public static class FieldInbox
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/field-inbox"] = Send;
        api["user/field-inbox-read"] = call => Own(call).ForEach(Read);
        api["user/field-inbox-claim"] = call =>
        {
            var named = Own(call);
            Claim(call, named);
            if (named.Count > 0) return;
            call.GiveNothing();
            Send(call);
        };
        api["user/field-inbox-delete"] = call =>
        {
            Mail.SendLate(call.Document!, ReportShelf.Empty(Own(call)));
            call.Player.FieldInboxMessages.RemoveAll(Own(call).Contains);
        };
        api["user/field-inbox-claim-all"] = call => Claim(call, OfKinds(call));
        api["user/field-inbox-delete-all"] = call =>
        {
            var kinds = OfKinds(call);
            call.Player.FieldInboxMessages.RemoveAll(report => kinds.Contains(report) && report is { IsRead: true, IsClaimed: true });
        };
        api["tribe/tribe-inbox-read"] = ForLeaders((call, tribe) =>
        {
            var named = Named(call, tribe.Reports);
            named.ForEach(Read);
            return named.Count > 0;
        });
        api["tribe/tribe-inbox-claim"] = ForLeaders((call, tribe) =>
        {
            var waiting = Named(call, tribe.Reports).FindAll(report => !report.IsClaimed);
            ReportShelf.Store(tribe, waiting);
            return waiting.Count > 0;
        });
        api["tribe/tribe-inbox-delete"] = ForLeaders((call, tribe) =>
        {
            ReportShelf.Store(tribe, Named(call, tribe.Reports));
            tribe.Reports.RemoveAll(Named(call, tribe.Reports).Contains);
            return true;
        });
        api["tribe/tribe-inbox-claim-all"] = ForLeaders((_, tribe) =>
        {
            var waiting = tribe.Reports.FindAll(report => report is not { IsRead: true, IsClaimed: true });
            ReportShelf.Store(tribe, waiting);
            return waiting.Count > 0;
        });
        api["tribe/tribe-inbox-delete-all"] = ForLeaders((_, tribe) =>
        {
            tribe.Reports.RemoveAll(report => report is { IsRead: true, IsClaimed: true });
            return true;
        });
    }

    /// <summary>
    /// Several lead a tribe, and each answer brings the reports as all of them have left them. When there was nothing to do
    /// any more, or nobody may do it, it says that too.
    /// </summary>
    static Operation ForLeaders(Func<Call, Tribe, bool> act) => call =>
    {
        var isDone = false;
        TribeOperations.ForMembersOnly((_, tribe, _) => isDone = act(call, tribe), TribeData.Leaders)(call);
        if (!isDone) call.GiveNothing();
        Send(call);
    };

    /// <summary>Both kinds stand in one list.</summary>
    public static void Send(Call call)
    {
        var tribe = Belonging.TribeOf(call.Desk, call.Player);
        if (tribe is not null) ReportShelf.Tidy(tribe, call.Now);
        // Goods of older reports may have come that way since the game last asked.
        call.Include(nameof(User.OtherRewardDatas));
        call.Send(nameof(User.FieldInboxMessages), (FieldInboxMessage[])[.. call.Player.FieldInboxMessages, .. tribe?.Reports ?? []]);
    }

    /// <summary>None when it has gone, and its goods by mail, while the player was reading.</summary>
    static List<FieldInboxMessage> Named(Call call, List<FieldInboxMessage> reports)
    {
        var id = call.Body.Text("id");
        return reports.FindAll(report => report.InboxId == id);
    }

    static List<FieldInboxMessage> Own(Call call) => Named(call, call.Player.FieldInboxMessages);

    static List<FieldInboxMessage> OfKinds(Call call)
    {
        var kinds = call.Body.Ints("filter");
        return call.Player.FieldInboxMessages.FindAll(report => kinds.Contains((int)report.InboxType));
    }

    static void Read(FieldInboxMessage report)
    {
        report.IsRead = true;
        report.IsClaimed |= report.Rewards is not { Count: > 0 };
    }

    static void Claim(Call call, List<FieldInboxMessage> reports)
    {
        foreach (var item in ReportShelf.Empty(reports)) Goods.Give(call.Document!, item);
    }
}
