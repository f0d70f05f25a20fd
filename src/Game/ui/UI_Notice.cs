using System.Globalization;

namespace Game;

/// <summary>A banner with news from the operators or from other players.</summary>
public class UI_Notice : Component
{
    const float Stay = 20;

    Label NotiText = null!;
    Image? _iconImage;
    DropBox _drop = null!;

    protected override void OnCreate()
    {
        NotiText = Part<Label>("NotiText");
        _iconImage = FindChild<Image>("Item");
        _drop = new DropBox(Part("TextBox"), Stay, () => Object.Active = false);
    }

    /// <summary>A message that cannot be read is dropped.</summary>
    public void SetNotiText(NotificationMessage message)
    {
        try
        {
            if (TextOf(message) is { } text) NotiText.SayWords(text);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or IndexOutOfRangeException)
        {
            Log.Info($"Unreadable notice '{message.message}': {failure.Message}");
            Object.Active = false;
            return;
        }
        _drop.Open();
    }

    string? TextOf(NotificationMessage message) => message.type switch
    {
        NotificationType.PLAIN => message.message,
        NotificationType.KEYED => Words.GetDynamicText(message.message),
        NotificationType.MAINTENANCE => Maintenance(Fields(message)),
        NotificationType.PICKUP => Pickup(Fields(message)),
        _ => null,
    };

    static string[] Fields(NotificationMessage message) => message.message.Split(',', StringSplitOptions.TrimEntries);

    static int Number(string field) => int.Parse(field, CultureInfo.InvariantCulture);

    static string Maintenance(string[] fields)
    {
        var end = DateTimeOffset.Parse(fields[1], CultureInfo.InvariantCulture);
        var seconds = (int)(end - TimeManager.CurrentTime).TotalSeconds;
        return Words.GetDynamicText(fields[0], DetailTimeFormat(seconds), TimeFormat(Number(fields[2])));
    }

    string Pickup(string[] fields)
    {
        var type = (Define.ItemType)Number(fields[3]);
        var skin = Number(fields[5]);
        var item = type == Define.ItemType.HomeSkin
            ? new HomeSkinItem(skin, (HomeSkinType)Number(fields[4]), 0)
            : new Item(type, Number(fields[2]));
        // The picture is no word, which Arabic would turn round.
        var text = Words.GetDynamicText(fields[0], fields[1], Words.GetItemName(item))
            .Replace("@3", $"<sprite name=\"Gacha_Pickup_{skin}\">");
        if (_iconImage != null) Pictures.ApplyIconImage(_iconImage, item);
        return text;
    }

    static string Time(string key, int number) => Words.GetDynamicText(key, $"{number}");

    /// <summary>Hours with their minutes; less in minutes or seconds.</summary>
    public static string DetailTimeFormat(int totalSeconds) => totalSeconds >= 3600
        ? $"{Time("time_hour", totalSeconds / 3600)} {Time("time_minute", totalSeconds % 3600 / 60)}" : TimeFormat(totalSeconds);

    public static string TimeFormat(int totalSeconds) => totalSeconds switch
    {
        < 60 => Time("time_second", totalSeconds),
        < 3600 => Time("time_minute", totalSeconds / 60),
        _ => Time("time_hour", totalSeconds / 3600),
    };
}
