using Engine;
using static Game.UI_GameScene_Home;

namespace Game.Tests;

public class UI_GameScene_HomeTests : HomeTest
{
    readonly UI_GameScene_Home _hud;

    public UI_GameScene_HomeTests()
    {
        Assets.Instantiate("Game");
        _hud = UI.ShowSceneUI<UI_GameScene_Home>();
        Loop.Advance(0.1);
        UI.CloseAllPopupUI();
    }

    bool IsShown(Buttons button) => _hud.GetSceneButton(button).Object.IsActive;

    [Theory]
    [InlineData(59, 19, Buttons.QuestBtn, Buttons.NormalShopBtn)]
    [InlineData(60, 19, Buttons.VipBtn, Buttons.EventScheduleBtn)]
    [InlineData(70, 49, Buttons.EventScheduleBtn, Buttons.TribeBtn)]
    [InlineData(70, 50, Buttons.TribeBtn, null)]
    public void Buttons_come_with_the_players_progress(int hatched, int best, Buttons last, Buttons? next)
    {
        (User.Me.UnitCounter, User.Me.Record.BestLevel) = (hatched, best);
        GameObserver.Call(GameObserverType.Data.UnitCounter);
        Assert.True(IsShown(last));
        Assert.True(next == null || !IsShown(next.Value));
    }

    [Fact]
    public void The_shop_has_news_every_day()
    {
        var dot = _hud.GetSceneButton(Buttons.NormalShopBtn).Object.Child(0)!;
        Assert.True(dot.Active);
        UI.ShowPopupUI<IAP_NormalShop_Popup>().FirstShowPopup(0);
        Loop.Advance(0.3);
        UI.Slot<IAP_NormalShop_Popup>()!.Exit();
        Loop.Advance(0.3);
        Assert.False(dot.Active);

        Clock.Advance(TimeSpan.FromDays(1));
        Advance(3);
        Assert.True(dot.Active);
    }

    [Fact]
    public void A_shortage_of_food_is_told_once()
    {
        var breed = Game.Breed;
        var spare = breed.ClientFood - Game.Unit.GetNeedFoodValue();

        // The reply charges what was eaten before the count of it falls.
        breed.UsedFoodValue += spare + 5;
        breed.UsedFoodValue -= 5;
        Loop.Advance(0.1);
        Assert.False(UI.IsShowPopup());

        breed.UsedFoodValue += 5;
        Loop.Advance(0.3);
        Assert.True(UI.IsShowPopup<FoodValue_Popup>());
        UI.CloseAllPopupUI();
        breed.UsedFoodValue += 5;
        Loop.Advance(0.3);
        Assert.False(UI.IsShowPopup());
    }

    [Fact]
    public void The_hint_flies_onto_the_map_button()
    {
        var map = _hud.GetSceneButton(Buttons.MapBtn).Object;
        _hud.ShowImpactReddot_Delay();
        Loop.Advance(0.1);
        var hint = Part(_hud, "MapHint");
        var arrival = hint.Position;
        for (var frame = 0; hint.IsAlive && frame < 200; frame++)
        {
            Assert.False(map.Child(0)!.Active);
            arrival = hint.Position;
            Loop.Step(1 / 60d);
        }
        Assert.Equal(map.Position, arrival);
        Assert.True(map.Child(0)!.Active);
    }

    [Theory]
    [InlineData(1, 0, 20 * 3600 + 10, "00:00:10")]    // a day was bought, and the offer ends four hours later
    [InlineData(2, 1, 6 * 86400 + 60, "00:01:00")]
    [InlineData(1, 0, 20 * 3600, null)]
    public void The_offer_of_the_other_boost_ends_with_its_window(int type, int length, int left, string? shown)
    {
        (Managers.Global.LocalData.Combi_FeverType, Managers.Global.LocalData.Combi_DayLength) = (type, length);
        User.Me.Fever.UntilCoolTime = User.Me.Fever.UntilMutationRate = TimeManager.CurrentTime.AddSeconds(left);
        Game.Fever.SettingCombiData();
        _hud.ShowCombinationFeverBtn();
        _hud.OnFeverUpdate();
        Assert.Equal(shown != null, IsShown(Buttons.FeverCombinationBtn));
        if (shown != null) Assert.Equal(shown, TextOf(_hud, "CombiTimerText"));
    }
}
