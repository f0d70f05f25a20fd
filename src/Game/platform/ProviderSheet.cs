namespace Game;

/// <summary>Signs in to a provider. Its accounts live on the game's own server.</summary>
public class ProviderSheet : ServiceSheet<Credential>
{
    AuthType _type;

    public Label Title { get; set; } = null!;
    public TextInput MailInput { get; set; } = null!;
    public TextInput PasswordInput { get; set; } = null!;
    public Label WrongText { get; set; } = null!;
    public Button OkBtn { get; set; } = null!;

    /// <summary>Asks again when the provider has refused what the player wrote before, or could not be reached.</summary>
    public static Task<Credential?> Ask(AuthType type, Credential? last = null, bool isRefused = false) => Ask<ProviderSheet>(sheet =>
    {
        sheet._type = type;
        sheet.Title.Say(type == AuthType.APPLE ? "sign_in_apple" : "sign_in_google");
        sheet.OkBtn.AddButtonEvent(sheet.Enter);
        // In the next frame, or the same key would already count there too.
        sheet.MailInput.Submitted += _ => MainThread.Post(sheet.PasswordInput.Edit);
        sheet.PasswordInput.Submitted += _ => sheet.Enter();
        sheet.MailInput.Text = last?.Email ?? "";
        sheet.PasswordInput.Text = isRefused ? "" : last?.Password ?? "";
        sheet.WrongText.Object.Active = isRefused;
        (last == null ? sheet.MailInput : sheet.PasswordInput).Edit();
    });

    void Enter()
    {
        var mail = MailInput.Text.Trim();
        if (mail.Length < 3 || !mail.Contains('@')) MailInput.Edit();
        else if (PasswordInput.Text == "") PasswordInput.Edit();
        else Answer(new Credential(_type, mail, PasswordInput.Text));
    }
}
