using static Game.AdventureTripleTile;

namespace Game;

/// <summary>Stage, score, clock and helpers of the game of tiles.</summary>
public partial class UI_Adventure_TripleTile : UI_Adventure
{
    public enum Buttons { ItemUndoBtn, ItemAutoBtn, ItemShuffleBtn, SubmitBtn }

    public enum Texts
    {
        UndoText, AutoText, ShuffleText, ScoreText, TimeText, StageText,
        ResultCurrentStage, ResultNextStage, ResultTotalScoreText, ResultScoreText, ResultClearText,
    }

    public enum Images { TopPanel, BottomPanel, TimeGauge, ResultPrevArrow, ResultCurrentArrow, ResultPrevScoreGauge, ResultCurrentScoreGauge }

    static readonly Color Resting = new(0.5f, 0.5f, 0.5f);

    static readonly (UseType Type, Buttons Button, Texts Count, string Picture)[] _helpers =
    [
        (UseType.UNDO, Buttons.ItemUndoBtn, Texts.UndoText, "Item_Undo"),
        (UseType.AUTO, Buttons.ItemAutoBtn, Texts.AutoText, "Item_hammer"),
        (UseType.SHUFFLE, Buttons.ItemShuffleBtn, Texts.ShuffleText, "Item_Shuffle"),
    ];

    SceneObject _result = null!, _resultPanel = null!;
    Tween? _timeTween;
    int _prevScore;

    static AdventureManager Adventure => Services.Adventure;

    static AdventureTripleTile Game => Adventure.GetGame<AdventureTripleTile>();

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var (type, button, _, _) in _helpers) GetButton(button).AddButtonEvent(() => Game.UseItem(type));
        GetButton(Buttons.SubmitBtn).AddButtonEvent(SubmitOK);
        (_result, _resultPanel) = (Part("Result"), Part("ResultPanel"));
        this.SetListener(GameObserverType.MiniGame.ON_CHANGE_ITEM, RefreshItem);
        this.SetListener(GameObserverType.MiniGame.ON_CHANGE_SCORE, () => RefreshScore(immediate: false));
    }

    public override void Init()
    {
        _result.Active = false;
        GetTextMesh(Texts.ResultNextStage).Object.Parent!.LocalScale = Vector3.One;
        GetButton(Buttons.SubmitBtn).Object.LocalScale = Vector3.Zero;
        GetTextMesh(Texts.StageText).Say("minigame_stage", $"{Adventure.Level + 1}");
        this.SetListener(GameObserverType.Game.TIMER, RefreshTimer);
        SetActiveItemButtons(false);
    }

    public override void Hide() => this.RemoveListener(GameObserverType.Game.TIMER);

    public override void OnGameState(MiniGameState state)
    {
        if (state == MiniGameState.READY) ReadyState();
        else if (state == MiniGameState.PLAY) SetActiveItemButtons(true);
        else EndState();
    }

    void ReadyState()
    {
        _prevScore = 0;
        RefreshScore(immediate: true);
        RefreshTimer();
        RefreshItem();
    }

    void SetActiveItemButtons(bool isActive)
    {
        foreach (var (_, button, _, _) in _helpers)
        {
            var image = GetButton(button).Get<Image>()!;
            if (isActive) image.ColorTo(Color.White, 0.5f);
            else image.Color = Resting;
        }
    }

    void RefreshScore(bool immediate)
    {
        var score = Game.Score;
        if (immediate) GetTextMesh(Texts.ScoreText).Text = $"{score:#,##0}";
        else TextUtils.UINumberTween(GetTextMesh(Texts.ScoreText), _prevScore, score, 0.2f, ts: true);
        _prevScore = score;
    }

    void RefreshTimer()
    {
        var (left, whole) = (Math.Max(0, Adventure.RemainTime), Game.GetPlayTime());
        GetTextMesh(Texts.TimeText).Text = $"{left / 60:00}:{left % 60:00}";
        _timeTween?.Kill();
        var gauge = GetImage(Images.TimeGauge);
        if (left == whole) gauge.Fill = 1;
        else _timeTween = gauge.FillTo((float)left / whole, 1).Ease(Ease.Linear);
    }

    void RefreshItem()
    {
        foreach (var (type, _, count, _) in _helpers)
            GetTextMesh(count).Text = $"{Math.Min(Game.GetStartItemCount(type), ITEM_LIMIT) - Game.GetItemUseCount(type)}/{ITEM_LIMIT}";
    }

    /// <summary>The helper leaves its button and rises.</summary>
    public void ShowItemEffect(UseType type)
    {
        const float Seconds = 1.5f, Height = 300;
        var (_, button, _, picture) = Array.Find(_helpers, helper => helper.Type == type);
        if (Pictures.Instantiate("TripleTileHelper", GetButton(button).Object) is not { } helper) return;
        var image = helper.Get<Image>()!;
        image.Sprite = Pictures.Load<Sprite>(picture);
        Tweens.Sequence(helper)
            .Append(helper.Rect!.AnchorY(Height, Seconds).Ease(Ease.Linear))
            .Join(helper.ScaleTo(1.2f, 0.15f).Ease(Ease.Linear).Loops(2, thereAndBack: true))
            .Join(image.FadeTo(0, Seconds).Ease(Ease.Linear))
            .OnComplete(() => Pictures.Destroy(helper));
    }
}
