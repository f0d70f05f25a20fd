namespace Game;

/// <summary>Home, field and the others: one is played at a time, and clouds hide the change.</summary>
public partial class GameManager
{
    Action? _onChangePlayModeCompleted;
    Cloud_Popup? _clouds;

    /// <summary>Already the new one while the clouds close.</summary>
    public Define.PlayType PlayType { get; private set; }

    public Define.PlayType PrevPlayType { get; private set; }

    public PlayMode Mode => PlayMode.Of(PlayType);

    public bool IsSceneLoading { get; private set; }

    public void ChangePlayMode(Define.PlayType type)
    {
        var (before, mode) = (Mode, PlayMode.Of(type));
        PrevPlayType = PlayType;
        IsSceneLoading = true;
        PlayType = type;
        SetInput(before, mode);
        _clouds?.IsOvertaken = true;
        _clouds = UI.ShowPopupUI<Cloud_Popup>();
        _clouds.ShowCloud(() => OnLoaded(before, mode), () => OnCompleted(before, mode));
    }

    static void SetInput(PlayMode before, PlayMode mode)
    {
        Services.Input.SetInput(mode.UsesHomeInput);
        before.SetInput(false);
        mode.SetInput(true);
    }

    /// <summary>Nobody sees the screen now.</summary>
    void OnLoaded(PlayMode before, PlayMode mode)
    {
        SetAnimationFrame(mode.Type);
        if (mode.Type == Define.PlayType.Home) Services.Unit.EnableUnit();
        else if (!mode.ShowsHerd) Services.Unit.DisableUnit();
        mode.ShowHud();
        Managers.Global.Sound.PlayBG(mode.Type, mode.MusicVolume);
        mode.Enter();
        before.Leave();
        Services.Input.ChangeCamType(mode.Type);
    }

    /// <summary>The clouds have opened.</summary>
    void OnCompleted(PlayMode before, PlayMode mode)
    {
        SetInput(before, mode);
        IsSceneLoading = false;
        if (Me.PlayPhase >= UserPlayPhase.AFTER_HATCH70_EVENT)
        {
            mode.Welcome();
            before.Farewell();
        }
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

    public void SetAnimationFrame(Define.PlayType type)
    {
        if (Settings.GraphicQuality is >= 0 and <= 2 and var quality) Animator.MaxRate = PlayMode.Of(type).PosesPerSecond(quality);
    }
}
