using Zorvik.Chat.Models;

namespace Zorvik.Chat.Methods;

/// <summary>What the game can ask of the chat server.</summary>
public readonly struct InvokeMethod(string methodName, Type parameterType, Type? returnType = null)
{
    public readonly string methodName = methodName;
    public readonly Type parameterType = parameterType;
    public readonly Type? returnType = returnType;

    public static implicit operator string(InvokeMethod method) => method.methodName;
}

/// <summary>What the chat server tells the game.</summary>
public readonly struct SubscribeMethod(string methodName)
{
    public readonly string methodName = methodName;

    public static implicit operator string(SubscribeMethod method) => method.methodName;
}

public static class Invokeable
{
    public static readonly InvokeMethod ChangeGlobalChannel = new(nameof(ChangeGlobalChannel), typeof(int), typeof(bool));
    public static InvokeMethod SendGlobalChatMessage => new(nameof(SendGlobalChatMessage), typeof(ChatMessage));
    public static InvokeMethod SendTribeChatMessage => new(nameof(SendTribeChatMessage), typeof(ChatMessage));
    public static InvokeMethod GetLatestGlobalMessagesWithTimestamp => new(nameof(GetLatestGlobalMessagesWithTimestamp), typeof(DateTimeOffset));
    public static InvokeMethod GetLatestTribeMessageWithTimestamp => new(nameof(GetLatestTribeMessageWithTimestamp), typeof(DateTimeOffset));
    public static InvokeMethod ConnectToTribeChannel => new(nameof(ConnectToTribeChannel), typeof(string), typeof(bool));
    public static InvokeMethod ReportUser => new(nameof(ReportUser), typeof(ChatReport), typeof(bool));
    public static InvokeMethod CheckMaintenanceSchedule => new(nameof(CheckMaintenanceSchedule), typeof(void));
}

public static class Subscribe
{
    public static SubscribeMethod OnGlobalChatMessage => new(nameof(OnGlobalChatMessage));
    public static SubscribeMethod OnTribeChatMessage => new(nameof(OnTribeChatMessage));
    public static SubscribeMethod OnGetLatestComplete => new(nameof(OnGetLatestComplete));
    public static SubscribeMethod OnNotificationReceived => new(nameof(OnNotificationReceived));
    public static SubscribeMethod OnInvokeMethodReceived => new(nameof(OnInvokeMethodReceived));
    public static SubscribeMethod OnRemoteMessage => new(nameof(OnRemoteMessage));
}
