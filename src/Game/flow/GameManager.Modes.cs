namespace Game;

/// <summary>Home, field and the others: one is played at a time, and clouds hide the change.</summary>
public partial class GameManager
{
    Action? _onChangePlayModeCompleted;

    /// <summary>Already the new one while the clouds close.</summary>
    public Define.PlayType PlayType { get; private set; }

    public Define.PlayType PrevPlayType { get; private set; }

    public bool IsSceneLoading { get; private set; }

    public void ChangePlayMode(Define.PlayType type)
    {
        if (type != Define.PlayType.Home && !Assets.HasTemplate(HudOf(type)))
        {
            UI.ShowTextNotify("comingsoon");
            return;
        }
        PrevPlayType = PlayType;
        IsSceneLoading = true;
        PlayType = type;
        SetInput(type);
        UI.ShowPopupUI<Cloud_Popup>()?.ShowCloud(() => OnLoaded(type), () => OnCompleted(type));
    }

    static string HudOf(Define.PlayType type) => type == Define.PlayType.MutantRaid ? nameof(UI_GameScene_Mutant) : $"UI_GameScene_{type}";

    static void SetInput(Define.PlayType type)
    {
        Services.Input.SetInput(type is Define.PlayType.Home or Define.PlayType.Field);
        Services.TribeInput.SetInput(type == Define.PlayType.Tribe);
        Services.PostApocalypseInput.SetInput(type == Define.PlayType.PostApocalypse);
    }

    /// <summary>Nobody sees the screen now.</summary>
    void OnLoaded(Define.PlayType type)
    {
        SetAnimationFrame(type);
        var music = type switch
        {
            Define.PlayType.Adventure => 0.13f,
            Define.PlayType.Tribe or Define.PlayType.PostApocalypse => 0.17f,
            _ => MusicAtHome,
        };
        if (type == Define.PlayType.Home) Services.Unit.EnableUnit();
        else if (type is not (Define.PlayType.Field or Define.PlayType.MutantRaid)) Services.Unit.DisableUnit();
        ShowHud(type);
        Managers.Global.Sound.PlayBG(type, music);
        if (type == Define.PlayType.Home) HomeSkinCheck();
        if (type is Define.PlayType.Home or Define.PlayType.Field) Services.Field.OnOffField(type);
        if (type == Define.PlayType.Home && PrevPlayType == Define.PlayType.Tribe) SyncUserField();
        Services.Input.ChangeCamType(type);
    }

    static void ShowHud(Define.PlayType type)
    {
        switch (type)
        {
            case Define.PlayType.Home:
                UI.ShowSceneUI<UI_GameScene_Home>();
                break;
            case Define.PlayType.Field:
                UI.ShowSceneUI<UI_GameScene_Field>();
                break;
            case Define.PlayType.MutantRaid:
                UI.ShowSceneUI<UI_GameScene_Mutant>();
                break;
            case Define.PlayType.Adventure:
                UI.ShowSceneUI<UI_GameScene_Adventure>();
                break;
            case Define.PlayType.Tribe:
                Services.Tribe.IsConnecting = false;
                UI.ShowSceneUI<UI_GameScene_Tribe>()?.SetAllButtonsActive(true);
                Services.Chat.SetTribeChat();
                break;
            case Define.PlayType.PostApocalypse:
                var hud = UI.ShowSceneUI<UI_GameScene_PostApocalypse>();
                Services.postApocalypse.Setting();
                Services.postApocalypse.SetStage();
                Services.postApocalypse.StageStart();
                hud?.SetStageText();
                break;
        }
    }

    /// <summary>The clouds have opened.</summary>
    void OnCompleted(Define.PlayType type)
    {
        SetInput(type);
        IsSceneLoading = false;
        if (Me.PlayPhase >= UserPlayPhase.AFTER_HATCH70_EVENT) Welcome(type);
        InvokeOnChangePlayModeCompleted();
    }

    /// <summary>Called once, when the next change has ended.</summary>
    public void SetOnChangePlayModeCompleted(Action action) => _onChangePlayModeCompleted = action;

    public void RemoveOnChangePlayModeCompleted() => _onChangePlayModeCompleted = null;

    public void InvokeOnChangePlayModeCompleted()
    {
        var action = _onChangePlayModeCompleted;
        _onChangePlayModeCompleted = null;
        action?.Invoke();
    }

    /// <summary>How often a second creatures take a new pose. Crowded modes and slow machines get along with less.</summary>
    public void SetAnimationFrame(Define.PlayType type)
    {
        var quality = Settings.GraphicQuality;
        if (type is Define.PlayType.Adventure or Define.PlayType.Tribe or Define.PlayType.PostApocalypse) Animator.MaxRate = 20;
        else if (quality is >= 0 and <= 2) Animator.MaxRate = (type == Define.PlayType.MutantRaid ? 30 : 20) + 10 * quality;
    }
}
