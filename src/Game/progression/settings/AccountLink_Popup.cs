namespace Game;

/// <summary>After a link: go on with the other account's game, or with the present one.</summary>
public class AccountLink_Popup : UI_Popup
{
    public enum Buttons { OriginalDataBtn, NewDataBtn, SuccessBtn }
    public enum Images { TouchGuard, SuccessPopupBG, FadeImage }
    public enum Texts { O_Data_UserNameText, O_Data_BestLevelText, N_Data_UserNameText, N_Data_BestLevelText }

    User user = new();

    /// <summary>The player has made up his mind.</summary>
    public bool IsChooseDone { get; private set; }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.OriginalDataBtn).AddButtonEvent(ChooseOldData);
        GetButton(Buttons.NewDataBtn).AddButtonEvent(ChooseNewData);
    }

    public void SetData(User other)
    {
        user = other;
        SettingDataInfo();
    }

    public void SettingDataInfo()
    {
        Show(user, "O_Data_Unit", Texts.O_Data_UserNameText, Texts.O_Data_BestLevelText);
        Show(Me, "N_Data_Unit", Texts.N_Data_UserNameText, Texts.N_Data_BestLevelText);
    }

    void Show(User player, string portrait, Texts name, Texts level)
    {
        Part<UI_UnitImage>(portrait).SetUnitInfo(player.GetMyZorvik()?.Status.Skin);
        GetTextMesh(name).SayWords(Words.Line("name_l", player.UserName));
        GetTextMesh(level).SayWords(Words.Line("best_zorvik_level", player.Record.BestLevel));
    }

    /// <summary>The next start is the other account's.</summary>
    public void ChooseOldData()
    {
        Me.Id = user.Id;
        Prefs.SetString("UserId", user.Id);
        Prefs.Save();
        GetButton(Buttons.SuccessBtn).AddButtonEvent(OnQuitApp);
        IsChooseDone = true;
    }

    public void ChooseNewData()
    {
        IsChooseDone = true;
        Exit();
    }

    public void ShowSuccessPopup()
    {
        GetImage(Images.SuccessPopupBG).Object.Active = true;
        Time.Scale = 1;
    }

    public void OnQuitApp() => AccountDeleteCheck_Popup.FadeQuit(GetImage(Images.FadeImage));
}
