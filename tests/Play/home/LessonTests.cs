namespace Play;

/// <summary>Newcomers who do what the hand says, whatever comes in between.</summary>
public class LessonTests : PlayTest
{
    const int FirstEnd = 17, AllLearnt = 26;

    bool _isHasty, _likesKeys;
    int _closedByKey;

    static UIManager UI => Managers.Game!.UI;

    static Nest[] Nests => Managers.Game!.Breed.GetNests();

    static Tutorial_Popup_Base? Lesson => UI.Root.GetInChildren<Tutorial_Popup_Base>();

    /// <summary>What the player needs to follow it comes with each hand.</summary>
    static SceneObject? Hand => Lesson?.Object.FindChild("TutoHand") is { IsActive: true } hand ? hand : null;

    [Fact]
    public void Whoever_follows_the_hand_has_a_second_nest_and_a_stronger_pair()
    {
        Learn(() => { });
        Assert.NotNull(UI.nestOverview);
    }

    [Fact]
    public void Escape_closes_the_screens_that_the_hand_would_close_and_no_others()
    {
        _likesKeys = true;
        Learn(() => { });
        Assert.InRange(_closedByKey, 3, 10);
    }

    [Fact]
    public void A_window_that_changes_its_size_takes_the_hand_along()
    {
        Learn(() => Screen.Width = Screen.Width < 1300 ? 4000 : 1242);
        Screen.Width = Screen.DesignWidth;
    }

    [Fact]
    public void Neither_lost_requests_nor_double_taps_disturb()
    {
        _isHasty = true;
        NetworkManager.Carrier = () => new BadLine();
        Learn(() => { });
    }

    /// <summary>Once after each step that is not stored yet.</summary>
    [Fact]
    public void A_restart_after_any_step_leads_to_the_same_end()
    {
        var (count, steps, patience) = (0, 0, 1);
        Learn(() =>
        {
            if (count != User.Me.TutorialCount && User.Me.TutorialCount >= FirstEnd) (count, steps, patience) = (User.Me.TutorialCount, 0, 1);
            if (++steps < patience) return;
            (steps, patience) = (0, patience + 1);
            StartGame();
            Until(() => Scenes.Current == "Game" && Managers.Game != null, "came home again");
        });
    }

    [Fact]
    public void After_a_restart_the_lesson_speaks_of_what_is_left_to_do()
    {
        SignUp("Mira", hasLearnt: false);
        Tap("CloseBtn");
        OpenTheEggs();
        while (User.Me.EggDatas.Count > 1 || UI.newUnit != null)
        {
            Step();
            Settle();
        }
        SeeTheEggs();
        StartGame();
        Until(() => Scenes.Current == "Game" && Managers.Game != null, "came home again");
        OpenTheEggs();
        while (!User.Me.UnitDatas.TrueForAll(unit => unit.IsGrowthCompleted) || User.Me.UnitDatas.Count < 2)
        {
            if (User.Me.EggDatas.Count > 0 || UI.newUnit != null || UI.Incubator != null) Step();
            else Loop.Advance(1);
            Settle();
        }
        StartGame();
        Until(() => Managers.Game != null && Lesson != null, "came home again");
        Assert.Equal(Managers.Global.Text.GetText("breeding"), TextOf("TutorialNameText"));
    }

    void OpenTheEggs()
    {
        Step();
        SeeTheEggs();
    }

    void SeeTheEggs() => Until(() => TextOf("TutorialInfoText") == Managers.Global.Text.GetText("tutorial_info_hatch"), "read of the eggs");

    [Fact]
    public void The_nest_is_built_for_whoever_has_spent_the_thatch()
    {
        Learn(() =>
        {
            if (User.Me.TutorialCount == FirstEnd && User.Me.NestDatas[0].NestLevel == 0) Api.UpgradeNest(1);
        });
        Assert.Equal(1, User.Me.NestDatas[0].NestLevel);
    }

    [Fact]
    public void Whoever_came_before_there_were_lessons_gets_the_second_nest_too()
    {
        SignUp();
        Tap("CloseBtn");
        StartGame();
        Until(() => Scenes.Current == "Game" && Managers.Game != null, "came home again");
        Assert.Equal(21, User.Me.TutorialCount);
        Follow(() => { }, AllLearnt);
    }

