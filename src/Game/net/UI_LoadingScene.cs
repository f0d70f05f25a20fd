using System.Collections;

namespace Game;

/// <summary>What the player sees while the game starts, and the questions that the start may have.</summary>
public partial class UI_LoadingScene : Component
{
    const float PanelSeconds = 0.3f;

    Sequence? _eggSeq;
    Tween? _titleTw, _loadingTw;

    public Rect Title { get; set; } = null!;
    public Rect Egg { get; set; } = null!;
    public Image LoadingGauge { get; set; } = null!;
    public Label LoadingText { get; set; } = null!;
    public Label VersionText { get; set; } = null!;
    public Label IdText { get; set; } = null!;
    public SceneObject _tipBox { get; set; } = null!;
    public Label _tipText { get; set; } = null!;
    public SceneObject _tipImage { get; set; } = null!;

    /// <summary>Keeps fingers off while somebody signs in.</summary>
    public SceneObject _touchGuard { get; set; } = null!;

    /// <summary>The player has a name, an account or has proved who he is.</summary>
    public bool IsComplete { get; private set; }

    protected override void OnCreate()
    {
        _signAppleBtn.Object.Active = false;
        Sway();
        Loading();
        StartRoutine(WriteLoading());
    }

    protected override void OnDestroy()
    {
        StopAllRoutines();
        _eggSeq?.Kill();
        _titleTw?.Kill();
        _loadingTw?.Kill();
        AuthManager.OnLogin -= LiftGuard;
        AuthManager.OnCancel -= LiftGuard;
        AuthManager.OnCheckAccount -= OnCheckAccount;
    }

    public void ShowVersionAndUserId()
    {
        AuthManager.OnLogin += LiftGuard;
        AuthManager.OnCancel += LiftGuard;
        VersionText.Text = $"ver{Define.VersionCode}";
        if (Prefs.Has("UserId")) IdText.Text = "ID:" + Prefs.GetString("UserId");
    }

    void LiftGuard(IdentityUser user, AuthType type) => LiftGuard();

    void LiftGuard() => _touchGuard.Active = false;

    public void ShowTip()
    {
        _tipBox.Active = true;
        TextUtils.SetTipTextAndPosition(_tipText, _tipImage, 0);
    }

    // --- Movement

    /// <summary>Fills the gauge by itself, for as long as nobody knows how much is done.</summary>
    public void Loading()
    {
        float Tenths(int from, int below) => Device.Random.Next(from, below) * 0.1f;
        var (first, second) = (Tenths(3, 6), Tenths(6, 10));
        var fill = Tenths(3, 5);
        _loadingTw = Tweens.Sequence(LoadingGauge)
            .Append(LoadingGauge.FillTo(fill, first).Ease(Ease.Linear))
            .Append(LoadingGauge.FillTo(fill + Tenths(2, 6), second).Ease(Ease.Linear))
            .Append(LoadingGauge.FillTo(1, 2 - first - second).Ease(Ease.Linear))
            .OnComplete(() => _loadingTw = null);
    }

    public void ShowProgress(float fill, string text)
    {
        _loadingTw?.Kill();
        LoadingGauge.Fill = fill;
        LoadingText.SayWords(text);
    }

    void Sway()
    {
        Tween Turn(float angle, float seconds) => Egg.Object.TurnTo(new Vector3(0, 0, angle), seconds).Ease(Ease.Linear);
        _eggSeq = Tweens.Sequence(Egg)
            .Wait(0.3f).Append(Turn(20, 0.15f)).Append(Turn(-20, 0.3f)).Append(Turn(0, 0.15f))
            .Wait(0.3f).Append(Turn(-20, 0.15f)).Append(Turn(20, 0.3f)).Append(Turn(0, 0.15f));
        _eggSeq.Loops(-1);
        _titleTw = Title.AnchorY(755, 0.6f).Ease(Ease.InOutSine).Loops(-1, thereAndBack: true);
    }

    IEnumerator WriteLoading()
    {
        var shown = "";
        for (var dots = 1; ; dots = dots % 3 + 1)
        {
            // The start writes here as soon as it has something to say.
            if (LoadingText.Text != shown) yield break;
            // The tables of texts are among the first things that are loaded.
            var end = new string('.', dots);
            LoadingText.SayWords(shown = Words.HasText("loading") ? Words.GetText("loading") + end : Words.Embed("Loading" + end));
            yield return Wait.RealSeconds(0.3f);
        }
    }

    static Tween Grow(SceneObject panel)
    {
        panel.LocalScale = Vector3.Zero;
        return panel.ScaleTo(1, PanelSeconds).Ease(Ease.OutBack).Real();
    }

    static Tween Shrink(SceneObject panel) => panel.ScaleTo(0, PanelSeconds).Ease(Ease.InBack).Real();
}
