using Engine;

namespace Game.Tests;

public class Setting_PopupTests : HomeTest
{
    static readonly LocalDataManager Settings = Managers.Global.LocalData;

    static Setting_Popup Show()
    {
        var popup = Open<Setting_Popup>();
        Tap(popup, "GameSettingTapBtn");
        return popup;
    }

    static bool IsOn(Component popup, string button) => Part(popup, button).Get<Image>()!.Sprite!.Name == "Toggle_On";

    /// <summary>A shop for souvenirs that this server does not have is no page.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("https://shop.test/")]
    public void The_tab_of_friends_is_marked_until_every_page_was_seen(string shop)
    {
        Managers.Global.Config.Read($$"""{"configs":[{"key":"Url.SouvenirShop","value":"{{shop}}"}]}""");
        Prefs.SetInt("InviteFriendsClicked", 1);
        User.Me.PromotionClaims.Add((int)Define.FreePromotionType.Discord);
        var popup = Open<Setting_Popup>();
        var dot = Part(popup, "CommunityTabBtn").Get<UIRedDotHandler>()!.RedDot!;
        Assert.Equal((shop != "", shop != ""), (dot.Active, Part(popup, "SouvenirShopBtn").Active));
        Tap(popup, "CommunityTabBtn");
        if (shop != "") Tap(popup, "SouvenirShopBtn");
        Assert.False(dot.Active);
    }

    [Fact]
    public void A_switch_works_at_once()
    {
        var popup = Show();
        var effects = 0;
        popup.SetListener(GameObserverType.Data.Effect, () => effects++);
        Assert.True(IsOn(popup, "EffectBtn"));
        Tap(popup, "EffectBtn");
        Assert.Equal((false, false, 1), (IsOn(popup, "EffectBtn"), Settings.UseEffect, effects));
        Tap(popup, "SoundBtn");
        Assert.Equal((false, false), (IsOn(popup, "SoundBtn"), Settings.UseSound));
    }

    [Fact]
    public void Sliders_open_where_they_were_left_and_take_the_first_press()
    {
        Settings.GraphicQuality = 0;
        Settings.CameraMoveSpeed = 2;
        var popup = Show();
        var slider = Part(popup, "GraphicQualitySlider").Get<Slider>()!;
        Assert.Equal((0, 2), (slider.Value, Part(popup, "CameraMoveSpeedSlider").Get<Slider>()!.Value));

        Finger.Tap(slider.Object);
        Loop.Advance(0.1);
        Assert.Equal((1, 50, 1), (Settings.GraphicQuality, Time.TargetRate, Device.Quality));
    }

    /// <summary>Opened before the parents locked it, it must not come back.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void The_chat_comes_back_after_the_settings_unless_it_was_locked(int isLocked, bool isOpen)
    {
        var hud = UI.GetSceneUI<UI_GameScene_Home>();
        Assert.True(hud.IsChatOpen);
        var popup = Open<Setting_Popup>();
        Assert.False(hud.IsChatOpen);
        Settings.ParentalControl_Chat = isLocked;
        popup.Exit();
        Loop.Advance(0.5);
        Assert.Equal((isOpen, 1), (hud.IsChatOpen, Settings.IsOpenChat));
    }

    [Fact]
    public void The_first_pin_opens_the_locks_and_only_that_one_does_so_again()
    {
        void Enter(ParentalControl_Popup popup, string pin)
        {
            Part(popup, "PinInputField").Get<TextInput>()!.Text = pin;
            Tap(popup, "PinSet_OkBtn");
        }

        var popup = Open<ParentalControl_Popup>();
        Enter(popup, "12a");
        Assert.True(Part(popup, "PinSetPanel").IsActive);
        Enter(popup, "1234");
        Tap(popup, "ChatBtn");
        Assert.Equal(1, Settings.ParentalControl_Chat);
        UI.CloseAllPopupUI();

        popup = Open<ParentalControl_Popup>();
        Enter(popup, "4321");
        Assert.True(Part(popup, "NotMatchedText").IsActive);
        Enter(popup, "1234");
        Assert.True(IsOn(popup, "ChatBtn"));
    }

    [Fact]
    public void Growing_creatures_have_a_row_until_they_leave()
    {
        Game.Push.Init();
        Assert.True(Comes(() => Game.Push.IsGranted));
        foreach (var id in new[] { 25, 26, 27 }) Game.Push.AddGrowPush(User.Me.GetUnit(id)!);
        var popup = Open<PushNotification_Popup>();
        int[] Rows() => [.. Part(popup, "ScrollContent").GetAllInChildren<UI_SlotBtn>().Where(row => row.IsAlive).Select(row => row.GetUnitId())];
        Assert.Equal([25, 26, 27], Rows());

        Game.Unit.RemoveUnit_Client_Id(25, isBoneEffect: false);
        User.Me.UnitDatas.RemoveAll(unit => unit.Id == 25);
        Game.Unit.CheckAndRemoveUnits([25]);
        GameObserver.Call(GameObserverType.Data.ON_UPDATE);
        Loop.Advance(0.1);
        Assert.Equal([26, 27], Rows());
        Tap(popup, "HuntingBtn");
        Assert.False(Game.Push.IsOn(PushCategoryType.HUNT));
    }
}
