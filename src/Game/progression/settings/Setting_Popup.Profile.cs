namespace Game;

/// <summary>Who the player is to others: name, creature and badges.</summary>
public partial class Setting_Popup
{
    UI_UnitImage[] _unitImages = [];

    void BindProfile()
    {
        _unitImages = [Part<UI_UnitImage>("UnitImage"), Part<UI_UnitImage>("ProfileUnitImage")];
        GetButton(Buttons.ProfileBtn).AddButtonEvent(ShowMyZorvikSelectPopup);
        GetButton(Buttons.ProfileClearBtn).AddButtonEvent(ClearMyZorvik);
        GetButton(Buttons.IdClipboardBtn).AddButtonEvent(() => Copy(Me.Id));
        GetButton(Buttons.UserNameTitle).AddButtonEvent(ShowNameChangePopup);
        GetButton(Buttons.VipBtn).AddButtonEvent(() => UI.ShowPopupUI<Vip_Popup>());
        GetButton(Buttons.BadgeBGBtn).AddButtonEvent(() => UI.ShowPopupUI<BadgeProfile_Popup>());
        GetButton(Buttons.VipPlusBtn).AddButtonEvent(() => UI.ShowPopupUI<Vip_Exp_Popup>());
        GetButton(Buttons.SkinTabBtn).AddButtonEvent(() => UI.ShowPopupUI<HomeSkinSelect_Popup>().Setting(HomeSkinType.egg));
        GetButton(Buttons.SkinTabBtn).Get<UIRedDotHandler>()?.Init(Services.HomeSkin.IsNew, GameObserverType.Data.OnChangeHomeSkinData);

        // It is longer than a line, and may break between its parts.
        GetTextMesh(Texts.IdText).Text = $"ID{Words.Colon}{Me.Id.Replace("-", "-\u200B")}";
        var time = GetTextMesh(Texts.PlaytimeText);
        time.SayWords(Words.GetText("rankingprofile_PlayTime") + Words.Colon
            + Words.Embed(TextUtils.GetRemainHourFormat_OnlyHour(TimeSpan.FromMinutes(Me.Record.PlayTime))));
        ShowUserName();
    }

    void ShowUserName() => GetTextMesh(Texts.UserNameText).Text = Me.UserName;

    static void Copy(string text)
    {
        Device.Clipboard = text;
        Util.Haptic(2);
        UI.ShowTextNotify("setting_copied");
    }

    public void ShowNameChangePopup() => UI.ShowPopupUI<UI_NameChangePopup>("ChangeNamePopup");

    public void ShowMyZorvikSelectPopup()
    {
        var choice = UI.ShowPopupUI<UnitChoose_Popup>();
        choice?.SetChooseMode(false);
        choice?.SetChooseType(Define.ChooseType.MyZorvik);
    }

    void ClearMyZorvik() => Api.SetMyZorvik(0).OnResult((ok, _) =>
    {
        if (!ok) return;
        if (IsAlive) SettingMyZorvik();
        Hud.SettingProfileZorvik();
    });

    /// <summary>It may be asleep in the ice, or nobody at all.</summary>
    public void SettingMyZorvik()
    {
        var mine = Me.GetMyZorvik();
        foreach (var image in _unitImages) image.SetUnitInfo(mine?.Status.Skin);
        GetTextMesh(Texts.ZorvikNameText).Text = mine?.Name ?? "";
        GetTextMesh(Texts.ZorvikLevelText).Text = mine?.Status.GetLevelString() ?? "";
        GetTextMesh(Texts.ZorvikLevelText).Object.Parent!.Active = mine != null;
        GetButton(Buttons.ProfileClearBtn).Object.Active = mine != null;
    }

    /// <summary>The badges on show, in the player's order.</summary>
    public void SettingMedals()
    {
        var places = GetButton(Buttons.BadgeBGBtn).Object.Child(0)!.Child(0)!.Children.Select(place => place.Get<Image>()!).ToList();
        foreach (var (i, place) in places.Index())
        {
            var medal = i < Me.SelectMedals.Count ? Me.Medals.Find(owned => owned.Id == Me.SelectMedals[i]) : null;
            place.Sprite = (medal == null ? null : Pictures.GetMedalData(medal.Type)?.GetIcon((int)medal.Tier)) ?? Pictures.Load<Sprite>("Transparent");
        }
    }
}
