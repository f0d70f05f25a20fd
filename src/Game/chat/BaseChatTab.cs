using System.Collections;
using Zorvik.Chat.Constants;
using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;

namespace Game;

public enum ChatType { GLOBAL = 0, TRIBE = 1, TRIBESERVER = 2 }

/// <summary>
/// One channel as the player hears it: lines that wait to be drawn, and those on show in the popup. It joins its channel
/// again each time the line comes up, and asks for what it has missed.
/// </summary>
public abstract class BaseChatTab
{
    const int MostTries = 5, LinesInFrame = 10;
    public const string SystemName = "system";

    protected readonly List<SceneObject> _chatBoxList = [];
    readonly Queue<ChatMessage> _popupMessageQueue = [];
    DateTimeOffset _lastMessageSeenAt;
    Chat_Popup? _chatPopup;
    Routine? _fillMessagesCoroutine;
    volatile int _joins;

    /// <summary>The connection on which the server has let the player into this channel.</summary>
    volatile string? _joinedOn;

    /// <summary>The line that the player last touched.</summary>
    public ChatMessage CurrentChatMessage { get; set; }

    /// <summary>The lines that were said before are there.</summary>
    public event Action? OnActivated;

    protected static ChatHubConnector Hub => Managers.Global.ChatHub;

    protected abstract ChatType Type { get; }

    /// <summary>By what name the server sends lines to this tab, is asked for old ones, and takes new ones.</summary>
    protected abstract (SubscribeMethod Lines, InvokeMethod History, InvokeMethod Send) Methods { get; }

    protected abstract Task<(bool IsSuccess, bool Result)> JoinChannel();

    bool _isLoading
    {
        get;
        set
        {
            field = value;
            Popup?.SetLoadingState(value);
        }
    }

    protected Chat_Popup? Popup => _chatPopup is { IsAlive: true } ? _chatPopup : null;

    public virtual void Init() { }

    /// <summary>It comes back from the server, and is drawn then.</summary>
    public void SendMessage(ChatMessage chatMessage)
    {
        if (Hub.IsConnected && _joinedOn == Hub.ConnectionId) Hub.InvokeMethodAsync(Methods.Send, chatMessage).Forget();
        else ShowSystemMessage("Not connected to chat server yet..");
    }

    public virtual void ActivateChat(Chat_Popup? popup)
    {
        _chatPopup = popup;
        Hub.OnHubConnected -= OnChatHubConnected;
        Hub.OnHubConnected += OnChatHubConnected;
        if (Hub.IsConnected) OnChatHubConnected();
        else if (Hub.IsInitialized) Hub.RetryConnectionAsync();
    }

    public virtual void DeactivateChat()
    {
        (_joinedOn, _joins) = (null, _joins + 1);
        _chatPopup = null;
        Forget();
        if (Hub.IsInitialized)
        {
            Hub.UnsubscribeMethod(Methods.Lines);
            Hub.UnsubscribeMethod(Subscribe.OnGetLatestComplete);
        }
        Hub.OnHubConnected -= OnChatHubConnected;
    }

    /// <summary>Nothing that was said here is on show any more.</summary>
    public void Forget()
    {
        _lastMessageSeenAt = default;
        _popupMessageQueue.Clear();
        RemoveChat(0);
        ChatPreview.ClearAll();
    }

    public void OnChatHubConnected()
    {
        Hub.SubscribeMethod<ChatMessage>(Methods.Lines, OnChatMessageReceived);
        Hub.SubscribeMethod<bool>(Subscribe.OnGetLatestComplete, OnGetLatestComplete);
        ConnectToChannel(false).Forget();
    }

    /// <summary>A later call ends this one: two at once would bring every old line twice.</summary>
    public virtual async Task ConnectToChannel(bool showAllLatestMessages)
    {
        var join = _joins + 1;
        (_joinedOn, _joins) = (null, join);
        _isLoading = true;
        if (showAllLatestMessages) _lastMessageSeenAt = default;
        for (var tries = 1; ; tries++)
        {
            if (tries > MostTries)
            {
                VelkardLogger.Warn("Re establishing connection..");
                await Hub.Renew();
                tries = 1;
            }
            if (join != _joins || Managers.Game?.Chat.CurrentChatType != Type) return;
            if (await JoinChannel() is (true, true))
            {
                if (join != _joins) return;
                _joinedOn = Hub.ConnectionId;
                await Hub.InvokeMethodAsync(Methods.History, _lastMessageSeenAt);
                return;
            }
            VelkardLogger.Warn($"Failed to connect to chat server, retrying.. {tries}/{MostTries}");
            await Task.Delay(tries * Values.RETRY_DELAY_IN_MS);
        }
    }

