namespace Game;

/// <summary>All languages of the game. Another one starts it again.</summary>
public class Language_Popup : UI_Popup
{
    public enum Buttons { BGExitBtn, LanguagePopupBtn, LeftBtn, RightBtn, ThanksToBtn, ThanksToBG }
    public enum Images { TouchGuard, CheckImage }

    /// <summary>Picked, and waiting for a yes.</summary>
    int _langIndex;

    public override void FirstSetting()
    {
        base.FirstSetting();
        var languages = Part("LanguageButtons").Children;
        foreach (var (i, language) in languages.Index())
        {
            language.Child(0)!.Get<Label>()!.Text = Define.Languages[i];
            language.Get<Button>()!.AddButtonEvent(() =>
            {
                _langIndex = i;
                SetActiveLanguagePopup(true);
            });
        }
        var check = GetImage(Images.CheckImage).Object;
        check.SetParent(languages[Words.LangIndex], keepWorld: false);
        check.Active = true;

        GetButton(Buttons.LeftBtn).AddButtonEvent(() => Words.ChangeLanguage(_langIndex));
        GetButton(Buttons.RightBtn).AddButtonEvent(() => SetActiveLanguagePopup(false));
        GetButton(Buttons.LanguagePopupBtn).AddButtonEvent(() => SetActiveLanguagePopup(false));
        GetButton(Buttons.ThanksToBtn).AddButtonEvent(() => GetButton(Buttons.ThanksToBG).Object.Active = true);
        GetButton(Buttons.ThanksToBG).AddButtonEvent(() => GetButton(Buttons.ThanksToBG).Object.Active = false);
    }

    public void SetActiveLanguagePopup(bool isActive) => Part("Ask").Active = isActive;
}
