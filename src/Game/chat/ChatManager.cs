using Zorvik.Chat.Constants;
using Zorvik.Chat.Methods;
using Zorvik.Chat.Models;

namespace Game;

/// <summary>What the channels say. One of them is heard at a time.</summary>
public class ChatManager : Component
{
    const int QuietLevel = 39;

    readonly BaseChatTab[] _chatTabs = [new GlobalChatTab(), new TribeChatTab(), new TribeServerChatTab()];
    ChatType _currentChatType;
    Chat_Popup? _chatPopup;

    public NotificationHandler Notification { get; } = new();

    public bool IsReddot { get; private set; }

    /// <summary>Whether the player has opened the chat.</summary>
    public bool IsActiveChat { get; set; }

    public BaseChatTab CurrentChatTab => _chatTabs[(int)_currentChatType];
    public ChatType CurrentChatType => _currentChatType;
    public GlobalChatTab GlobalChat => (GlobalChatTab)_chatTabs[0];
    public TribeChatTab TribeChat => (TribeChatTab)_chatTabs[1];
    public TribeServerChatTab TribeServerChat => (TribeServerChatTab)_chatTabs[2];

    /// <summary>Called with each line when it is said; older ones only fill the chat.</summary>
    public event Action<ChatMessage>? OnSaid;

    public void Hear(ChatMessage line) => OnSaid?.Invoke(line);

    static bool HasTribe => !string.IsNullOrEmpty(Me.TribeId);

    Chat_Popup? Popup => _chatPopup is { IsAlive: true } ? _chatPopup : null;

    public void Init()
    {
        Settings.ChannelSortType = GetLanguageIndex();
        _currentChatType = HasTribe ? ChatType.TRIBE : ChatType.GLOBAL;
        foreach (var tab in _chatTabs) tab.Init();
        Notification.Init();
        CurrentChatTab.ActivateChat(null);
        IsReddot = Settings.IsChatReddot == 1;
        if (Me.Record.BestLevel <= QuietLevel) Settings.IsActiveChat = 0;
        IsActiveChat = Settings.IsActiveChat == 1;
    }

    /// <summary>The channel of the display language.</summary>
    public static int GetLanguageIndex() => (int)(Settings.LanguageIndex switch
    {
        1 => Define.ChatChannelType.Global_KO,
        2 => Define.ChatChannelType.Global_JA,
        3 => Define.ChatChannelType.Global_ZH,
        4 => Define.ChatChannelType.Global_DE,
        5 => Define.ChatChannelType.Global_FR,
        8 => Define.ChatChannelType.Global_TR,
        9 => Define.ChatChannelType.Global_ES,
        11 or 16 => Define.ChatChannelType.Global_BR,
        12 => Define.ChatChannelType.Global_VI,
        _ => Define.ChatChannelType.Global_EN,
    });

    // --- The popup

    public void OpenChat()
    {
        _chatPopup = null;
        CurrentChatTab.OpenChat(GetChatPopup(alsoShowPopup: true));
    }

    /// <param name="alsoShowPopup">Without it the popup closes at once: only its choice of tab was wanted.</param>
    public Chat_Popup? GetChatPopup(bool alsoShowPopup)
    {
        if (Popup is { } open) return open;
        _chatPopup = UI.ShowPopupUI<Chat_Popup>();
        if (!alsoShowPopup) _chatPopup?.ClosePopupUI();
        return _chatPopup;
    }

    public void CloseChat() => CurrentChatTab.CloseChat();

    // --- The tabs

    /// <summary>Leaves one channel and goes to another.</summary>
    public bool ReconfigureChatTabs(ChatType newTab, Chat_Popup? chatPopup)
    {
        CurrentChatTab.DeactivateChat();
        UpdateInputField(Chat_Popup.Connecting);
        _currentChatType = newTab;
        CurrentChatTab.ActivateChat(chatPopup);
        Prefs.SetInt(Keys.CHAT_TAB, (int)newTab);
        return true;
    }

