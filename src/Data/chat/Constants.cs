namespace Zorvik.Chat.Constants;

public static class Headers
{
    public const string USER_ID = "userId";
    public const string VERIFIED = "verified";
}

public static class Values
{
    public const int RETRY_DELAY_IN_MS = 1000;

    /// <summary>Lines on show, or waiting to be.</summary>
    public const int MAX_MESSAGES_COUNT = 50;
}

public static class Keys
{
    public const string CHAT_TAB = "SavedChatTab";
}
