using Engine;

namespace Game.Tests;

public class ExtensionTests : HomeTest
{
    [Fact]
    public void A_button_that_buys_has_one_badge_however_often_it_is_wired()
    {
        var button = new SceneObject("Buy", UI.Root).Add<Button>();
        var bought = 0;
        button.AddButtonEvent_IAP(null, "zorvik_gold_1");
        button.AddButtonEvent_IAP(() => bought++, "zorvik_gold_2");
        button.Click();
        Assert.Equal((1, 1), (bought, button.Object.GetAllInChildren<UI_IAPAdditionalItem>(inactive: true).Count));
    }
}
