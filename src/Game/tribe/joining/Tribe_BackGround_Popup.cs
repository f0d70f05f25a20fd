namespace Game;

/// <summary>The land of the tribes, slowly drifting by behind their screens.</summary>
public class Tribe_BackGround_Popup : UI_Popup
{
    public enum Images { BackGround }

    const float FadeIn = 0.2f, FadeOut = 0.22f, Drift = 50;
    static readonly Vector3 _from = new(450, -100, 0), _to = new(-450, 100, 0);

    Tween? _bgMoveTw, _fadeTw;

    public Tribe_BackGround_Popup() => Type = PopupType.Tribe;

    public override void Init()
    {
        base.Init();
        Managers.Global.Sound.TribeJoinBGM();
        StartDrift();
        UI.OnPopupClosed += Close;
    }

    void StartDrift()
    {
        StopTweens();
        var ground = GetImage(Images.BackGround).Object;
        var view = ground.Get<Group>()!;
        view.Alpha = 0;
        ground.LocalPosition = _from;
        _fadeTw = view.FadeTo(1, FadeIn).Real();
        _bgMoveTw = ground.MoveLocalTo(_to, Drift).Ease(Ease.Linear).Loops(-1, thereAndBack: true).Real();
    }

    /// <summary>It goes by itself, whatever has opened above it meanwhile.</summary>
    public void Close()
    {
        UI.OnPopupClosed -= Close;
        Managers.Global.Sound.PlayBG(Services.Game.PlayType, Services.Game.Mode.MusicVolume);
        _fadeTw?.Kill();
        _fadeTw = GetImage(Images.BackGround).Get<Group>()!.FadeTo(0, FadeOut).Real().OnComplete(ClosePopupUI);
    }

    /// <summary>The screens above it have their own way out.</summary>
    public override void OnEscape() { }

    public override void Reset()
    {
        UI.OnPopupClosed -= Close;
        StopTweens();
    }

    void StopTweens()
    {
        _bgMoveTw?.Kill();
        _fadeTw?.Kill();
    }
}
