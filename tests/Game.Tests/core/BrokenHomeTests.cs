using Engine;

namespace Game.Tests;

public class BrokenHomeTests : HomeTest
{
    public BrokenHomeTests()
    {
        Scenes.Declare("Splash");
        Managers.GameRestart();
        Loop.Step(0);
        User.Me.Map = null!;
        Managers.CreateGameManagers();
    }

    [Fact]
    public void A_home_that_cannot_begin_says_so_with_a_code()
    {
        Assert.Matches("Code - I[0-9A-Z]{6}<", Notice.Instance!.desc.Text);
        Assert.NotNull(UI.Root.GetInChildren<UI_GameScene_Home>(inactive: true));
        Assert.NotEmpty(Errors);
        Errors.Clear();
    }
}
