using System.Collections;
using System.Text.RegularExpressions;
using Zorvik.Chat.Constants;
using Zorvik.Chat.Models;

namespace Game;

/// <summary>What the players of the world, the tribe and its server say.</summary>
public partial class Chat_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, SendChatBtn, TipBtn, GlobalChatBtn, TribeChatBtn, TribeServerChatBtn, ChatChannelSort, EmojiBtn, SkinBtn }
    public enum Images { LoadingImage }
    public enum Texts { Title }
    public enum GameObjects { HomeChatBoxParent, HomeChat, Emoji_Panel, Tabs }

    const int TipNumber = 17;

    [GeneratedRegex("[<>]")]
    private static partial Regex Marks { get; }

    TextInput _chatInputField = null!;
    ScrollView _scrollRect = null!;
    SceneObject _chatBoxParent = null!, _emojiPanel = null!, _quiet = null!;
    GlobalChatTab _global = null!;
    ChatType _shown;

    /// <summary>On the button that opens the panel with emoji, closed and open.</summary>
    public Sprite[] EmojiOpenSprites { get; set; } = [];

    public static string Invitation => Words.GetText("chat_write");

    public static string Connecting => Words.GetText("chat_connecting");

    public string InputFieldPlaceholder { get => _chatInputField.Placeholder; set => _chatInputField.Placeholder = value; }

    static ChatHubConnector Hub => Managers.Global.ChatHub;

    static bool IsOnTribeMap => Services.Game.PlayType == Define.PlayType.Tribe;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _chatBoxParent = GetObject(GameObjects.HomeChatBoxParent);
        _scrollRect = GetObject(GameObjects.HomeChat).Get<ScrollView>()!;
        _emojiPanel = GetObject(GameObjects.Emoji_Panel);
        _quiet = Part("Quiet");
        SetupInputField();
        SetupEmojiPanel();
        SetupButtonEvents();
        SetupChatHubEvents();
        this.SetListener(GameObserverType.Data.tribe, LeaveTribeChat);
        SetLoadingState(false);
        CheckTipReddot();
    }

    void SetupInputField()
    {
        _chatInputField = Part<TextInput>("ChatInputField");
        (_chatInputField.Limit, _chatInputField.GoesOn) = (ChatMessage.LongestText, true);
        _chatInputField.Changed += text =>
        {
            if (Marks.IsMatch(text)) _chatInputField.Text = Marks.Replace(text, "_");
        };
        _chatInputField.Submitted += _ => OnSendButtonClicked();
    }

    void SetupEmojiPanel()
    {
        var content = _emojiPanel.Part("Content");
        foreach (var emoji in Assets.All<EmojiData>().OrderBy(emoji => emoji.Id))
            Assets.Instantiate(nameof(UI_EmojiItem), content)!.Get<UI_EmojiItem>()!.SetClick(emoji.Id, (id, index) =>
            {
                SendChatMessage($"Emoji_{id}", new ChatEmoji(id, index));
                ToggleEmoji(false);
            });
        GetButton(Buttons.EmojiBtn).AddButtonEvent(() => ToggleEmoji(!_emojiPanel.Active));
    }

    void SetupButtonEvents()
    {
        GetButton(Buttons.SendChatBtn).AddButtonEvent(OnSendButtonClicked);
        GetButton(Buttons.TipBtn).AddButtonEvent(TipBtn);
        GetButton(Buttons.GlobalChatBtn).AddButtonEvent(() => SelectTab(ChatType.GLOBAL));
        GetButton(Buttons.TribeChatBtn).AddButtonEvent(() =>
        {
            if (Managers.Global.Config.GetConfig<bool>("TribeAvailable")) SelectTab(ChatType.TRIBE);
            else UI.ShowTextNotify("tribe_available_notice");
        });
        GetButton(Buttons.TribeServerChatBtn).AddButtonEvent(() => SelectTab(ChatType.TRIBESERVER));
        GetButton(Buttons.SkinBtn).AddButtonEvent(() => UI.ShowPopupUI<ProfileSkinSelect_Popup>());
    }

    void SetupChatHubEvents()
    {
        _global = Services.Chat.GlobalChat;
        Services.Chat.SetupOnActivatedEvent(EnableTabButtons);
        _global.OnChannelStateChange += FollowGlobalChat;
        Hub.OnHubClosed += OnHubClosed;
        Hub.OnHubConnected += OnHubConnected;
        if (Hub.IsConnected) return;
        OnHubClosed();
    }

    protected override void OnDestroy()
    {
        Managers.Game?.Chat.RemoveOnActivatedEvent(EnableTabButtons);
        _global?.OnChannelStateChange -= FollowGlobalChat;
        Hub.OnHubClosed -= OnHubClosed;
        Hub.OnHubConnected -= OnHubConnected;
        base.OnDestroy();
    }

    void FollowGlobalChat()
    {
        if (Services.Chat.CurrentChatType == ChatType.GLOBAL) SetTabButtons(_global.ChannelConnectionState == GlobalChatChannelState.CONNECTED);
    }

    void OnHubClosed()
    {
        GetButton(Buttons.SendChatBtn).Interactable = false;
        DisableTabButtons();
        InputFieldPlaceholder = Connecting;
    }

    void OnHubConnected()
    {
        GetButton(Buttons.SendChatBtn).Interactable = true;
        InputFieldPlaceholder = Invitation;
        EnableTabButtons();
    }

    public override void Init()
    {
        base.Init();
        ActiveTipBtn();
        ToggleEmoji(false);
        GetButton(Buttons.TribeServerChatBtn).Object.Active = IsOnTribeMap;
        SelectTab(Services.Chat.CurrentChatType);
        if (Hub.IsConnected) _chatInputField.Edit();
    }

    public void ToggleEmoji(bool active)
    {
        _emojiPanel.Active = active;
        if (EmojiOpenSprites.Length > 1) GetButton(Buttons.EmojiBtn).Object.Part<Image>("Face").Sprite = EmojiOpenSprites[active ? 1 : 0];
    }

    /// <summary>Without a tribe, its tab leads to one.</summary>
    public void SelectTab(ChatType type)
    {
        if (type == ChatType.TRIBE)
        {
            if (!Services.Tribe.HasTribe)
            {
                TribeDoor.Find();
                return;
            }
            // Whoever was sent away meanwhile would talk to nobody.
            Services.Tribe.SyncTribeData(true);
        }
        if (type == ChatType.TRIBESERVER && !IsOnTribeMap) type = ChatType.GLOBAL;
        GetObject(GameObjects.Tabs).Get<UITabController>()!.Refresh(type switch
        {
            ChatType.TRIBE => nameof(Buttons.TribeChatBtn),
            ChatType.TRIBESERVER => nameof(Buttons.TribeServerChatBtn),
            _ => nameof(Buttons.GlobalChatBtn),
        });
        _shown = type;
        SetChatServerName(type);
        GetButton(Buttons.ChatChannelSort).Object.Active = type == ChatType.GLOBAL;
        if (Services.Chat.ReconfigureChatTabs(type, this)) DisableTabButtons();
    }

    void LeaveTribeChat()
    {
        if (_shown != ChatType.TRIBE || Services.Tribe.HasTribe) return;
        SelectTab(Services.Chat.CurrentChatType);
    }

    void SetChatServerName(ChatType type)
    {
        var title = GetTextMesh(Texts.Title);
        if (type == ChatType.TRIBESERVER) title.Say("chat_tribeserver", TribeServerChatTab.ServerName);
        else title.Say(type == ChatType.TRIBE ? "chat_tribe" : "chat_global");
    }

    public void EnableTabButtons() => SetTabButtons(true);

    public void DisableTabButtons() => SetTabButtons(false);

    void SetTabButtons(bool isOn)
    {
        foreach (var tab in new[] { Buttons.GlobalChatBtn, Buttons.TribeChatBtn, Buttons.TribeServerChatBtn }) GetButton(tab).Interactable = isOn;
    }

    // --- The tip that opens the chat

    public void ActiveTipBtn() => GetButton(Buttons.TipBtn).Object.Active = !Services.Chat.IsActiveChat;

    public void CheckTipReddot() => GetButton(Buttons.TipBtn).Object.FindChild("RedDot")?.Active = !Me.IsGetTipReward(TipNumber);

    public void TipBtn() => UI.ShowPopupUI<Tip_Chat_Popup>().ChatPopup = this;

    // --- Speaking

    public void OnSendButtonClicked() => SendChatMessage(_chatInputField.Text);

    public void SendChatMessage(string message, ChatEmoji? emoji = null)
    {
        if (Services.Chat.IsSlowMode())
        {
            _chatInputField.Text = "";
            return;
        }
        if (!Services.Chat.IsActiveChat && Services.Chat.CurrentChatType != ChatType.TRIBE)
        {
            TipBtn();
            return;
        }
        if (string.IsNullOrWhiteSpace(message)) return;
        Services.Chat.Say(message, emoji);
        _chatInputField.Text = "";
        Services.Chat.StartSlowMode();
    }

    // --- Listening

    public void CreateChatBox(ChatMessage line, bool isDate, bool withTween)
    {
        var wasAtBottom = _scrollRect.IsAtBottom;
        var isMine = line.userid == Me.Id;
        var isSystem = line.userid == "system";
        var box = Assets.Instantiate(isSystem ? nameof(SystemChat) : isMine ? "ChatBoxMe" : "ChatBoxOther", _chatBoxParent)!;
        if (isSystem) box.Get<SystemChat>()!.Init(line);
        else box.Get<ChatBox>()!.Init(line, isDate);
        Tweens.Kill(box);
        box.LocalScale = withTween ? Vector3.Zero : Vector3.One;
        if (withTween) box.ScaleTo(1, 0.2f).Ease(Ease.OutCubic);
        Services.Chat.CurrentChatTab.AddChatGameObject(box);
        _quiet.Active = false;
        if (!isMine && !wasAtBottom) return;
        Services.Chat.CurrentChatTab.RemoveChat(Values.MAX_MESSAGES_COUNT);
        ForceScrollToBottom();
    }

    /// <summary>The lines need a frame to find their heights.</summary>
    public void ForceScrollToBottom()
    {
        StopAllRoutines();
        if (Object.IsActive) StartRoutine(ScrollToBottom());
    }

    IEnumerator ScrollToBottom()
    {
        yield return null;
        _chatBoxParent.Rect!.Rebuild();
        _scrollRect.StopMotion();
        _scrollRect.Position01 = Vector2.Zero;
    }

    public void SetLoadingState(bool value)
    {
        GetImage(Images.LoadingImage).Object.Active = value;
        _quiet.Active = !value && Hub.IsConnected && _chatBoxParent.Children.Count == 0;
    }

    public override void Exit()
    {
        Services.Chat.CurrentChatTab.RemoveChat(0);
        Services.Chat.CloseChat();
        base.Exit();
    }
}
