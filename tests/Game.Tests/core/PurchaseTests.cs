namespace Game.Tests;

public class PurchaseTests : HomeTest
{
    [Fact]
    public void Parents_can_close_the_shop()
    {
        Managers.Global.LocalData.ParentalControl_Purchase = 1;
        Managers.PurchaseProduct("zorvik_gold_1");
        Assert.Equal(Words("parental_control_purchase"), Toast);
    }
}
