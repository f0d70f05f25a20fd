using Engine;

namespace Game.Tests;

public class EscapeTests : HomeTest
{
    static void Escape()
    {
        Input.Strike(Key.Escape);
        Loop.Advance(0.4);
    }

    [Fact]
    public void Each_stroke_leaves_what_lies_in_front()
    {
        Game.Breed.ShowNestPopup(Game.Breed.GetNestById(3));
        Loop.Advance(0.3);
        Open<NestUpgrade_Popup>();
        Open<TextNoti_Popup>(words => words.NestUpgradeNoti(2));

        Escape();
        Assert.Equal((true, 2), (UI.IsShowPopup<NestUpgrade_Popup>(), UI.GetPopupCount()));
        Escape();
        Assert.True(UI.IsShowPopup<Nest_Popup>());
        Escape();
        Escape();
        Assert.False(UI.IsShowPopup());
    }

    [Fact]
    public void Quick_strokes_leave_a_sheet_each()
    {
        Game.Breed.ShowNestPopup(Game.Breed.GetNestById(3));
        Loop.Advance(0.3);
        Open<NestUpgrade_Popup>();
        Open<Tip_Nest_Popup>();
        for (var stroke = 0; stroke < 3; stroke++)
        {
            Input.Strike(Key.Escape);
            Loop.Advance(0.05);
        }
        Loop.Advance(0.7);
        Assert.False(UI.IsShowPopup());
    }

    [Theory]
    [InlineData(Define.PlayType.Field, nameof(HuntSetting_Popup))]
    [InlineData(Define.PlayType.MutantRaid, nameof(Tip_Nest_Popup))]
    public void It_leads_home_from_elsewhere_once_no_sheet_is_left(Define.PlayType place, string sheet)
    {
        new SceneObject("MainCam").Add<Camera>();
        Game.Game.ChangePlayMode(place);
        Loop.Advance(5);
        UI.ShowPopupUI<UI_Popup>(sheet);
        Loop.Advance(0.3);
        Input.Strike(Key.Escape);
        Loop.Advance(0.05);
        Escape();
        Loop.Advance(5);
        Assert.Equal((place, false), (Game.Game.PlayType, UI.IsShowPopup()));
        Escape();
        Loop.Advance(5);
        Assert.Equal(Define.PlayType.Home, Game.Game.PlayType);
    }

    [Fact]
    public void Passing_words_go_together_with_what_lies_behind_them()
    {
        Open<Tip_Nest_Popup>();
        UI.ShowTextNotify("noti_text_7");
        Loop.Advance(1);
        Escape();
        Assert.False(UI.IsShowPopup());
    }

    [Fact]
    public void Behind_a_question_of_the_platform_nothing_closes()
    {
        Open<Tip_MutantRaid_Popup>();
        NativeDialog.ShowDialogWithClickableUrls("", "Do you agree?", "Yes", null, [], []);
        Escape();
        Assert.True(UI.IsShowPopup<Tip_MutantRaid_Popup>());
        Assert.True(Finger.Tap(SceneObject.Find("CloseBtn")!));
        Loop.Advance(0.1);
        Escape();
        Assert.False(UI.IsShowPopup());
    }

    [Fact]
    public void In_the_store_it_declines()
    {
        Open<Tip_MutantRaid_Popup>();
        bool? isBought = null;
        MainThread.Post(async () => isBought = await PurchaseSheet.Ask(DataRepository.Instance.IAPAdditionalRepository.GetStoreProducts()[0]));
        Loop.Advance(0.3);
        Escape();
        Assert.Equal((false, true), (isBought, UI.IsShowPopup<Tip_MutantRaid_Popup>()));
        Escape();
        Assert.False(UI.IsShowPopup());
    }

    /// <summary>Words that nobody can have read yet stay for a moment more.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(0.6, false)]
    public void A_toast_takes_no_tap_that_is_meant_for_a_button(double after, bool staysOpen)
    {
        var card = Open<UnitInfo_Popup>(card => card.SetUnitInfo(Creature(9)));
        var mark = Finger.PointOf(Part(card, "BGExitBtn"));
        UI.ShowTextNotify("noti_text_7");
        Loop.Advance(after);

        Finger.Tap(mark);
        Loop.Advance(0.5);
        Assert.Equal((false, staysOpen), (card.IsAlive, Toast != null));
    }