    // --- What arrives, on the line's own thread

    /// <summary>What comes before the server has let the player in is of another channel, or comes again among the old lines.</summary>
    public void OnChatMessageReceived(ChatMessage chatMessage)
    {
        if (_joinedOn != Hub.ConnectionId) return;
        var join = _joins;
        MainThreadDispatcher.Enqueue(() =>
        {
            if (join == _joins && IsNew(chatMessage)) Receive(chatMessage);
        });
    }

    bool IsNew(ChatMessage line) => _lastMessageSeenAt == default || line.timestamp > _lastMessageSeenAt;

    /// <summary>Shown at once, also beside the window in which the player types: who talks wants to see the answer.</summary>
    protected virtual void Receive(ChatMessage chatMessage)
    {
        if (Managers.Game == null) return;
        ShowMessage(chatMessage, false);
        if (!_isLoading) Services.Chat.Hear(chatMessage);
    }

    public void OnGetLatestComplete(bool isSuccess) => MainThreadDispatcher.Enqueue(() =>
    {
        // The answer to an earlier join says nothing about this one.
        if (Managers.Game == null || _joinedOn != Hub.ConnectionId) return;
        _isLoading = false;
        OpenChat(Popup);
        Popup?.ForceScrollToBottom();
        Services.Chat.ResetInputFieldText();
        OnActivated?.Invoke();
    });

    // --- What is on show

    public void OpenChat(Chat_Popup? popup)
    {
        _chatPopup = popup;
        _fillMessagesCoroutine?.Stop();
        _fillMessagesCoroutine = MainThreadDispatcher.Instance.StartRoutine(FillMessagesCoroutine());
    }

    public void CloseChat() => _chatPopup = null;

    IEnumerator FillMessagesCoroutine()
    {
        if (Popup == null || _popupMessageQueue.Count == 0) yield break;
        for (var drawn = 1; _popupMessageQueue.Count > 0 && Popup is { } popup; drawn++)
        {
            var line = _popupMessageQueue.Dequeue();
            var isDate = line.timestamp.ToLocalTime().Date != TimeManager.CurrentTime.ToLocalTime().Date;
            popup.CreateChatBox(line, isDate, _popupMessageQueue.Count < LinesInFrame);
            if (drawn % LinesInFrame == 0) yield return null;
        }
        Popup?.ForceScrollToBottom();
        _fillMessagesCoroutine = null;
    }

    public void AddChatGameObject(SceneObject chatBox) => _chatBoxList.Add(chatBox);

    /// <summary>Only the newest stay.</summary>
    public void RemoveChat(int max)
    {
        var old = _chatBoxList.Count - max;
        if (old <= 0) return;
        foreach (var line in _chatBoxList.Take(old).Where(line => line.IsAlive)) Assets.Release(line);
        _chatBoxList.RemoveRange(0, old);
    }

    public void AddMessageToQueue(ChatMessage chatMessage)
    {
        if (_popupMessageQueue.Count == Values.MAX_MESSAGES_COUNT) _popupMessageQueue.Dequeue();
        _popupMessageQueue.Enqueue(chatMessage);
    }

    public virtual void ShowMessage(ChatMessage chatMessage, bool isDate)
    {
        if (chatMessage.userid != SystemName) _lastMessageSeenAt = chatMessage.timestamp;
        if (Popup is { Object.IsActive: true } popup && !_isLoading) popup.CreateChatBox(chatMessage, isDate, true);
        else AddMessageToQueue(chatMessage);
        ChatPreview.AddToAll(chatMessage);
    }

    public void ShowSystemMessage(string message) => ShowMessage(new ChatMessage { userid = SystemName, username = SystemName, message = message }, false);
}
