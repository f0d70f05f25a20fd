using System.Globalization;

namespace Game;

/// <summary>What can be asked of a report from the tribe map.</summary>
public static class FieldReports
{
    extension(FieldInboxMessage message)
    {
        /// <summary>Read and claimed by the tribe's leaders, for all.</summary>
        public bool IsOfTribe() => Define.FieldInboxTribeTypes.Contains(message.InboxType);

        public bool IsExistReward() => message.Rewards is { Count: > 0 };

        public bool IsClaimable() => message.IsExistReward() && !message.IsClaimed;

        /// <summary>The tribe's goods go by numbers of their own.</summary>
        public IEnumerable<Item> GetRewards() => (message.Rewards ?? []).Select(text => Json.Read<Item>(text)).OfType<Item>()
            .Select(item => message.InboxType == FieldInboxType.Tribe_Looting_Reward ? new TribeGoods((TribeItemType)(int)item.Type, item.Amount) : item);

        public DateTimeOffset GetDate() => ReadDate(message.CreatedAt) ?? default;

        /// <summary>The server keeps it no longer, and the game learns that when it next asks for the reports.</summary>
        public bool IsOver() => ReadDate(message.ExpiredAt) <= TimeManager.CurrentTime;

        public string GetDateText() => message.GetDate().ToLocalTime().ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

        public string TitleKey => $"inboxtitle_{message.InboxType}".ToLowerInvariant();

        /// <summary>One without rewards has nothing to claim.</summary>
        public void MarkRead()
        {
            message.IsRead = true;
            if (!message.IsExistReward()) message.IsClaimed = true;
        }
    }

    static DateTimeOffset? ReadDate(string? text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var date) ? date : null;
}

/// <summary>Something for the tribe's warehouse. From 100 on its number would mean something else in a player's bag.</summary>
public sealed class TribeGoods(TribeItemType kind, int amount) : Item((Define.ItemType)(int)kind, amount)
{
    public TribeItemType Kind => kind;
}