    [Fact]
    public void Whoever_taps_beside_a_card_again_and_again_gets_out()
    {
        var card = Open<UnitInfo_Popup>(card => card.SetUnitInfo(Creature(9)));
        for (var tap = 0; tap < 10; tap++)
        {
            Finger.Tap(new Vector2(20, 20));
            Loop.Advance(0.1);
        }
        Assert.False(card.IsAlive);
    }

    [Theory]
    [InlineData(Define.ChooseType.MultiMelt, true)]
    [InlineData(Define.ChooseType.NestUnset, false)]
    [InlineData(Define.ChooseType.GoldenMeat, false)]
    [InlineData(Define.ChooseType.Banish, false)]
    public void Enter_says_yes_unless_something_is_lost_by_it(Define.ChooseType question, bool isAnswer)
    {
        var said = false;
        UI.Ask(question, () => said = true);
        Loop.Advance(0.3);
        Input.Strike(Key.Enter);
        Loop.Advance(0.3);
        Assert.Equal((isAnswer, !isAnswer), (said, UI.IsShowPopup<SelectQ_Popup>()));
    }

    [Fact]
    public void While_the_player_types_it_ends_the_typing()
    {
        var card = Open<UnitInfo_Popup>(card => card.SetUnitInfo(Creature(9)));
        var field = Part(card, "NameInputField").Get<TextInput>()!;
        field.Edit();
        Escape();
        Assert.Equal((false, true), (field.IsEditing, card.IsAlive));
        Escape();
        Assert.False(card.IsAlive);
    }

    [Fact]
    public void A_list_that_has_unfolded_closes_before_its_popup()
    {
        var box = Open<IceBox_Popup>();
        Tap(box, "SortBtn");
        var list = Part(box, "SortBtnSet");
        Assert.True(list.Active);
        Escape();
        Assert.Equal((false, true), (list.Active, box.IsAlive));
        Escape();
        Assert.False(box.IsAlive);
    }

    [Theory]
    [InlineData(nameof(Language_Popup), "Ask")]
    [InlineData(nameof(Language_Popup), "ThanksToBG")]
    [InlineData(nameof(Tribe_OtherMembers_Popup), nameof(UI_TribeRoleFilter))]
    public void What_a_popup_asks_or_tells_in_front_of_itself_closes_before_it(string popup, string part)
    {
        var sheet = UI.ShowPopupUI<UI_Popup>(popup);
        Loop.Advance(0.3);
        Part(sheet, part).Active = true;
        Escape();
        Assert.Equal((false, true), (Part(sheet, part).Active, sheet.IsAlive));
        Escape();
        Assert.False(sheet.IsAlive);
    }

    [Fact]
    public void It_leaves_a_film_and_not_what_lies_behind()
    {
        AdsManager.Initialize(AdType.Rewarded);
        AdService.Load(VelkardSettings.AdSettings.AOS_RV_AdUnitID);
        Loop.Advance(1);
        var shop = Open<Language_Popup>();
        Game.Game.Delay_ShowRewarded(() => { });
        Loop.Advance(1);
        Assert.NotNull(SceneObject.Find("AdFilm"));
        Escape();
        Assert.Equal((null, true), (SceneObject.Find("AdFilm"), shop.IsAlive));
        Escape();
        Assert.False(shop.IsAlive);
    }

    [Fact]
    public void What_a_best_level_is_good_for_closes_before_the_newborns_card()
    {
        Game.Breed.Hatch(new EggStatus(), 9, User.Me.Record.BestLevel - 1, User.Me.PlayPhase);
        Loop.Advance(2.5);
        Tap(UI.newUnit!, "LevelUpText");
        Escape();
        Assert.False(Part(UI.newUnit!, "LevelUpTipBG").Active);
        Escape();
        Assert.Null(UI.newUnit);
    }

    [Fact]
    public void A_newborn_is_welcomed_and_a_notice_stays()
    {
        Game.Breed.Hatch(new EggStatus(), 9, User.Me.Record.BestLevel, User.Me.PlayPhase);
        Loop.Advance(2.5);
        Notice.Show("error", "", NoticeButtonType.Restart);
        Escape();
        Assert.NotNull(UI.newUnit);
        Notice.Instance!.Hide();
        Escape();
        Assert.Null(UI.newUnit);
    }
}
