namespace Game.Tests;

public class NestBuild_PopupTests : HomeTest
{
    [Theory]
    [InlineData(0, 0, "noti_text_7")]
    [InlineData(5000, 0, null)]
    [InlineData(5000, 99, "noti_text_8")]  // too many were built already
    public void A_nest_takes_thatch_food_and_room(int thatch, int built, string? refusal)
    {
        User.Me.Inventory[Define.ItemType.Thatch] = thatch;
        User.Me.Food = 1_000_000;
        User.Me.NestCounter = Math.Max(User.Me.NestCounter, built);
        var card = Open<NestBuild_Popup>();
        Tap(card, "BuildBtn");
        Assert.Equal(refusal != null, Toast?.StartsWith(Words(refusal ?? "")) == true);
        Assert.Equal(refusal == null ? 1 : 0, Server.Asked.Count(a => a.Path == "user/nest-add"));
    }

    [Fact]
    public void The_food_in_stock_is_the_same_here_and_above_while_the_young_eat()
    {
        var card = Open<NestBuild_Popup>();
        Game.Breed.UsedFoodValue += 10;
        Assert.Contains($"({Game.Breed.ClientFood})", TextOf(card, "FoodMyCountText"));
    }
}
