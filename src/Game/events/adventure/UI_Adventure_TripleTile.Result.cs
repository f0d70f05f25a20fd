namespace Game;

/// <summary>The card after a game, and the way home.</summary>
public partial class UI_Adventure_TripleTile
{
    /// <summary>Where the experience that a game has won waits for the event's screen.</summary>
    public const string WonExp = "MiniGameScore";

    const float Count = 0.8f, LeftEnd = -250, RightEnd = 313, ArrowHeight = 64;

    static readonly Color Green = Tones.GoodOnDark, Red = Tones.BadOnDark;

    /// <summary>The result is on its way.</summary>
    bool _isSubmitting;

    void EndState()
    {
        var record = UserEvent.Instance.Adventure!;
        var (best, total) = (record.MaxScore, (long)record.Ranking.Score);
        _isSubmitting = false;
        _result.Active = true;
        GetImage(Images.ResultPrevArrow).Object.Active = best > 0;
        GetTextMesh(Texts.ResultScoreText).Text = "0";
        GetTextMesh(Texts.ResultTotalScoreText).Text = $"{total:#,##0}";
        GetTextMesh(Texts.ResultCurrentStage).Text = $"{record.Stage + 1}";
        GetTextMesh(Texts.ResultNextStage).Text = record.Stage == DataRepository.Event.MiniGameData.TripleTileMaxStage ? "?" : $"{record.Stage + 2}";
        GetTextMesh(Texts.ResultClearText).Text = "";

        var (before, now) = (GetImage(Images.ResultPrevScoreGauge), GetImage(Images.ResultCurrentScoreGauge));
        (before.Fill, now.Fill) = ((float)best / Game.FullScore, 0);
        Place(Images.ResultPrevArrow, before, ArrowHeight, $"{best:#,##0}");
        Place(Images.ResultCurrentArrow, now, -ArrowHeight, "0");

        _resultPanel.LocalScale = Vector3.Zero;
        _resultPanel.ScaleTo(1, 0.3f).Ease(Ease.OutBack).OnComplete(() => ShowResult(Game.Score, best, total));
    }

    void Place(Images arrow, Image gauge, float height, string text)
    {
        var sign = GetImage(arrow).Object;
        sign.Rect!.AnchoredPosition = new(GetFillX(gauge, gauge.Fill), height);
        sign.GetInChildren<Label>(inactive: true)!.Text = text;
    }

    static float GetFillX(Image gauge, float fill)
    {
        var rect = gauge.Object.Rect!;
        return Math.Clamp(rect.AnchoredPosition.X + rect.Size.X * (fill - 0.5f), LeftEnd, RightEnd);
    }

    void ShowResult(int score, int best, long total)
    {
        var (gauge, arrow, share) = (GetImage(Images.ResultCurrentScoreGauge), GetImage(Images.ResultCurrentArrow).Object, (float)score / Game.FullScore);
        TextUtils.UINumberTween(GetTextMesh(Texts.ResultScoreText), 0, score, Count, ts: true).Ease(Ease.InOutQuart);
        TextUtils.UINumberTween(arrow.GetInChildren<Label>()!, 0, score, Count, ts: true).Ease(Ease.InOutQuart);
        gauge.FillTo(share, Count).Ease(Ease.InOutQuart);
        arrow.Rect!.AnchorTo(new(GetFillX(gauge, share), -ArrowHeight), Count).Ease(Ease.InOutQuart);

        var isCleared = score == Game.FullScore;
        var verdict = GetTextMesh(Texts.ResultClearText);
        verdict.Say(isCleared ? "event_minigame_stageclear" : "event_minigame_stagefailure");
        verdict.Color = isCleared ? Green : Red;
        verdict.Object.LocalScale = Vector3.Zero;
        verdict.Object.ScaleTo(1, 0.3f).Ease(Ease.OutBack).Delay(Count);

        var submit = GetButton(Buttons.SubmitBtn).Object;
        // A game may outlast the event. The sum stands then.
        var isCounting = DataRepository.Event.IsOngoing(EventType.Adventure);
        if (!isCounting) UI.ShowTextNotify("event_period_expired");
        if (best >= score || !isCounting)
        {
            submit.ScaleTo(1, 0.5f).Ease(Ease.OutBack).Delay(Count);
            return;
        }
        if (isCleared) GetTextMesh(Texts.ResultNextStage).Object.Parent!.ScaleTo(1.2f, 0.5f).Ease(Ease.InBack).Delay(Count);
        var sum = GetTextMesh(Texts.ResultTotalScoreText);
        Tweens.Sequence(sum).Wait(isCleared ? Count + 0.5f : Count)
            .Call(() => TextUtils.UINumberTween(sum, total, total + score - best, Count, ts: true).Ease(Ease.InOutQuart)).Wait(Count)
            .Append(sum.Object.ScaleTo(1.2f, 0.2f).Ease(Ease.InQuart).Loops(2, thereAndBack: true))
            .Append(submit.ScaleTo(1, 0.5f).Ease(Ease.OutBack));
    }

    /// <summary>A result that did not get through can be sent again. One that the server will not have ends the game of tiles all the same.</summary>
    void SubmitOK()
    {
        if (_isSubmitting) return;
        _isSubmitting = true;
        if (DataRepository.Event.GetEventInValid(EventType.Adventure) == null)
        {
            Leave(0);
            return;
        }
        var won = (Game.Score - (UserEvent.Instance.Adventure?.MaxScore ?? 0)) / 10;
        var request = Api.MiniGameScoreSubmit(Game.Score, Game.GetRecord());
        request.OnResult((ok, _) =>
        {
            _isSubmitting = ok || request.IsRefused || request.IsTooLate;
            if (_isSubmitting) Leave(ok ? won : 0);
        });
    }

    static void Leave(int exp)
    {
        Session.WriteData(WonExp, exp);
        Services.Game.ChangePlayMode(Define.PlayType.Home);
    }
}
