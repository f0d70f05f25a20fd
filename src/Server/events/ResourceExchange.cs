namespace Server;

/// <summary>In the week of resources each can be had for others of the same worth.</summary>
public static class ResourceExchange
{
    public static void AddTo(IDictionary<string, Operation> api) => api["event/resource-exchange"] = Exchange;

    static void Exchange(Call call)
    {
        var data = DataRepository.Event.ResourceWeekData;
        var (input, output) = (call.Body.Read<Dictionary<Define.ItemType, int>>("input"), call.Body.Enum<Define.ItemType>("output"));
        if (!DataRepository.Event.IsOngoing(EventType.ResourceWeek) || data.availableResourceExchange != 1) throw Refusal.Over("nobody exchanges now");
        var values = data.ResourceWeekItemValues;
        if (!values.ContainsKey(output) || input.Any(given => given.Value < 0 || !values.ContainsKey(given.Key)))
            throw Refusal.Wrong("that cannot be exchanged");
        call.Include(nameof(User.Inventory));
        input.Remove(output);
        var gained = data.Exchange(input, output);
        if (gained < 1) return;
        // Not used up, so no quest counts it.
        foreach (var (type, amount) in input)
        {
            if (call.Player.GetItem(type) < amount) throw Refusal.Short($"{amount} {type} needed");
            Purse.Give(call.Player, type, -amount);
        }
        Purse.Give(call.Player, output, gained);
    }
}
