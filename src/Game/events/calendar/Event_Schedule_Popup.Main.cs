using System.Collections;

namespace Game;

/// <summary>The first page: great events as a banner that turns by itself, and buttons for the others.</summary>
public partial class Event_Schedule_Popup
{
    const float SlideSeconds = 0.4f, FirstLook = 4, NextLook = 3.5f;

    int _mainPageIndex;

    /// <summary>Where a banner that moves stops under a finger: where the player has turned it to, or what was there before it turned by itself.</summary>
    int _meantPage;

    Image[] _mainScrollDots = [];
    SceneObject _mainDetailBtn = null!;
    Button[] _subDetailBtns = [];
    Tween? _mainScrollTween;
    Routine? _autoSwipe;

    /// <summary>The pointer lies on the banner. Whoever aims at a picture wants that one.</summary>
    bool _isAimedAt;

    /// <summary>Another page, and this one.</summary>
    [FromTemplate] Sprite[] _scrollDotSpr = [];

    void SetMainPage()
    {
        _mainScrollDots = [.. Part("MainScrollDot").Children.Select(dot => dot.Get<Image>()!)];
        _subDetailBtns = [.. Part("SubDetailBtns").Children.Select(button => button.Get<Button>()!)];
        _mainDetailBtn = Part("MainDetailBtn");
        var swipes = _mainDetailBtn.Get<UISwipeListener>()!;
        swipes.OnInteraction += () =>
        {
            StopAutoSwipe();
            if (_mainScrollTween != null) MainPageIndex(_meantPage);
        };
        _mainDetailBtn.Get<TouchHandler>()!.Hovered += isOver => _isAimedAt = isOver;
        swipes.OnSwipe += way =>
        {
            if (way == UISwipeListener.Direction.None) ShowMainDetail();
            else if (way == UISwipeListener.Direction.Right) MainPagination(_mainPageIndex - 1);
            else if (way == UISwipeListener.Direction.Left) MainPagination(_mainPageIndex + 1);
        };
        GetButton(Buttons.MainPrevBtn).AddButtonEvent(() => Turn(-1));
        GetButton(Buttons.MainNextBtn).AddButtonEvent(() => Turn(1));
    }

    void Turn(int way)
    {
        MainPagination(_mainPageIndex + way);
        StopAutoSwipe();
    }

    void ShowMainPage()
    {
        MainPageIndex(0);
        // Without a great one the others stand first.
        _mainDetailBtn.Parent!.Active = _mainScheduleData.Count > 0 || _subScheduleData.Count == 0;
        GetTextMesh(Texts.NoneMain).Object.Active = _mainScheduleData.Count == 0;
        GetTextMesh(Texts.NoneSub).Object.Active = _subScheduleData.Count == 0;
        for (var i = 0; i < _subDetailBtns.Length; i++) ShowSub(_subDetailBtns[i], i);
    }

    // --- What both kinds show

    static bool IsToCome(Event named) => named.Phase is EventPhase.Coming or EventPhase.Before;

    /// <summary>What is still to come has no colour yet.</summary>
    static void Describe(SceneObject place, Event named)
    {
        place.GetOrAdd<GrayscaleEffect>().SetSaturation(IsToCome(named) ? 0 : 1);
        place.Get<UIRedDotHandler>()?.Init(() => !IsToCome(named) && EventUtils.CheckRedDot(named), GameObserverType.Event.ON_DATA_UPDATE);
    }

    void ShowSub(Button button, int index)
    {
        button.Object.Active = index < _subScheduleData.Count;
        if (!button.Object.Active)
        {
            button.Get<UIRedDotHandler>()?.RemoveHandler();
            return;
        }
        var (look, named) = _subScheduleData[index];
        var isFar = named.Phase == EventPhase.Coming;
        button.AddButtonEvent(() => ShowSubDetail(index));
        button.Object.Part<Image>("Main").Sprite = look.MainSprite;
        button.Object.Part<Image>("Icon").Sprite = look.MainIcon;
        button.Object.Part<Label>("Title").Say(look.NameKey);
        button.Object.Part("Coming Soon").Active = isFar;
        button.Object.Part<UI_EventPhaseTag>("EventStatus").Object.Active = !isFar;
        button.Object.Part<UI_EventPhaseTag>("EventStatus").Init(named);
        var reward = button.Object.Part("MainReward");
        reward.Active = !isFar && !look.MainItemHide;
        Pictures.ApplyIconImage(reward.Part<Image>("RewardIcon"), look.RewardItem);
        Describe(button.Object, named);
    }