    /// <summary>What a place in the game wants to hear.</summary>
    public void PrimeChatForDesiredType(ChatType desiredType)
    {
        if (desiredType == _currentChatType) CurrentChatTab.ActivateChat(null);
        else ReconfigureChatTabs(desiredType, null);
    }

    public void ChangeChatType(ChatType newChatType)
    {
        if (newChatType != _currentChatType) ReconfigureChatTabs(newChatType, Popup);
    }

    public void SetTribeChat() => _currentChatType = HasTribe ? ChatType.TRIBE : ChatType.TRIBESERVER;

    /// <summary>Called each time that a tab has its old lines.</summary>
    public void SetupOnActivatedEvent(Action enableTabButtons)
    {
        foreach (var tab in _chatTabs)
        {
            tab.OnActivated -= enableTabButtons;
            tab.OnActivated += enableTabButtons;
        }
    }

    public void RemoveOnActivatedEvent(Action enableTabButtons)
    {
        foreach (var tab in _chatTabs) tab.OnActivated -= enableTabButtons;
    }

    // --- Speaking

    public bool IsSlowMode() => _currentChatType == ChatType.GLOBAL && GlobalChat.GetSlowModeTimeLeft(Settings.ChannelSortType) > 0;

    public void StartSlowMode()
    {
        if (_currentChatType == ChatType.GLOBAL) GlobalChat.StartSlowMode();
    }

    /// <summary>In the player's name and looks, on the present channel.</summary>
    public void Say(string message, ChatEmoji? emoji = null) => SendChatMessage(MakeLine(message, emoji));

    static ChatMessage MakeLine(string message, ChatEmoji? emoji)
    {
        int Look(ProfileSkinType type) => Me.ProfileSkin.Slots.GetValueOrDefault(type);
        var tribe = Services.Tribe.Data;
        return new()
        {
            userlv = Me.Record.BestLevel,
            userid = Me.Id,
            username = Me.UserName,
            timestamp = TimeManager.CurrentTime,
            message = message,
            emoji = emoji,
            skin = Me.GetMyZorvik()?.Status.Skin,
            chatprofileskin = new()
            {
                ProfileFrame = Look(ProfileSkinType.ProfileFrame),
                ProfileBackground = Look(ProfileSkinType.ProfileBackground),
                SpeechBubbleFrame = Look(ProfileSkinType.SpeechBubbleFrame),
            },
            total_hatches = Me.UnitCounter,
            medals = Me.GetSelectedMedalList(),
            verified = Settings.ATT_Autho,
            tribeid = tribe?.Id ?? "",
            tribename = tribe?.Name ?? "",
            tribetag = tribe?.Tag ?? "",
            tribesymbol = tribe?.Symbol,
            vip = Me.Vip.Show ? Me.Vip.Level : null,
        };
    }

    /// <summary>Tells the operators of a line, or without words of whoever it names.</summary>
    public async Task Report(ChatMessage line, string reason)
    {
        var report = new ChatReport { userId = line.userid, message = line.message ?? "", reason = reason, reportedBy = Me.Id };
        var (isHeard, isNew) = await Managers.Global.ChatHub.InvokeMethodForResultAsync<bool, ChatReport>(Invokeable.ReportUser, report);
        if (!IsAlive) return;
        if (!isHeard) UI.ShowTextNotify("connection_desc");
        else if (!isNew) UI.ShowTextNotify("chat_reported_before");
        else if (report.message == "") UI.ShowTextNotify("chat_reported");
        else CurrentChatTab.ShowSystemMessage("Reported user " + line.username?.Replace("<", "").In(Tones.Bad));
    }

    public void SendChatMessage(ChatMessage chatMessage) => CurrentChatTab.SendMessage(chatMessage);

    public void UpdateInputField(string message)
    {
        if (Popup is { } popup && Managers.Global.ChatHub.IsConnected) popup.InputFieldPlaceholder = message;
    }

    public void ResetInputFieldText() => UpdateInputField(Chat_Popup.Invitation);

    public void SetReddot()
    {
        IsReddot = !IsReddot;
        Settings.IsChatReddot = IsReddot ? 1 : 0;
    }

    protected override void OnDestroy() => Managers.Global.ChatHub.Disconnect().Forget();
}
