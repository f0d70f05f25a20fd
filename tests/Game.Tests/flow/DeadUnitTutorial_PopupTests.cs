using Engine;

namespace Game.Tests;

public class DeadUnitTutorial_PopupTests : HomeTest
{
    [Fact]
    public void The_hand_leads_to_the_fallen_and_leaves_them_to_the_player()
    {
        Assets.Instantiate("Game");
        Managers.Global.LocalData.TutorialDeadUnit = false;
        User.Me.DeadUnitDatas.Add(new UnitInfo { Id = 900, RevivableTime = TimeManager.CurrentTime.AddHours(2) });
        Game.Game.StartTutorialDeadUnit();
        SceneObject? hand = null;
        Assert.True(Comes(() => (hand = SceneObject.Find("TutoHand")) != null));
        // A tap beside it changes nothing.
        Finger.Tap(new Vector2(20, 20));
        Assert.True(Finger.Tap(hand!));
        // The words make room for the frame around the first of them.
        Assert.True(Comes(() => SceneObject.Find("PointBox") is { IsActive: true }));
        Loop.Advance(1);
        Assert.False(Covers(SceneObject.Find("Board")!, SceneObject.Find("PointBox")!));
        // Whoever wants to can wake them right away.
        Assert.True(Comes(() => !UI.IsShowPopup<DeadUnitTutorial_Popup>()));
        Assert.True(UI.IsShowPopup<DeadUnit_Popup>());
        Assert.True(Managers.Global.LocalData.TutorialDeadUnit);
    }

    [Fact]
    public void No_lesson_leads_to_an_empty_tomb()
    {
        Assets.Instantiate("Game");
        Managers.Global.LocalData.TutorialDeadUnit = false;
        void Bury() => User.Me.DeadUnitDatas.Add(new UnitInfo { Id = 900, RevivableTime = TimeManager.CurrentTime.AddHours(2) });
        Bury();
        UI.ShowPopupUI<Setting_Popup>();
        Game.Game.StartTutorialDeadUnit();
        // Awake again before the player had time for it.
        User.Me.DeadUnitDatas.Clear();
        UI.CloseAllPopupUI();
        Loop.Advance(1);
        Assert.False(UI.IsShowPopup());
        Bury();
        Assert.True(Comes(() => UI.IsShowPopup<DeadUnitTutorial_Popup>()));
        User.Me.DeadUnitDatas.Clear();
        Assert.True(Comes(() => !UI.IsShowPopup()));
    }

    static bool Covers(SceneObject one, SceneObject other)
    {
        static (float Low, float High) Reach(SceneObject thing) =>
            (thing.ToWorld(new Vector3(thing.Rect!.Min, 0)).Y, thing.ToWorld(new Vector3(thing.Rect.Max, 0)).Y);
        var (a, b) = (Reach(one), Reach(other));
        return a.Low < b.High && b.Low < a.High;
    }
}
