using Newtonsoft.Json;

namespace Game;

public enum InboxType
{
    Reward, Field, IAP,
}

/// <summary>A mail on its way: its content is the text of one of three records.</summary>
public class InboxItem
{
    public string UserId { get; set; } = "";
    public int Id { get; set; }
    public InboxType Type { get; set; }
    public string Data { get; set; } = "";
    public DateTimeOffset CreatedAt { get; set; }
    [Granted] public DateTimeOffset? ExpiredAt { get; set; }

    public OtherRewardData GetMail() => Read<OtherRewardData>();

    public RewardData GetFieldMail() => Read<RewardData>();

    public IAPRewardData GetIap() => Read<IAPRewardData>();

    T Read<T>()
    {
        try
        {
            return Json.Read<T>(Data) ?? throw new JsonSerializationException($"Mail {Id} is empty.");
        }
        catch (JsonException e)
        {
            throw new InvalidDataException(e.Message, e);
        }
    }
}
