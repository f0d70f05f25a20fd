/*
 * Plays the opening of a reveal, up to the first card. ResetBackGround and ShowActionPhaseA set
 * the scene with trembling stones and a floating ticket. For a high grade ShowHighGradeBackGround
 * changes the background before taps are taken. A tap then starts ShowActionPhaseB, where the
 * ticket rises, falls and scatters the stones, and ClosePhaseA hides the scene and sets the
 * background for the cards. FindScene has to run before all this, since it collects the objects
 * and the stones' places of rest.
 */
namespace Game;

/// <summary>The call itself: a ticket floats above stones that tremble, and strikes them.</summary>
public partial class RuneGachaAction_Popup
{
    const float Floating = 130, HighUp = 640;

    static readonly Vector2 _runeSummonticketImageStartPos = new(5.4f, 83), _runeSummonticketImageOriginPos = new(5.4f, -110.6f);

    /// <summary>Where the blow throws each stone.</summary>
    static readonly Vector2[] _runeStoneImpactPosList =
    [
        new(-395, -515), new(-271, -566), new(-227, -495), new(-44.8f, -528), new(143.4f, -567.6f), new(284, -557),
        new(345, -392.8f), new(118, -465), new(-89, -304), new(-325, -335), new(229, -244), new(-184, -21),
        new(226, -65), new(255, 138), new(53, 126), new(-189, 205), new(106, 370), new(-55, 440),
    ];

    SceneObject _runeMainSet = null!;
    List<SceneObject> _runeStoneList = [];
    Vector2[] _runeStonePosList = [];

    void FindScene()
    {
        _runeMainSet = Part("RuneMainSet");
        _totalResultSet = Part("TotalResultSet");
        _detailInfoSet = Part("DetailInfoSet");
        _resourceSet = Part("RuneResourceSet");
        _rewardTitleBG = Part("RewardTitleBG");
        _runeStoneList = [.. Part("RuneStoneSet").Children];
        // Noted once, before anything moves: the blow leaves the stones elsewhere, and
        // StartAllStoneShakes puts them back from this list.
        _runeStonePosList = [.. _runeStoneList.Select(stone => stone.Rect!.AnchoredPosition)];
    }

    Rect Ticket => GetImage(Images.RuneSummonTicketImage).Object.Rect!;

    void ResetBackGround()
    {
        GetImage(Images.BG_Normal).Color = Color.White;
        foreach (var image in new[] { Images.BG_Unique, Images.BG_Legendary, Images.ShineImage }) GetImage(image).Color = Color.White.WithAlpha(0);
        foreach (var image in new[] { Images.DetailBG_Normal, Images.DetailBG_Unique, Images.DetailBG_Legendary }) GetImage(image).Object.Active = false;
        // ClosePhaseA switches the shine off, so it has to be active again, though transparent,
        // for the fade in ShowActionPhaseB to be seen.
        GetImage(Images.ShineImage).Object.Active = true;
    }

    void ShowActionPhaseA()
    {
        StartAllStoneShakes();
        Ticket.AnchoredPosition = _runeSummonticketImageStartPos;
        Ticket.Object.Active = true;
        // Swings between y 83 and 130 without end, until the ticket's tweens are killed.
        Ticket.AnchorY(Floating, 0.8).Ease(Ease.InOutSine).Loops(-1, thereAndBack: true);
    }

    void StartAllStoneShakes()
    {
        foreach (var (i, stone) in _runeStoneList.Index())
        {
            stone.Rect!.AnchoredPosition = _runeStonePosList[i];
            StartStoneShakeLoop(stone);
        }
    }

    /// <summary>
    /// A finished shake starts the next with new random strength and delay, so the stones do not
    /// tremble in step. The stone serves as the tag, by which StopAllStoneShakes breaks the chain.
    /// </summary>
    static void StartStoneShakeLoop(SceneObject stone) =>
        stone.Shake(0.3, new Vector3(Util.RandomBetween(1, 4), Util.RandomBetween(1, 4), 0), jolts: 12, fadeOut: false)
            .Delay(Util.RandomBetween(0, 0.5f)).Tag(stone).OnComplete(() => StartStoneShakeLoop(stone));

    void StopAllStoneShakes()
    {
        foreach (var (i, stone) in _runeStoneList.Index())
        {
            // The kill comes before the move, or the shake would pull against it and start again
            // when it completes.
            Tweens.KillTag(stone);
            // Stone and target are paired by index, so RuneStoneSet may have at most 18 children,
            // the length of the list.
            stone.Rect!.AnchorTo(_runeStoneImpactPosList[i], 0.3).Ease(Ease.OutQuint);
        }
    }

    /// <summary>Hints at what has come before the ticket falls.</summary>
    void ShowHighGradeBackGround(RuneGrade grade)
    {
        GetImage(Images.BG_Normal).FadeTo(0, 1);
        // Taps are bound when this fade completes, so the hint cannot be skipped.
        GetImage(grade == RuneGrade.Legendary ? Images.BG_Legendary : Images.BG_Unique).FadeTo(1, 1)
            .OnComplete(() => SetActiveAndEventToActionBtn(true, ShowActionPhaseB, isAwaited: true));
    }

    void ShowActionPhaseB()
    {
        // Ends the endless floating, which would otherwise fight the rise for the same y.
        Tweens.Kill(Ticket.Object);
        // With the button off, a second tap cannot start another fall.
        SetActiveAndEventToActionBtn(false);
        Tweens.Sequence(this)
            .Append(Ticket.AnchorY(HighUp, 0.5).Ease(Ease.OutCubic))
            .Append(Ticket.AnchorTo(_runeSummonticketImageOriginPos, 0.3).Ease(Ease.InExpo))
            .Call(() =>
            {
                Managers.Global.Sound.Play("rune strike", 0.4f);
                StopAllStoneShakes();
            })
            .Append(GetImage(Images.ShineImage).FadeTo(1, 0.6))
            .OnComplete(() =>
            {
                ClosePhaseA();
                ShowRuneDetail();
            });
    }

    void ClosePhaseA()
    {
        Tweens.Kill(Ticket.Object);
        GetImage(Images.ShineImage).Object.Active = false;
        _runeMainSet.Active = false;
        // The best grade of the whole call decides, so the background is the same behind all its
        // cards.
        GetImage(_bestGrade switch
        {
            RuneGrade.Legendary => Images.DetailBG_Legendary,
            RuneGrade.Epic or RuneGrade.Unique => Images.DetailBG_Unique,
            _ => Images.DetailBG_Normal,
        }).Object.Active = true;
    }
}
