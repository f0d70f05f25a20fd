using System.Collections;

namespace Game;

/// <summary>
/// A lesson: a hand lies over what comes next, and a tap there does it. Nothing else can be touched meanwhile. Where the hand
/// points follows from what is on the screen at that moment, so a lesson finds its way whatever has happened before.
/// </summary>
public abstract partial class Tutorial_Popup_Base : UI_Popup
{
    public enum Buttons { TutoHand }

    const int AboveAll = 100;

    /// <summary>Seconds without anything to point at. Then the lesson gives the screen back; it comes again another time.</summary>
    const float Patience = 12;

    /// <summary>The foot of the words on the open world: near its top, or low when something up there is meant. They grow upwards.</summary>
    const float HighWords = 2158, LowWords = 258;

    /// <summary>The air around the words, and what lies at the foot of a sheet.</summary>
    const float Air = 30, Foot = 240, AboveHand = 170;

    static float WordsHeight => 330 * HudGrows.Share;

    static float WordsWidth => 960 * HudGrows.Share;

    Rect _words = null!;
    /// <summary>Off the middle of the window, and the height of their foot.</summary>
    Vector2 _wordsPlace = new(0, HighWords);
    Label _tutorialText = null!, _tutorialNameText = null!, _tutorialInfoText = null!;
    UIDynamicPanel _textBG = null!;
    Routine? _lesson;

    /// <summary>How many steps have been taken.</summary>
    protected int _tutorialCount;

    /// <summary>What is shown and asked for, from the first step to the last.</summary>
    protected abstract IEnumerator Lesson();

    protected static NestData FirstNest => Me.NestDatas[0];

    public override void Init()
    {
        base.Init();
        SetCanvasOrder(AboveAll);
        _ownList = ListLook.Present;
        _tutorialText = Part<Label>("TutorialText");
        _tutorialNameText = Part<Label>("TutorialNameText");
        _tutorialInfoText = Part<Label>("TutorialInfoText");
        _words = Part("Words").Rect!;
        _textBG = Part<UIDynamicPanel>("TutorialBG");
        _tutorialNameText.Text = _tutorialInfoText.Text = "";
        _textBG.Collapse(immediate: true);
        SetHand();
        StartRoutine(TutorialTextActiveCo());
        _lesson = StartRoutine(Lesson());
    }

    public override void Reset()
    {
        StopAllRoutines();
        if (ListLook.Present != _ownList) _ownList.Restore();
    }

    /// <summary>A lesson that asks for something stays, unless it asks to close a screen. One that has nothing more to say can be left.</summary>
    public override void OnEscape()
    {
        if (_lesson is not { IsRunning: true }) ClosePopupUI();
        else if (_goal?.Thing.Get<Button>() is { IsWayOut: true }) Tutorial();
    }

    /// <summary>One step further.</summary>
    protected virtual void Count()
    {
        Managers.Global.Event.SendEvent_Tutorial(_tutorialCount);
        _tutorialCount++;
    }

    // --- Words

    protected void SetTitle(string key) => _tutorialNameText.Say(key);

    /// <summary>Unfolds the panel and writes what the player is about to do, and why.</summary>
    protected void Explain(string key)
    {
        // Below a folded panel the words would lie on the open ground.
        var delay = _textBG.IsExpanded ? 0 : _textBG.AnimationDuration;
        OpenTutorialInfo();
        SetInfoText(key, delay);
    }

    public void OpenTutorialInfo() => _textBG.Expand();

    public void CloseTutorialInfo()
    {
        _textBG.Collapse();
        _tutorialInfoText.Text = "";
    }

    /// <summary>The words rise into their place.</summary>
    public void SetInfoText(string key, float delay)
    {
        _tutorialInfoText.Say(key);
        _tutorialInfoText.SetAlpha(0);
        _tutorialInfoText.Object.Rect!.AnchoredPosition = new(0, -380);
        _tutorialInfoText.Object.Rect.AnchorY(-410, 0.5f).Delay(delay).Ease(Ease.OutSine);
        _tutorialInfoText.FadeTo(1, 0.5f).Delay(delay).Ease(Ease.OutSine);
    }

