using System.Collections;
using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;

namespace Game;

public enum GlobalChatChannelState { CONNECTING = 0, CONNECTED = 1 }

/// <summary>The channels of the whole world, one for each of ten languages.</summary>
public class GlobalChatTab : BaseChatTab
{
    const int SlowMode = 15, Off = -1;
    const string BlockedKey = "blacklist", None = "null";

    readonly HashSet<string> _chatBlackListID = [];

    /// <summary>Seconds until the player may speak again, for each channel.</summary>
    readonly int[] _slowModeTimer = new int[Enum.GetValues<Define.ChatChannelType>().Length];

    /// <summary>Called whenever the state is set.</summary>
    public event Action? OnChannelStateChange;

    public GlobalChatChannelState ChannelConnectionState
    {
        get;
        private set
        {
            field = value;
            OnChannelStateChange?.Invoke();
        }
    }

    protected override ChatType Type => ChatType.GLOBAL;

    protected override (SubscribeMethod, InvokeMethod, InvokeMethod) Methods =>
        (Subscribe.OnGlobalChatMessage, Invokeable.GetLatestGlobalMessagesWithTimestamp, Invokeable.SendGlobalChatMessage);

    protected override Task<(bool, bool)> JoinChannel() => Hub.InvokeMethodForResultAsync<bool, int>(Invokeable.ChangeGlobalChannel, Settings.ChannelSortType);

    public override void Init()
    {
        ChannelConnectionState = GlobalChatChannelState.CONNECTING;
        Array.Fill(_slowModeTimer, Off);
        SetBlackList();
        OnChannelStateChange += () =>
        {
            if (ChannelConnectionState == GlobalChatChannelState.CONNECTED) UpdateSlowModeText();
        };
        OnActivated += () => ChannelConnectionState = GlobalChatChannelState.CONNECTED;
    }

    public override void ActivateChat(Chat_Popup? popup)
    {
        ChannelConnectionState = GlobalChatChannelState.CONNECTING;
        base.ActivateChat(popup);
    }

    public override Task ConnectToChannel(bool showAllLatestMessages)
    {
        ChannelConnectionState = GlobalChatChannelState.CONNECTING;
        return base.ConnectToChannel(showAllLatestMessages);
    }

    protected override void Receive(ChatMessage chatMessage)
    {
        if (!IsBlocked(chatMessage)) base.Receive(chatMessage);
    }

    // --- The block list

    public bool IsBlocked(ChatMessage line) => line.userid != null && _chatBlackListID.Contains(line.userid);

    public void SetBlackList()
    {
        for (var i = 0; Prefs.GetString(BlockedKey + i, None) is var id && id != None; i++) _chatBlackListID.Add(id);
    }

    /// <summary>The one whose line or picture was touched is heard no more. Nobody can block themselves: there is no way back.</summary>
    public void AddBlackList()
    {
        if (CurrentChatMessage.userid is not { } id || id == Me.Id || !_chatBlackListID.Add(id)) return;
        Prefs.SetString($"{BlockedKey}{_chatBlackListID.Count - 1}", id);
        Prefs.Save();
        RemoveBlackListChatBox(id);
        ChatPreview.SilenceInAll(id);
    }

    public void RemoveBlackListChatBox(string userId)
    {
        foreach (var line in _chatBoxList.FindAll(line => line.IsAlive && line.Get<ChatBox>()?.ChatMessage.userid == userId))
        {
            _chatBoxList.Remove(line);
            Assets.Release(line);
        }
    }

    public void Resetblacklsit()
    {
        const int Most = 100;
        for (var i = 0; i < Most; i++) Prefs.SetString(BlockedKey + i, None);
    }

    // --- Slow mode

    public int GetSlowModeTimeLeft(int channel) => _slowModeTimer[channel];

    public void StartSlowMode()
    {
        if (GetSlowModeTimeLeft(Settings.ChannelSortType) > 0) VelkardLogger.Warn("Slow mode is already active");
        else MainThreadDispatcher.EnqueueCoroutine(ProgressSlowMode());
    }

    IEnumerator ProgressSlowMode()
    {
        var channel = Settings.ChannelSortType;
        if (_slowModeTimer[channel] > 0) yield break;
        for (_slowModeTimer[channel] = SlowMode; _slowModeTimer[channel] > 0; _slowModeTimer[channel]--)
        {
            if (ShouldUpdateInputField(channel)) ShowSlowMode(channel);
            yield return Wait.RealSeconds(1);
        }
        if (ShouldUpdateInputField(channel)) Services.Chat.ResetInputFieldText();
        _slowModeTimer[channel] = Off;
    }

    void ShowSlowMode(int channel) => Services.Chat.UpdateInputField(Words.GetDynamicText("chat_slow", $"{_slowModeTimer[channel]}"));

    public bool ShouldUpdateInputField(int channel) => Managers.Game?.Chat.CurrentChatType == ChatType.GLOBAL && channel == Settings.ChannelSortType;

    public void UpdateSlowModeText()
    {
        Services.Chat.ResetInputFieldText();
        if (GetSlowModeTimeLeft(Settings.ChannelSortType) > 0) ShowSlowMode(Settings.ChannelSortType);
    }
}
