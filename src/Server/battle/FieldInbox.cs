namespace Server;

/// <summary>Reports of the tribe map: each player's own, and those that a tribe shares.</summary>
public static class FieldInbox
{
    public static void AddTo(IDictionary<string, Operation> api)
    {
        api["user/field-inbox"] = Send;
        api["user/field-inbox-read"] = call => Read(Own(call));
        api["user/field-inbox-claim"] = call => Claim(call, [Own(call)]);
        api["user/field-inbox-delete"] = call => Mine(call).Remove(Own(call));
        api["user/field-inbox-claim-all"] = call => Claim(call, OfKinds(call));
        api["user/field-inbox-delete-all"] = call =>
        {
            var kinds = OfKinds(call);
            Mine(call).RemoveAll(report => kinds.Contains(report) && report is { IsRead: true, IsClaimed: true });
        };
        api["tribe/tribe-inbox-read"] = ForLeaders((call, tribe) => Read(Find(call, tribe.Reports)));
        api["tribe/tribe-inbox-claim"] = ForLeaders((call, tribe) => Claim(tribe, [Find(call, tribe.Reports)]));
        api["tribe/tribe-inbox-delete"] = ForLeaders((call, tribe) => tribe.Reports.Remove(Find(call, tribe.Reports)));
        api["tribe/tribe-inbox-claim-all"] = ForLeaders((_, tribe) => Claim(tribe, tribe.Reports));
        api["tribe/tribe-inbox-delete-all"] = ForLeaders((_, tribe) => tribe.Reports.RemoveAll(report => report is { IsRead: true, IsClaimed: true }));
    }

    static Operation ForLeaders(Action<Call, Tribe> act) => TribeOperations.ForMembersOnly((call, tribe, _) => act(call, tribe), TribeOperations.Leaders);

    /// <summary>Both kinds stand in one list.</summary>
    public static void Send(Call call) => call.Send(nameof(User.FieldInboxMessages),
        (FieldInboxMessage[])[.. call.Player.FieldInboxMessages, .. Belonging.TribeOf(call.Desk, call.Player)?.Reports ?? []]);

    /// <summary>The game has already changed its own list, which holds the tribe's reports too.</summary>
    static List<FieldInboxMessage> Mine(Call call)
    {
        call.LeaveOut(nameof(User.FieldInboxMessages));
        return call.Player.FieldInboxMessages;
    }

    static FieldInboxMessage Find(Call call, List<FieldInboxMessage> reports)
    {
        var id = call.Body.Text("id");
        return reports.Find(report => report.InboxId == id) ?? throw Refusal.Wrong("no such report");
    }

    static FieldInboxMessage Own(Call call) => Find(call, Mine(call));

    static List<FieldInboxMessage> OfKinds(Call call)
    {
        var kinds = call.Body.Ints("filter");
        return Mine(call).FindAll(report => kinds.Contains((int)report.InboxType));
    }

    static void Read(FieldInboxMessage report)
    {
        report.IsRead = true;
        report.IsClaimed |= report.Rewards is not { Count: > 0 };
    }

    static IEnumerable<Item> Take(List<FieldInboxMessage> reports)
    {
        foreach (var report in reports)
        {
            var rewards = report.IsClaimed ? [] : report.Rewards ?? [];
            report.IsRead = report.IsClaimed = true;
            foreach (var reward in rewards) yield return Json.Read<Item>(reward)!;
        }
    }

    static void Claim(Call call, List<FieldInboxMessage> reports)
    {
        foreach (var item in Take(reports)) Goods.Give(call.Document!, item);
    }

    static void Claim(Tribe tribe, List<FieldInboxMessage> reports)
    {
        foreach (var item in Take(reports)) GivingOperations.Give(tribe, (TribeItemType)(int)item.Type, item.Amount);
    }
}