    void Learn(Action afterStep)
    {
        SignUp("Mira", hasLearnt: false);
        Tap("CloseBtn");
        Follow(afterStep, AllLearnt);
        // The last lesson shows all nests at once. Nothing of it is stored.
        for (var waited = 0; waited < 20 && (Lesson != null || waited < 3); waited++)
        {
            TryStep();
            Loop.Advance(0.5);
        }
        Assert.Null(Lesson);
        Assert.Equal(2, User.Me.NestDatas.Count);
        Assert.Equal([1, 2, 3], User.Me.UnitDatas.Select(unit => unit.Id).Order().Take(3));
        Assert.True(User.Me.GetUnit(User.Me.NestDatas[0].Slot2UnitId)!.GetLevel() > 3);
    }

    void Follow(Action afterStep, int end)
    {
        for (var steps = 0; User.Me.TutorialCount < end; steps++)
        {
            Assert.True(steps < 400, $"Never ends at {User.Me.TutorialCount}");
            Step();
            Settle();
            afterStep();
        }
    }

    /// <summary>Waits for something to do, and does it.</summary>
    void Step()
    {
        for (var waited = 0; !TryStep(); waited++)
        {
            Assert.True(waited < 60, $"Nothing to do at {User.Me.TutorialCount}: {string.Join(", ", UI.Root.Children)}. {string.Join('\n', Errors)}");
            TimeManager.Instance.SetTime(Hear(Next()));
            Loop.Advance(1);
            Settle();
        }
    }

    async Task<DateTimeOffset> Next()
    {
        await Server.Wait(1);
        return await Server.Time();
    }

    /// <summary>The answer comes back in the game's own loop, which has to go on meanwhile.</summary>
    T Hear<T>(Task<T> answer)
    {
        Until(() => answer.IsCompleted, "got an answer");
        return answer.GetAwaiter().GetResult();
    }

    bool TryStep()
    {
        if (Managers.Game!.Input.IsNestLesson) return CarryNest();
        if (Lesson == null) return FollowTheHint();
        if (Hand is not { } hand) return false;
        if (_likesKeys && IsClosedByKey()) return true;
        var at = Finger.PointOf(hand);
        var isTapped = Finger.Tap(hand);
        if (_isHasty) Finger.Tap(at);
        return isTapped;
    }

    bool IsClosedByKey()
    {
        Input.Strike(Key.Escape);
        Loop.Advance(0.1);
        if (Hand != null) return false;
        _closedByKey++;
        return true;
    }

    void Settle()
    {
        Loop.Advance(0.3);
        Until(() => !NetworkManager.IsWaitingForResponse && NetworkManager.QueueCount == 0, "heard from the server");
    }

    static bool CarryNest()
    {
        var at = Camera.Main!.WorldToScreen(Nests[^1].Object.Position - new Vector3(0, 0.4f, 0));
        Finger.Press(at);
        Loop.Advance(0.3);
        for (var i = 1; i <= 10; i++) Finger.Move(at + new Vector2(20 * i, 20 * i));
        Finger.Release();
        return true;
    }

    /// <summary>Between two lessons a hand lies in the world, and the screens are known from before.</summary>
    static bool FollowTheHint()
    {
        var eggs = User.Me.EggDatas;
        var next = UI.newUnit is { } baby ? baby.Object.FindChild("GetBtn")
            : UI.IncubatorCloseUp is { } egg ? egg.Object.FindChild("HatchBtn")
            : UI.Incubator is { } card ? eggs.Count > 0 ? card.Object.Part("Content").Child(0) : card.Object.FindChild("Incubator_ExitBtn")
            : UI.SelectNestUnit is { } question ? question.Object.FindChild("LeftBtn")
            : UI.UnitChoose is { } picker ? picker.Object.GetAllInChildren<UI_SlotBtn>().First(row => !Nests[0].IsExistUnit(row.GetUnitId())).Object
            : UI.Nest is { } nest ? nest.Object.FindChild(Nests[0].GetSlotUnit(1) == null ? "Slot1Btn" : Nests[0].IsEmptyNest() ? "Slot2Btn" : "BGExitBtn")
            : SceneObject.Find("FirstEggTouchHand") is { } hand ? Beside(hand) : null;
        return next is { IsActive: true } && Finger.Tap(next);
    }

    static SceneObject Beside(SceneObject hand)
    {
        var eggs = Nests.Select(nest => nest.Object.GetInChildren<Egg>()?.Object).OfType<SceneObject>();
        return eggs.Append(Nests[0].Object).Append(Managers.Game!.Breed.Incubator.Object).MinBy(thing => Vector3.Distance(thing.Position, hand.Position))!;
    }
}
