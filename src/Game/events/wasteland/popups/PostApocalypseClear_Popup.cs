using System.Collections;

namespace Game;

/// <summary>The stage is won: what it was worth, beat by beat, and the way home.</summary>
public class PostApocalypseClear_Popup : UI_Popup
{
    public enum Buttons { ClaimBtn }
    public enum Images { CurrentScoreBox, BestScoreBox, UnitCount, BossCount, PlusScoreBox }

    public enum Texts
    {
        CurrentScoreText, NewRecordText, CurrentNumberText, BestTextNum, GoldTicketCountText, PheromoneCountText, MetalCountText, ClawCountText,
        HideCountText, ThatchCountText, BoneCountText, GoldClawCountText, AmberCountText, FoodCountText, UnitCountText, StageScoreText,
    }

    const float Raised = 170;

    static readonly Dictionary<Define.ItemType, Texts> _counters = new()
    {
        [Define.ItemType.Food] = Texts.FoodCountText, [Define.ItemType.Bone] = Texts.BoneCountText, [Define.ItemType.Thatch] = Texts.ThatchCountText,
        [Define.ItemType.Hide] = Texts.HideCountText, [Define.ItemType.Claw] = Texts.ClawCountText, [Define.ItemType.Metal] = Texts.MetalCountText,
        [Define.ItemType.Pheromone] = Texts.PheromoneCountText, [Define.ItemType.GoldTicket] = Texts.GoldTicketCountText,
        [Define.ItemType.GoldClaw] = Texts.GoldClawCountText, [Define.ItemType.FlowerAmber] = Texts.AmberCountText,
    };

    static PostApocalypseManager Stage => Services.postApocalypse;

    public override void FirstSetting()
    {
        base.FirstSetting();
        GetButton(Buttons.ClaimBtn).AddButtonEvent(OnClickClaimBtn);
    }

    protected override void Open() => OpenPop(Panel, Backdrop, null);

    public override void OnEscape() => Press(GetButton(Buttons.ClaimBtn));

    public void SetEventInfo()
    {
        if (DataRepository.Event.IsOngoing(EventType.PostApocalypse)) StartRoutine(ScoreCo());
        else ShowLastScore();
        foreach (var item in Stage.reward) SetItemText(item.Type, item.Amount);
        StartRoutine(ShowFromTheLeft());
        Stage.reward.Clear();
    }

    void SetItemText(Define.ItemType type, int count)
    {
        if (!_counters.TryGetValue(type, out var counter)) return;
        GetTextMesh(counter).Text = $"x {count}";
        GetTextMesh(counter).Object.Parent!.Active = count > 0;
    }

    IEnumerator ShowFromTheLeft()
    {
        yield return null;
        Part("Content").Rect!.Rebuild();
        Part("RewardBG").GetInChildren<ScrollView>(inactive: true)!.Position01 = Vector2.Zero;
    }

    // --- The score

    Group Veil(Images image) => GetImage(image).Object.Get<Group>()!;

    Tween Count(Texts text, int from, int to, float seconds) => TextUtils.UINumberTween(GetTextMesh(text), from, to, seconds);

    /// <summary>What stands behind a gain comes up, and flies to the sum.</summary>
    IEnumerator Add(Images sign, int from, int gain)
    {
        Veil(sign).FadeTo(1, 0.25f);
        yield return Util.GetWait(0.5f);
        Veil(sign).FadeTo(0, 0.3f);
        var place = Veil(sign).Object.LocalPosition;
        Veil(sign).Object.MoveLocalTo(place with { Y = Raised }, 0.3f);
        Count(Texts.StageScoreText, from, from + gain, 0.3f);
        yield return Util.GetWait(0.5f);
    }

    static int Score => (int)(UserEvent.Instance.PostApocalypse?.Ranking.Score ?? Stage.lastScore);

    /// <summary>A stage may outlast the event. What it brings still comes, but the score stands.</summary>
    void ShowLastScore()
    {
        GetTextMesh(Texts.CurrentNumberText).Text = $"{Score}";
        Veil(Images.PlusScoreBox).Alpha = 0;
        var box = GetImage(Images.CurrentScoreBox).Object;
        box.LocalPosition = box.LocalPosition with { X = 0 };
        var note = GetTextMesh(Texts.NewRecordText);
        note.Say("event_period_expired");
        (note.Object.LocalPosition, note.Object.LocalScale) = (note.Object.LocalPosition.AddY(60), Vector3.One);
    }

    IEnumerator ScoreCo()
    {
        GetTextMesh(Texts.CurrentNumberText).Text = GetTextMesh(Texts.BestTextNum).Text = $"{Stage.lastScore}";
        yield return Util.GetWait(0.3f);
        GetTextMesh(Texts.UnitCountText).Text = $"{Stage.killCount}";
        var sheet = DataRepository.Event.PostApocalypseData;
        var forGroups = Stage.killCount * sheet.KillScore;
        yield return Add(Images.UnitCount, 0, forGroups);
        yield return Add(Images.BossCount, forGroups, sheet.ClearScore);
        yield return Util.GetWait(0.2f);
        Count(Texts.CurrentNumberText, Stage.lastScore, Score, 0.5f);
        Count(Texts.StageScoreText, forGroups + sheet.ClearScore, 0, 0.5f);
        yield return Util.GetWait(0.6f);
        Veil(Images.PlusScoreBox).FadeTo(0, 0.3f);
        yield return Util.GetWait(0.3f);
        var box = GetImage(Images.CurrentScoreBox).Object;
        box.MoveLocalTo(box.LocalPosition with { X = 0 }, 0.65f);
        yield return Util.GetWait(0.65f);
        GetTextMesh(Texts.CurrentScoreText).FadeTo(0, 0.15f);
        yield return Util.GetWait(0.25f);
        var record = GetTextMesh(Texts.NewRecordText).Object;
        yield return record.ScaleTo(1, 0.25f).Ease(Ease.Linear);
        record.ScaleTo(1.1f, 0.65f).Ease(Ease.InBack).Loops(-1, thereAndBack: true);
    }

    /// <summary>Home, where the next stage is announced.</summary>
    void OnClickClaimBtn()
    {
        GetButton(Buttons.ClaimBtn).Interactable = false;
        ClosePopupUI();
        Services.Game.ChangePlayMode(Define.PlayType.Home);
    }
}
