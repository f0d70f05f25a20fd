using Zorvik.Tribe.Battle.Shared.Models.Unions;

namespace Game;

/// <summary>What lies in the tribe's warehouse, and orders to those who use it.</summary>
public static class TribeStock
{
    const string ReadAt = "GetTribeInventoryDate";

    public static int Count(TribeItemType type) => Services.Tribe.Data?.Inventory.GetValueOrDefault(type) ?? 0;

    /// <summary>Some screen has asked a moment ago.</summary>
    public static bool IsFresh(TimeSpan age) => TimeManager.CurrentTime - Session.ReadData<DateTimeOffset>(ReadAt) <= age;

    public static void Refresh(Action? then = null) => Api.GetTribeInventory().OnResult((ok, reply) =>
    {
        if (!ok) return;
        Services.Tribe.ApplyTribeData(reply);
        Session.WriteData(ReadAt, TimeManager.CurrentTime);
        then?.Invoke();
    });

    /// <summary>What comes of it, the map shows.</summary>
    public static void Order(CommandUnion command) => Services.Tribe.Handler.Sender?.SendCommand(command).Forget();
}
