namespace Server;

/// <summary>What a player pays with. Too little ends the request.</summary>
public static class Purse
{
    /// <summary>
    /// The count on the player's screen can run ahead of ours by some meals that the young have eaten there. So much may
    /// be missing, and then all food is taken.
    /// </summary>
    const int FoodTolerance = 200;

    public static void Take(Call call, Define.ItemType type, int amount)
    {
        var player = call.Player;
        if (player.GetItem(type) < amount) throw Refusal.Short($"{amount} {type} needed, {player.GetItem(type)} there");
        player.Inventory[type] = player.GetItem(type) - amount;
        var name = type.ToString();
        player.Record.UseItems[name] = player.Record.UseItems.GetValueOrDefault(name) + amount;
        Counters.AddUse(player, type, amount);
    }

    public static void TakeFood(Call call, int amount)
    {
        if (call.Player.Food + FoodTolerance < amount) throw Refusal.Short($"{amount} food needed, {call.Player.Food} there");
        Eat(call.Player, amount);
    }

    /// <summary>Takes as much as there is, and says how much that was.</summary>
    public static int Eat(User player, int amount)
    {
        var eaten = (int)Math.Clamp(player.Food, 0, amount);
        player.Food -= eaten;
        player.Record.UseFood += eaten;
        Counters.AddUse(player, Define.ItemType.Food, eaten);
        return eaten;
    }

    /// <summary>Pays for a level; there is none without a price.</summary>
    public static void Pay(Call call, IReadOnlyDictionary<int, Dictionary<Define.ItemType, int>> prices, int level)
    {
        if (!prices.TryGetValue(level, out var price)) throw Refusal.Wrong($"no level {level}");
        foreach (var (type, amount) in price)
            if (type == Define.ItemType.Food) TakeFood(call, amount);
            else Take(call, type, amount);
    }

    public static void Give(User player, Define.ItemType type, int amount)
    {
        if (type == Define.ItemType.Food) player.Food += amount;
        else player.Inventory[type] = player.GetItem(type) + amount;
    }
}