    // --- The banner

    void MainPageIndex(int index)
    {
        _mainPageIndex = index;
        _mainDetailBtn.Active = _mainScheduleData.Count > 0;
        for (var i = 0; i < _mainScrollDots.Length; i++)
        {
            _mainScrollDots[i].Object.Active = i < _mainScheduleData.Count && _mainScheduleData.Count > 1;
            _mainScrollDots[i].Sprite = _scrollDotSpr[i == index ? 1 : 0];
        }
        GetButton(Buttons.MainPrevBtn).Object.Active = index > 0;
        GetButton(Buttons.MainNextBtn).Object.Active = index < _mainScheduleData.Count - 1;
        if (_mainScheduleData.Count == 0) return;

        var (look, named) = _mainScheduleData[index];
        _mainScrollTween?.Kill();
        _mainScrollTween = null;
        GetImage(Images.MainSwipeImage).Object.Active = false;
        GetImage(Images.MainImage).Object.Rect!.AnchoredPosition = default;
        var isFar = named.Phase == EventPhase.Coming;
        GetImage(Images.MainRewardIcon).Object.Parent!.Active = GetImage(Images.MainStatus).Object.Active = !isFar;
        GetTextMesh(Texts.MainComing).Object.Parent!.Active = isFar;
        GetImage(Images.MainStatus).Get<UI_EventPhaseTag>()!.Init(named);
        Pictures.ApplyIconImage(GetImage(Images.MainRewardIcon), look.RewardItem);
        GetImage(Images.MainImage).Sprite = look.MainSprite;
        GetImage(Images.MainIcon).Sprite = look.MainIcon;
        GetTextMesh(Texts.MainNameText).Say(look.NameKey);
        GetTextMesh(Texts.MainDescText).Say(look.DescKey);
        Describe(_mainDetailBtn, named);
    }

    /// <summary>The next picture pushes this one out.</summary>
    void MainPagination(int pageIndex)
    {
        var target = Math.Clamp(pageIndex, 0, Math.Max(0, _mainScheduleData.Count - 1));
        if (_mainScrollTween != null || target == _mainPageIndex) return;
        _meantPage = target;
        var (next, old) = (GetImage(Images.MainSwipeImage), GetImage(Images.MainImage).Object.Rect!);
        var width = next.Object.Rect!.Width * Math.Sign(target - _mainPageIndex);
        next.Object.Active = true;
        next.Sprite = _mainScheduleData[target].Look.MainSprite;
        next.Object.Rect.AnchoredPosition = new(width, 0);
        next.Object.Rect.AnchorTo(default, SlideSeconds).Ease(Ease.InOutCirc);
        _mainScrollTween = old.AnchorTo(new(-width, 0), SlideSeconds).Ease(Ease.InOutCirc).OnComplete(() => MainPageIndex(target));
    }

    /// <summary>There and back, until the player takes over.</summary>
    IEnumerator AutoSwipe()
    {
        var way = 1;
        for (var wait = FirstLook; ; wait = NextLook)
        {
            yield return Util.GetWait(wait);
            if (_pageType != PageType.Main || _mainScheduleData.Count < 2 || _isAimedAt) continue;
            if (_mainPageIndex + way < 0 || _mainPageIndex + way >= _mainScheduleData.Count) way = -way;
            MainPagination(_mainPageIndex + way);
            _meantPage = _mainPageIndex;
        }
    }

    void StopAutoSwipe() => StopRoutine(_autoSwipe);

    void ShowMainDetail()
    {
        if (_mainScrollTween == null && _mainScheduleData.Count > 0) Open(_mainScheduleData[_mainPageIndex]);
    }

    void ShowSubDetail(int index) => Open(_subScheduleData[index]);
}
