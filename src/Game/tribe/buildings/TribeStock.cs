namespace Game;

/// <summary>What lies in the tribe's warehouse.</summary>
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
}
