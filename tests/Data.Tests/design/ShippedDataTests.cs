using Game;

namespace Data.Tests;

public class ShippedDataTests
{
    [Fact]
    public void Shipped() => Assert.Equal(10, DesignData.Load().ConstantsData.DefaultCoolTime);
}
