using Engine;

namespace Game.Tests;

public class FoodAndFilterTests : HomeTest
{
    [Theory]
    [InlineData(0, 0, "food_value_o", false)]
    [InlineData(-1, 9, "food_value_x", true)]
    [InlineData(-1, 10, "food_value_x", false)]  // all thanks for invitations have been given
    public void The_food_card_follows_the_stock(int beyondNeed, int claimed, string verdict, bool invites)
    {
        User.Me.Food = 1_000_000;
        User.Me.FriendInvite.ClaimedReward = claimed;
        var card = Open<FoodValue_Popup>();

        User.Me.Food = Game.Unit.GetNeedFoodValue() + beyondNeed + Game.Breed.UsedFoodValue;
        card.Refresh();

        Assert.Equal(Words(verdict), TextOf(card, "ResultText"));
        Assert.Equal(invites, Part(card, "InviteFriendBannerBtn").Active);
    }

    [Fact]
    public void The_filter_hides_all_but_the_young_and_those_away()
    {
        Managers.Global.Config.Read("""{"configs":[{"key":"HomeZorvikFilter","value":true}]}""");
        var popup = Open<HomeZorvikFilter_Popup>();
        var (home, young) = (Game.Unit.GetFilterableUnitCount(), Game.Unit.GetBabyCount());
        Assert.Equal($"{home} / {home}", TextOf(popup, "FilteredCountText"));

        popup.Object.GetInChildren<UI_TagFilter>()!.SelectTag(Define.DefaultTagCount);
        Loop.Advance(0.5);
        Assert.Equal($"{young} / {home}", TextOf(popup, "FilteredCountText"));

        Tap(popup, "BabyZorvikBtn");
        Assert.Equal($"0 / {home}", TextOf(popup, "FilteredCountText"));
        Assert.DoesNotContain(Game.Unit.GetUnits(true, false), unit => unit.Body.Active);
    }
}
