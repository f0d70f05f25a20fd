namespace Game;

/// <summary>One line to the others on the field, with a short pause after each.</summary>
public class UI_LobbyChat : Component
{
    const float LOBBY_CHAT_DELAY = 1;

    TextInput _inputField = null!;

    /// <summary>Seconds since the last line.</summary>
    float _chatDelay = LOBBY_CHAT_DELAY;

    protected override void OnCreate()
    {
        _inputField = Object.GetInChildren<TextInput>(inactive: true)!;
        _inputField.GoesOn = true;
        // Nobody changes how the others' lines look.
        _inputField.Changed += text => _inputField.SetQuietly(text.Replace('<', '_').Replace('>', '_'));
        _inputField.Submitted += Send;
    }

    protected override void OnEnable()
    {
        _chatDelay = LOBBY_CHAT_DELAY;
        _inputField.Text = "";
        ShowPause(false);
    }

    void ShowPause(bool isWaiting) => _inputField.Placeholder = Words.GetText(isWaiting ? "chat_wait" : "chat_write");

    void Send(string text)
    {
        _inputField.Text = "";
        if (_chatDelay < LOBBY_CHAT_DELAY) ShowPause(true);
        else if (!string.IsNullOrWhiteSpace(text))
        {
            Services.Chat.Say(text);
            StartDelayTimer();
        }
    }

    void StartDelayTimer() => _chatDelay = 0;

    protected override void OnUpdate()
    {
        if (_chatDelay >= LOBBY_CHAT_DELAY) return;
        _chatDelay += (float)Time.Delta;
        if (_chatDelay >= LOBBY_CHAT_DELAY) ShowPause(false);
    }
}