    IEnumerator TutorialTextActiveCo()
    {
        var text = Words.GetText("tutorial");
        for (var dots = 0; ; dots = (dots + 1) % 3)
        {
            yield return Util.GetWait(0.5f);
            _tutorialText.Text = text + new string('.', dots + 1);
        }
    }

    /// <summary>The words never lie over what they speak of.</summary>
    protected void MakeRoomFor(SceneObject thing, Vector2 target)
    {
        var popup = thing.GetInParent<UI_Popup>();
        var sheet = (popup?.Get<GrowsWithWindow>()?.Panel ?? popup?.Object.Child(0))?.Rect;
        // A screen that fills the window has its way out at the top.
        var highest = popup == null ? HighWords - AboveHand : LowWords + WordsHeight + AboveHand;
        var place = sheet?.Size.Y < Screen.Height * 0.97f ? BesideSheet(sheet, target.Y) : new(0, target.Y > highest ? LowWords : HighWords);
        if (Vector2.Distance(place, _wordsPlace) < 1) return;
        _wordsPlace = place;
        _words.AnchorTo(place - new Vector2(0, HighWords), 0.3f).Ease(Ease.OutCubic);
    }

    /// <summary>
    /// Below, above or left of the sheet. A high one in a narrow window has room only over its own foot, where lists are seldom
    /// full.
    /// </summary>
    static Vector2 BesideSheet(Rect sheet, float target)
    {
        var (low, high) = (sheet.Object.ToWorld(new Vector3(sheet.Min, 0)), sheet.Object.ToWorld(new Vector3(sheet.Max, 0)));
        var needed = WordsHeight + 2 * Air;
        if (low.Y > needed) return new(0, low.Y - Air - WordsHeight);
        if (Screen.Height - high.Y > needed) return new(0, Math.Max(HighWords, high.Y + Air));
        if (low.X > WordsWidth + 2 * Air) return new((low.X - Screen.Width) / 2, Math.Clamp(target - WordsHeight / 2, LowWords, HighWords));
        var above = low.Y + Foot;
        return new(0, target < above + WordsHeight + AboveHand ? Math.Min(HighWords, target + AboveHand) : above);
    }

    // --- What lessons are made of

    /// <summary>Points at one thing after the other until it is so.</summary>
    protected IEnumerator Lead(Func<bool> isDone, Func<Goal?> next)
    {
        for (var idle = 0f; !isDone(); idle = _goal == null ? idle + Time.RealDelta : 0)
        {
            if (IsWaiting) idle = 0;
            // The answer to what was pressed may change what comes next. What was asked beside it, such as a name, does not.
            Point(IsWaiting && _goal == null ? null : next());
            if (idle > Patience) ClosePopupUI();
            yield return null;
        }
        Point(null);
    }

    static bool IsWaiting => NetworkManager.IsWaitingForResponse || NetworkManager.QueueCount > 0;

    /// <summary>The server notes what has been learnt. Without its word the lesson ends here and comes again at the next start.</summary>
    protected IEnumerator Claim(int type)
    {
        var claim = Api.TutorialClaim(type);
        yield return claim;
        if (!claim.IsSuccess) ClosePopupUI();
    }

    protected static Tween Look(Vector3 from, float seconds = 1) => Services.Input.Look(from, seconds);

    /// <summary>Brings something at home into the middle, or a little to the left of it, below the words.</summary>
    protected Tween LookAt(SceneObject thing, float distance, float beside = 0)
    {
        MakeRoomFor(thing, Screen.Size / 2);
        return Look(thing.Position + new Vector3(beside, 0, -distance));
    }
}
