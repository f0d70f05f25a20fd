using Engine;

namespace Game.Tests;

public class DeadUnitTutorial_PopupTests : HomeTest
{
    [Fact]
    public void The_hand_leads_to_the_fallen_and_home_again()
    {
        Assets.Instantiate("Game");
        Managers.Global.LocalData.TutorialDeadUnit = false;
        User.Me.DeadUnitDatas.Add(new UnitInfo { Id = 900, RevivableTime = TimeManager.CurrentTime.AddHours(2) });
        Game.Game.StartTutorialDeadUnit();
        for (var step = 0; step < 2; step++)
        {
            SceneObject? hand = null;
            Assert.True(Comes(() => (hand = SceneObject.Find("TutoHand")) != null), $"step {step}");
            Assert.Equal(step == 1, UI.IsShowPopup<DeadUnit_Popup>());
            // A tap beside it changes nothing.
            Finger.Tap(new Vector2(20, 20));
            Assert.True(Finger.Tap(hand!));
        }
        Assert.True(Comes(() => !UI.IsShowPopup()));
        Assert.True(Managers.Global.LocalData.TutorialDeadUnit);
    }
}
