namespace Game;

/// <summary>How the game looks, sounds and behaves on this device. Every switch works at once.</summary>
public partial class Setting_Popup
{
    void BindGameSettings()
    {
        GetButton(Buttons.SoundBtn).AddButtonEvent(OnOffSound);
        GetButton(Buttons.HapticBtn).AddButtonEvent(OnOffHaptic);
        GetButton(Buttons.EffectBtn).AddButtonEvent(OnOffEffect);
        GetButton(Buttons.VipChatBtn).AddButtonEvent(() => Api.VipChatShow(!Me.Vip.Show).OnResult((_, _) => CheckButton()));
        GetButton(Buttons.HideNameOnGiftBtn).AddButtonEvent(OnOffHideNameOnGift);
        GetButton(Buttons.LanguageBtn).AddButtonEvent(() => UI.ShowPopupUI<Language_Popup>());
        GetButton(Buttons.PushBtn).AddButtonEvent(() =>
            UnlessTooEarly(Me.TutorialCount > Define.TutorialEndCount[0], () => UI.ShowPopupUI<PushNotification_Popup>()));
        GetButton(Buttons.ParentalControlBtn).AddButtonEvent(() => UI.ShowPopupUI<ParentalControl_Popup>());
        GetTextMesh(Texts.LangText).Text = Define.Languages[Words.LangIndex];
        GetTextMesh(Texts.VersionText).Text = $"ver{Define.VersionCode}";

        // They stand where they were left. Set later, the first press there would change nothing.
        Open(Sliders.GraphicQualitySlider, Settings.GraphicQuality, ChangeGraphicQuality);
        Open(Sliders.CameraMoveSpeedSlider, Settings.CameraMoveSpeed, ChangeCameraMoveSpeed);
    }

    void Open(Sliders name, int stored, Action<float> change)
    {
        var slider = Get<Slider>(name)!;
        slider.SetQuietly(stored);
        slider.Changed += change;
        change(stored);
    }

    static void UnlessTooEarly(bool isUnlocked, Action action)
    {
        if (isUnlocked) action();
        else UI.ShowTextNotify("noti_text_3");
    }

    // --- Switches

    public void CheckButton()
    {
        if (!IsAlive) return;
        Show(Buttons.SoundBtn, Settings.UseSound);
        Show(Buttons.HapticBtn, Settings.UseHaptic);
        Show(Buttons.EffectBtn, Settings.UseEffect);
        Show(Buttons.VipChatBtn, Me.Vip.Show);
        Show(Buttons.HideNameOnGiftBtn, Me.HideNameOnGift);
        GetImage(Images.SoundOnImage).Object.Active = Settings.UseSound;
        GetImage(Images.HapticOnImage).Object.Active = Settings.UseHaptic;
    }

    void Show(Buttons button, bool isOn) => GetButton(button).ShowSwitch(isOn);

    public void OnOffSound()
    {
        Settings.UseSound = !Settings.UseSound;
        if (Settings.UseSound) Managers.Global.Sound.PlayBG(Define.PlayType.Home, 0.07f);
        else Managers.Global.Sound.StopBG();
        CheckButton();
    }

    public void OnOffHaptic()
    {
        Settings.UseHaptic = !Settings.UseHaptic;
        CheckButton();
    }

    public void OnOffEffect()
    {
        Settings.UseEffect = !Settings.UseEffect;
        CheckButton();
        GameObserver.Call(GameObserverType.Data.Effect);
    }

    public void OnOffHideNameOnGift()
    {
        var wanted = !Me.HideNameOnGift;
        Api.ToggleHideNameOnGift().OnResult((ok, _) =>
        {
            if (!ok) return;
            Me.HideNameOnGift = wanted;
            CheckButton();
        });
    }

    // --- Three steps each

    public void ChangeGraphicQuality(float index)
    {
        var step = (int)index;
        SetGraphicQuality(step);
        Mark(Images.GraphicQualityToggleIcon, step, Buttons.GraphicQualityLowBtn, Buttons.GraphicQualityMiddleBtn, Buttons.GraphicQualityHighBtn);
        if (step != Settings.GraphicQuality) Settings.GraphicQuality = step;
    }

    public void ChangeCameraMoveSpeed(float index)
    {
        var step = (int)index;
        Mark(Images.CameraMoveSpeedIcon, step, Buttons.CameraMoveSpeedMediumBtn, Buttons.CameraMoveSpeedFastBtn, Buttons.CameraMoveSpeedVeryFastBtn);
        if (step != Settings.CameraMoveSpeed) Settings.CameraMoveSpeed = step;
    }

    /// <summary>The buttons only say where each step stands.</summary>
    void Mark(Images marker, int step, params Buttons[] places)
    {
        if (step >= 0 && step < places.Length) GetImage(marker).Object.Rect!.AnchoredPosition = GetButton(places[step]).Object.Rect!.AnchoredPosition;
    }

    /// <summary>0, 1 or 2; anything else changes nothing.</summary>
    public static void SetGraphicQuality(float index)
    {
        if ((int)index is >= 0 and <= 2 and var level) Device.Quality = level;
    }
}
