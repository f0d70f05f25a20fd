namespace Game;

/// <summary>Writes the announcement that every member sees.</summary>
public class Tribe_AnnouncementSetting_Popup : TribePopup
{
    public enum Buttons { BGExitBtn, ChangeBtn }
    public enum Images { TouchGuard }
    public enum Texts { SizeCountText }

    TextInput _inputField = null!;

    public override void FirstSetting()
    {
        base.FirstSetting();
        _inputField = Part<TextInput>("TribeAnnouncementInput");
        _inputField.Limit = TribeData.LongestNotice;
        _inputField.Changed += text =>
        {
            Services.Tribe.Drafts[Name] = text;
            ShowLength();
        };
        GetButton(Buttons.ChangeBtn).AddButtonEvent(() =>
        {
            var text = _inputField.Text;
            Save(Api.ChangeTribeAnnouncement(text), tribe => tribe.Notice == text);
        });
    }

    public override void Init()
    {
        base.Init();
        _inputField.SetQuietly(Services.Tribe.Drafts.GetValueOrDefault(Name) ?? Tribe?.Notice ?? "");
        ShowLength();
    }

    public override void Exit()
    {
        Services.Tribe.Drafts.Remove(Name);
        base.Exit();
    }

    /// <summary>Who has written it has read it.</summary>
    protected override void Saved()
    {
        Services.Tribe.Drafts.Remove(Name);
        Settings.TribeAnnouncement = Tribe?.Notice ?? "";
        GameObserver.Call(GameObserverType.Data.tribe);
        base.Saved();
    }

    void ShowLength() => GetTextMesh(Texts.SizeCountText).Text = $"{_inputField.Text.Length}/{TribeData.LongestNotice}";
}
