using System.Globalization;

namespace Server;

/// <summary>Reports wait for a week, and only so many find room. One that goes leaves the goods that nobody has collected.</summary>
public static class ReportShelf
{
    const int Most = 100;

    /// <summary>A player's goods come by mail.</summary>
    public static void Tidy(PlayerDocument reader, DateTimeOffset now) => Mail.SendLate(reader, Empty(TakeOld(reader.Player.FieldInboxMessages, now)));

    /// <summary>Those of a tribe go into its store.</summary>
    public static void Tidy(Tribe tribe, DateTimeOffset now) => Store(tribe, TakeOld(tribe.Reports, now));

    public static void Store(Tribe tribe, IEnumerable<FieldInboxMessage> reports)
    {
        foreach (var item in Empty(reports)) GivingOperations.Give(tribe, (TribeItemType)(int)item.Type, item.Amount);
    }

    /// <summary>What was still in them, each kind once.</summary>
    public static List<Item> Empty(IEnumerable<FieldInboxMessage> reports)
    {
        var goods = new List<Item>();
        foreach (var report in reports)
        {
            if (HasGoods(report)) goods.AddRange(report.Rewards!.Select(Json.Read<Item>).OfType<Item>());
            report.IsRead = report.IsClaimed = true;
        }
        return [.. goods.GroupBy(item => item.Type).Select(kind => new Item(kind.Key, kind.Sum(item => item.Amount)))];
    }

    static bool HasGoods(FieldInboxMessage report) => report is { IsClaimed: false, Rewards.Count: > 0 };

    /// <summary>Mere news goes before goods, and the newest stays in any case.</summary>
    static List<FieldInboxMessage> TakeOld(List<FieldInboxMessage> all, DateTimeOffset now)
    {
        var gone = all.FindAll(report => DateTimeOffset.Parse(report.ExpiredAt!, CultureInfo.InvariantCulture) <= now);
        gone.AddRange(all.Except(gone).SkipLast(1).OrderBy(HasGoods).Take(all.Count - gone.Count - Most).ToList());
        all.RemoveAll(gone.Contains);
        return gone;
    }
}
