namespace Server;

/// <summary>Vouchers that the player changes into one thing of a choice.</summary>
public static class SelectionOperations
{
    public static void AddTo(IDictionary<string, Operation> api) => api["user/selection-item-use"] = Use;

    static void Use(Call call)
    {
        var (type, index, amount) = (call.Body.Enum<Define.ItemType>("usetype"), call.Body.Int("index"), call.Body.Int("amount"));
        var choices = DataRepository.Instance.SelectionItemData.SelectionRewardList.GetValueOrDefault((int)type)
            ?? throw Refusal.Wrong($"{type} gives no choice");
        if (index < 0 || index >= choices.Count || amount < 1) throw Refusal.Wrong($"no choice {index}, {amount} times");
        Purse.Take(call, type, amount);
        Mail.Send(call.Document!, [choices[index].Times(amount)]);
    }
}
