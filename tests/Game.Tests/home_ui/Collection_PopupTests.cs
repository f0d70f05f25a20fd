using Engine;

namespace Game.Tests;

public class Collection_PopupTests : HomeTest
{
    static User Me => User.Me;

    static LocalDataManager Known => Managers.Global.LocalData;

    static T Page<T>(Collection_Popup book, string tab) where T : UI_CollectionPopup
    {
        Tap(book, tab);
        return UI.Slot<T>()!;
    }

    static List<string> Names(UI_CollectionPopup page) =>
        [.. page.Object.GetAllInChildren<UI_CollectZorvik>().Where(place => Part(place, "NameText").Active).Select(place => TextOf(place, "NameText"))];

    [Fact]
    public void The_album_shows_what_was_found_and_marks_what_is_new_once()
    {
        Me.Collections = new Collection();
        foreach (var id in new[] { 12, 21 }) Me.Collections.AddCollection(CollectionType.BodyColor, id);
        Known.NewCollection_BodyColor = "12,5";
        var book = Open<Collection_Popup>();
        Loop.Advance(0.3);
        var page = UI.Slot<Collection_BodyColor_Popup>()!;
        Assert.Equal(["N-0", "N-2", "L-0"], Names(page));
        Assert.Equal(("2/20", "1/5"), (TextOf(page, "Normal_CountText"), TextOf(page, "Legendary_CountText")));
        var tag = Assert.Single(page.Object.GetAllInChildren<Image>(), image => image.Name == "CollectionNewTag");
        Assert.True(page.Object.Child(0)!.Rect!.Contains(Finger.PointOf(tag.Object)), "what is new cannot be seen");

        // Each page closes the one before it, and puts out its own dot.
        Page<Collection_BellyColor_Popup>(book, "BellyColorBtn");
        Assert.Equal((2, "", false), (UI.GetPopupCount(), Known.NewCollection_BodyColor, Part(book, "BodyColorBtn").Child(1)!.Active));
        page = Page<Collection_BodyColor_Popup>(book, "BodyColorBtn");
        Assert.DoesNotContain(page.Object.GetAllInChildren<Image>(), image => image.Name == "CollectionNewTag");
        Assert.Equal(1, page.Object.Child(0)!.Get<ScrollView>()!.Position01.Y);
        Tap(book, "BGExitBtn");
        Assert.Equal(0, UI.GetPopupCount());
    }

    [Fact]
    public void Each_part_of_a_skin_has_a_place_of_its_own()
    {
        Me.Collections = new Collection();
        Me.Collections.AddCollection(CollectionType.SkinHead, 1);
        Me.Collections.AddCollection(CollectionType.SkinBody, 2000);
        var book = Open<Collection_Popup>();
        Loop.Advance(0.3);
        var page = Page<Collection_Skin_Popup>(book, "SkinBtn");
        Assert.Equal(["N-H-0", "LT-B-51"], Names(page));
        Assert.Equal(210, page.Object.GetAllInChildren<UI_CollectZorvik>().Count);
        Assert.Equal("1/66", TextOf(page, "Limited_CountText"));
    }

    [Fact]
    public void Escape_leaves_the_book_with_its_page()
    {
        Open<Collection_Popup>();
        Loop.Advance(0.3);
        UI.GetCurrentPopup<UI_Popup>()!.OnEscape();
        Loop.Advance(0.5);
        Assert.Equal(0, UI.GetPopupCount());
    }

    /// <summary>Cleo walks about, Abe lies in the ice, and Bob sits in a nest.</summary>
    static CollectionFinder_Popup Find()
    {
        foreach (var unit in Me.UnitDatas) unit.Status.Skin = new Skin { BodyColorNum = unit.Id is 1 or 9 ? 12 : 0, PatternColorNum = 7 };
        (Me.GetUnit(1)!.Name, Me.GetUnit(9)!.Name) = ("Bob", "Cleo");
        Me.IceUnitDatas = [null, new UnitInfo { Id = 900, Name = "Abe", Status = { Skin = { BodyColorNum = 12 } } }];
        return Open<CollectionFinder_Popup>(finder => finder.Setting(CollectionType.BodyColor, 12));
    }

    static string Found(CollectionFinder_Popup finder) =>
        string.Join(' ', finder.Object.GetAllInChildren<UI_CollectionFinderItem>().Select(row => TextOf(row, "Name")));

    [Theory]
    [InlineData("NameSortBtn", "Abe Bob Cleo", "Cleo Bob Abe")]
    [InlineData("IceBoxSortBtn", "Abe Bob Cleo", "Bob Cleo Abe")]
    [InlineData("NestSortBtn", "Bob Cleo Abe", "Cleo Abe Bob")]
    public void Whoever_wears_a_look_is_found(string order, string up, string down)
    {
        var finder = Find();
        Tap(finder, "SortBtn");
        Tap(finder, order);
        Assert.Equal(up, Found(finder));
        Tap(finder, "AscendingBtn");
        Assert.Equal(down, Found(finder));
        Assert.True(Known.UnitAscendingSort == 0, "the other lists were turned as well");
    }

    [Theory]
    [InlineData(Define.StateType.Hunt)]
    [InlineData(Define.StateType.Tribe)]
    public void A_row_leads_to_the_card_or_to_the_ice_unless_the_creature_is_away(Define.StateType away)
    {
        void TapRow(string name)
        {
            var finder = Find();
            if (name == "Cleo") Creature(9).UnitState = away;
            Tap(finder.Object.GetAllInChildren<UI_CollectionFinderItem>().Single(row => TextOf(row, "Name") == name), "SelectBtn");
        }
        TapRow("Abe");
        Assert.True(UI.IsShowPopup<IceBox_Popup>());
        UI.CloseAllPopupUI();
        TapRow("Bob");
        Assert.True(UI.IsShowPopup<UnitInfo_Popup>());
        UI.CloseAllPopupUI();
        TapRow("Cleo");
        Assert.Equal((false, Words("noti_text_10")), (UI.IsShowPopup<UnitInfo_Popup>(), Toast));
    }

    [Theory]
    [InlineData(true, 640, "NotFoundText", true)]
    [InlineData(true, 50, "NotFoundText", false)]
    [InlineData(false, 640, "UnobtaionColletionText", false)]
    public void Nobody_wears_it(bool wasFound, int hatched, string words, bool canRevive)
    {
        // Without a pattern its colour does not show.
        Find().Exit();
        Me.Record.BestLevel = 1;
        Me.UnitCounter = hatched;
        Me.Collections = new Collection();
        if (wasFound) Me.Collections.AddCollection(CollectionType.PatternColor, 7);
        var finder = Open<CollectionFinder_Popup>(popup => popup.Setting(CollectionType.PatternColor, 7));
        Assert.Equal((words == "NotFoundText", words != "NotFoundText", canRevive),
            (Part(finder, "NotFoundText").Active, Part(finder, "UnobtaionColletionText").Active, Part(finder, "LostMutationBtn").Active));
    }
}
