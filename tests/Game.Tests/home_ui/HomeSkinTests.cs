using Engine;

namespace Game.Tests;

public class HomeSkinTests : HomeTest
{
    static User Me => User.Me;

    static LocalDataManager Known => Managers.Global.LocalData;

    static string Reply(params int[] owned) => "{\"HomeSkin\":{\"HomeSkins\":[" + string.Join(',', owned.Select(id => $"{{\"SkinId\":{id}}}")) + "]}}";

    [Theory]
    [InlineData("12,7", "12,7,112")]
    [InlineData("112", "112,7,12")]
    [InlineData("", "7,12,112")]
    public void New_skins_are_remembered_once(string known, string after)
    {
        Known.NewHomeSkins = known;
        Game.HomeSkin.CheckIsContainNewHomeSkin([3], Reply(3, 7, 12, 112));
        Assert.Equal(after, Known.NewHomeSkins);
    }

    [Fact]
    public void What_was_looked_at_is_new_no_more()
    {
        Known.NewHomeSkins = "86,,x,80";
        Assert.Equal((true, true, false),
            (Game.HomeSkin.IsNewHomeSkinById(80), Game.HomeSkin.IsNewHomeSkinByType(HomeSkinType.nest), Game.HomeSkin.IsNewHomeSkinByType(HomeSkinType.tomb)));
        Game.HomeSkin.CheckHomeSkinId(86);
        Assert.Equal("80", Known.NewHomeSkins);
        Game.HomeSkin.CheckHomeSkinType(HomeSkinType.egg);
        Assert.False(Game.HomeSkin.IsNew());
    }

    [Fact]
    public void The_way_to_a_new_skin_begins_at_home()
    {
        foreach (var seen in new[] { "InviteFriendsClicked", "IsShowZorvikShop" }) Prefs.SetInt(seen, 1);
        Me.PromotionClaims.Add((int)Define.FreePromotionType.Discord);
        var dot = UI.GetSceneUI<UI_GameScene_Home>().GetImage(UI_GameScene_Home.Images.ProfileReddot).Object;
        Game.HomeSkin.CheckIsContainNewHomeSkin([], Reply(84));
        Assert.True(dot.Active);
        Game.HomeSkin.CheckHomeSkinId(84);
        Assert.False(dot.Active);
    }

    [Fact]
    public void A_skin_is_tried_on_and_worn_while_it_lasts()
    {
        Me.HomeSkin.HomeSkins = [new(84, TimeManager.CurrentTime.AddSeconds(5))];
        Server.KeepPlayer();
        var wardrobe = Open<HomeSkinSelect_Popup>(popup => popup.Setting(HomeSkinType.egg));
        Tap(wardrobe, "TombSkinTap");
        Assert.False(Part(wardrobe, "EquipSkinBtn").Active);
        wardrobe.Object.GetAllInChildren<UI_HomeSkinSlot>()[1].Get<Button>()!.Click();
        Loop.Advance(0.1);
        Assert.Equal(Words("tomb_skin_name_84"), TextOf(wardrobe, "SelectedSkinNameText"));
        Tap(wardrobe, "EquipSkinBtn");
        Assert.Equal((84, false), (Server.Player.HomeSkin.Slots[HomeSkinType.tomb], Part(wardrobe, "EquipSkinBtn").Active));

        Advance(6);
        Assert.True(Part(wardrobe.Object.GetAllInChildren<UI_HomeSkinSlot>()[1], "LockBg").Active);
        Assert.Equal(0, Me.GetCurrentHomeSkinId((int)HomeSkinType.tomb));
    }
}
