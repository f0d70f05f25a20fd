namespace Play;

public class DialogTests : PlayTest
{
    static UIManager UI => Managers.Game!.UI;

    [Fact]
    public void Dialogs_close_in_any_order_also_after_a_restart()
    {
        SignUp("Rex");
        Tap("CloseBtn");
        OpenAndClose();

        Notice.Show("error", "Code - TEST", NoticeButtonType.Restart);
        Tap("RestartBtn");
        Assert.Null(Managers.Game);
        Assert.Null(Shown("RestartBtn"));
        Until(() => Managers.Game?.Game.PlayType == Define.PlayType.Home && Scenes.Current == "Game", "came home again");
        OpenAndClose();
    }

    /// <summary>Three pages, a toast over the first two, and the page in the middle goes first.</summary>
    void OpenAndClose()
    {
        UI.CloseAllPopupUI();
        var nest = UI.ShowPopupUI<Tip_Nest_Popup>();
        var map = UI.ShowPopupUI<Tip_Map_Popup>();
        UI.ShowTextNotify("noti_text_4");
        var food = UI.ShowPopupUI<Tip_FoodValue_Popup>();
        Loop.Advance(0.5);

        map.Exit();
        Loop.Advance(0.5);
        Assert.False(map.IsAlive);
        Assert.Equal(3, UI.GetPopupCount());

        food.Exit();
        Loop.Advance(0.5);
        Assert.NotNull(UI.GetCurrentPopup<TextNoti_Popup>());

        // The toast lies on top, yet whoever closes a dialog means the dialog.
        UI.ClosePopupUI();
        Loop.Advance(0.1);
        Assert.False(nest.IsAlive);
        Assert.True(UI.IsShowPopup<TextNoti_Popup>());

        Loop.Advance(7);
        Assert.False(UI.IsShowPopup());
        Assert.NotNull(UI.ShowPopupUI<Tip_Nest_Popup>());
        Assert.Equal(10, UI.GetCurrentPopup<Canvas>()!.Order);
        UI.CloseAllPopupUI();
    }

    [Fact]
    public void A_help_page_thanks_its_reader_once()
    {
        SignUp("Rex");
        Tap("CloseBtn");
        var thanked = 0;
        UI.ShowPopupUI<Tip_Nest_Popup>().SetRemoveReddotAction(() => thanked++);
        Tap("TipRewardBtn");
        Until(() => thanked == 1, "was thanked");
        Assert.Null(Shown("TipRewardBtn"));

        UI.CloseAllPopupUI();
        UI.ShowPopupUI<Tip_Nest_Popup>();
        Assert.Null(Shown("TipRewardBtn"));
    }
}
