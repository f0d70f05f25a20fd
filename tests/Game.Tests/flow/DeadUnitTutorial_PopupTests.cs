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
        // Whoever wants to can wake them right away.
        Assert.True(Comes(() => !UI.IsShowPopup<DeadUnitTutorial_Popup>()));
        Assert.True(UI.IsShowPopup<DeadUnit_Popup>());
        Assert.True(Managers.Global.LocalData.TutorialDeadUnit);
    }
}
