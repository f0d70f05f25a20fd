using System.Globalization;
using System.Text;
using Zorvik.Chat.Models;

namespace Game;

/// <summary>One line of a player: who, what, when. Bubble and picture can be touched.</summary>
public class ChatBox : Component
{
    /// <summary>Beside the picture, the time and the edges of the bubble.</summary>
    const float Aside = 500;

    Label _userName = null!, _chat = null!, _time = null!, _vipIconText = null!;
    Image _emoji = null!;
    Button _chatBox = null!, _usericon = null!;
    UI_UnitImage _unitImage = null!;
    UI_TribeSymbol _tribeSymbol = null!;

    public ChatMessage ChatMessage { get; private set; }

    protected override void OnCreate()
    {
        (_userName, _chat, _time, _vipIconText) = (Part<Label>("UserName"), Part<Label>("Message"), Part<Label>("Time"), Part<Label>("VipText"));
        (_emoji, _chatBox, _usericon) = (Part<Image>("Emoji"), Part<Button>("ChatBox"), Part<Button>("UserIcon"));
        (_unitImage, _tribeSymbol) = (Part<UI_UnitImage>("UnitImage"), Part<UI_TribeSymbol>("UI_TribeSymbol"));
        _chatBox.AddButtonEvent(TouchChatBox);
        _usericon.AddButtonEvent(TouchUserIcon);
    }

    public void Init(ChatMessage chatMessage, bool isDate)
    {
        ChatMessage = chatMessage;
        var isTribe = !string.IsNullOrEmpty(chatMessage.tribeid);
        SetTribeSymbol(isTribe, chatMessage.tribesymbol);
        _userName.Text = $"{(isTribe ? $"[{chatMessage.tribetag}] " : "")}Lv{chatMessage.userlv} {chatMessage.username}";
        _unitImage.SetUnitInfo(chatMessage.skin ?? new Skin());
        var time = chatMessage.timestamp.ToLocalTime();
        _time.Text = time.ToString(isDate ? "MM/dd\nHH:mm" : "HH:mm", CultureInfo.InvariantCulture);
        _vipIconText.Object.Parent!.Active = chatMessage.vip != null;
        _vipIconText.Text = $"VIP{chatMessage.vip + 1}";

        var isEmoji = chatMessage.emoji != null;
        _chat.Object.Active = !isEmoji;
        _emoji.Object.Active = isEmoji;
        if (isEmoji) SetEmoji(chatMessage);
        else SetText(chatMessage);
        if (chatMessage.chatprofileskin is { } look) Dress(look);
    }

    void SetTribeSymbol(bool isTribe, TribeSymbolData? symbol)
    {
        _tribeSymbol.Object.Active = isTribe && symbol != null;
        if (isTribe && symbol != null) _tribeSymbol.SetSymbolData(symbol);
    }

    void SetText(ChatMessage line) => _chat.Text = InsertLineBreaksForLength(_chat, line.message ?? "", Object.Parent!.Rect!.Width - Aside);

    void SetEmoji(ChatMessage line) => Pictures.ApplyEmojiImage(_emoji, line.emoji!.Value.Id, line.emoji.Value.Index);

    protected override void OnEnable()
    {
        if (ChatMessage.emoji != null) SetEmoji(ChatMessage);
    }

    void Dress(ChatProfileSkin look)
    {
        void Put(string part, ProfileSkinType type, int id) => Pictures.ApplyProfileSkin(Part<Image>(part), type, id);
        Put("SpeechBubbleArrow", ProfileSkinType.SpeechBubbleArrow, look.SpeechBubbleFrame);
        Put("SpeechBubbleFrame", ProfileSkinType.SpeechBubbleFrame, look.SpeechBubbleFrame);
        Put("ProfileBackground", ProfileSkinType.ProfileBackground, look.ProfileBackground);
        Put("ProfileFrame", ProfileSkinType.ProfileFrame, look.ProfileFrame);
        if (Pictures.GetProfileSkin(look.SpeechBubbleFrame) is { } skin) _chat.Color = skin.TextColor;
    }

    /// <summary>Breaks between words where it can, and never inside a character.</summary>
    public static string InsertLineBreaksForLength(Label label, string text, float maxPixelWidth)
    {
        bool Fits(string words)
        {
            label.Text = words;
            return label.PreferredWidth <= maxPixelWidth;
        }
        var (result, line) = (new StringBuilder(), "");
        void End()
        {
            if (line != "") result.Append(line).Append('\n');
            line = "";
        }
        foreach (var word in text.Split(' '))
        {
            var longer = line == "" ? word : $"{line} {word}";
            if (Fits(longer))
            {
                line = longer;
                continue;
            }
            End();
            if (Fits(word))
            {
                line = word;
                continue;
            }
            for (var letters = StringInfo.GetTextElementEnumerator(word); letters.MoveNext();)
            {
                if (line != "" && !Fits(line + letters.Current)) End();
                line += letters.Current;
            }
        }
        return result.Append(line.Trim()).ToString();
    }

    // --- Touches

    void TouchChatBox()
    {
        Services.Chat.CurrentChatTab.CurrentChatMessage = ChatMessage;
        var menu = UI.ShowPopupUI<Chat_TouchChatBox_Popup>();
        menu.Message = ChatMessage.emoji == null ? ChatMessage.message ?? "" : "emoticon";
        menu.SetPos(_chatBox.Object.Rect!);
    }

    /// <summary>Among strangers one can also be rid of somebody.</summary>
    void TouchUserIcon()
    {
        Services.Chat.CurrentChatTab.CurrentChatMessage = ChatMessage;
        if (Services.Chat.CurrentChatType == ChatType.GLOBAL && ChatMessage.userid != Me.Id)
            UI.ShowPopupUI<Chat_TouchProfile_Popup>().SetPos(_usericon.Object.Rect!);
        else UserProfile_Popup.Open(ChatMessage.userid ?? "");
    }
}
