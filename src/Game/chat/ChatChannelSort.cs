using static Game.Define.ChatChannelType;

namespace Game;

/// <summary>In which language the player wants to hear the world.</summary>
public class ChatChannelSort : Component
{
    static readonly (Define.ChatChannelType Type, string Button, string Name)[] Channels =
    [
        (Global_EN, "ENBtn", "English"), (Global_KO, "KOBtn", "한국어"), (Global_JA, "JABtn", "日本語"), (Global_ZH, "ZHBtn", "繁體中文"),
        (Global_VI, "VIBtn", "Tiếng Việt"), (Global_DE, "DEBtn", "Deutsch"), (Global_FR, "FRBtn", "Français"), (Global_TR, "TRBtn", "Türkçe"),
        (Global_ES, "ESBtn", "Español"), (Global_BR, "BRBtn", "Português"),
    ];

    Menu _menu = null!;
    Button _channelBtn = null!;
    GlobalChatTab _global = null!;

    protected override void OnCreate()
    {
        _menu = new Menu(Get<Button>()!, Part("ChannelList"));
        _channelBtn = Part<Button>("ChannelBtn");
        _channelBtn.AddButtonEvent(() => _menu.Toggle());
        foreach (var (type, button, name) in Channels)
        {
            Part<Button>(button).AddButtonEvent(() => OnSort(type));
            Part<Button>(button).Object.GetInChildren<Label>(inactive: true)!.Text = name;
        }
        _global = Services.Chat.GlobalChat;
        _global.OnChannelStateChange += ToggleChannelButtonOnCondition;
        Managers.Global.ChatHub.OnHubConnected += ToggleChannelButtonOnCondition;
        Managers.Global.ChatHub.OnHubClosed += ToggleChannelButtonOnCondition;
    }

    protected override void OnDestroy()
    {
        _global.OnChannelStateChange -= ToggleChannelButtonOnCondition;
        Managers.Global.ChatHub.OnHubConnected -= ToggleChannelButtonOnCondition;
        Managers.Global.ChatHub.OnHubClosed -= ToggleChannelButtonOnCondition;
    }

    protected override void OnEnable() => RefreshUI();

    void RefreshUI()
    {
        if (Channels.FirstOrDefault(channel => (int)channel.Type == Settings.ChannelSortType).Name is { } name)
            Part<Label>("ChannelBtnText").Text = name;
        OnOffExitBtn(false);
        ToggleChannelButtonOnCondition();
    }

    void OnOffExitBtn(bool isOn) => _menu.Show(isOn);

    void ToggleChannelButtonOnCondition() =>
        _channelBtn.Interactable = _global.ChannelConnectionState == GlobalChatChannelState.CONNECTED && Managers.Global.ChatHub.IsConnected;

    /// <summary>Another channel begins with all that was said there.</summary>
    void OnSort(Define.ChatChannelType type)
    {
        OnOffExitBtn(false);
        if ((int)type == Settings.ChannelSortType) return;
        Services.Chat.ResetInputFieldText();
        Settings.ChannelSortType = (int)type;
        Prefs.Save();
        _global.Forget();
        RefreshUI();
        _global.ConnectToChannel(true).Forget();
    }
}
