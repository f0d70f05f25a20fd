namespace Game.Tests;

public class FoodValue_PopupTests : HomeTest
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
}
