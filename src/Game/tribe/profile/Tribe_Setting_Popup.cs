namespace Game;

/// <summary>What the leaders can change about their tribe.</summary>
public class Tribe_Setting_Popup : TribePopup
{
    public enum Buttons
    {
        BGExitBtn, RenameBtn, ChangeTagBtn, AnnouncementBtn, RecruitmentConditionBtn, InviteBtn, LanguageBtn, SymbolBtn, ApplyInfoBtn, LogBtn,
    }

    public enum Images { TouchGuard }

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.RenameBtn).AddButtonEvent(() => Rename<Tribe_ChangeName_Popup>(Tribe!.NameChangeCount));
        GetButton(Buttons.ChangeTagBtn).AddButtonEvent(() => Rename<Tribe_ChangeTag_Popup>(Tribe!.TagChangeCount));
        GetButton(Buttons.AnnouncementBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_AnnouncementSetting_Popup>());
        GetButton(Buttons.RecruitmentConditionBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_RecruitmentConditionSetting_Popup>());
        GetButton(Buttons.InviteBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_Invite_Popup>());
        GetButton(Buttons.LanguageBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_LanguageSetting_Popup>().SettingButtonEvents(ChangeLanguage, false));
        GetButton(Buttons.ApplyInfoBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_ChangeApplyInfo_Popup>());
        GetButton(Buttons.LogBtn).AddButtonEvent(() => UI.ShowPopupUI<Tribe_Log_Popup>());
        GetButton(Buttons.SymbolBtn).AddButtonEvent(() =>
        {
            ClosePopupUI();
            UI.ShowPopupUI<Tribe_SymbolCreate_Popup>().SetSymbolData_Change();
        });
    }

    public override void Init()
    {
        base.Init();
        // Whoever loses the role loses the menu.
        Follow(tribe =>
        {
            if (!tribe.IsMasterOrSubMaster()) ClosePopupUI();
        });
    }

    static void Rename<T>(int changes) where T : UI_Popup
    {
        if (changes >= TribeData.MostRenamings) UI.ShowTextNotify("tribe_no_more_changes");
        else UI.ShowPopupUI<T>();
    }

    void ChangeLanguage(int index) => Save(Api.ChangeTribeLanguage(index), tribe => tribe.Language == index, isClosing: false);
}
