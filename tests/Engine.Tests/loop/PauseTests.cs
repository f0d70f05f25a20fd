namespace Engine.Tests;

public class PauseTests : UiTest
{
    [Fact]
    public void While_game_time_stands_still_a_popup_opens_and_its_button_works()
    {
        var clicks = 0;
        var walker = new SceneObject("Walker");
        walker.MoveLocalX(1, 0.1);
        Time.Scale = 0;

        var popup = Button("Ok", 500, 500, 200, 200, () => clicks++);
        popup.LocalScale = Vector3.Zero;
        popup.ScaleTo(1, 0.2).Ease(Ease.OutBack).Real();
        Loop.Advance(0.3);
        Assert.True(Finger.Tap(popup));

        Assert.Equal(1, clicks);
        Assert.Equal(0, walker.LocalPosition.X);
    }
}
