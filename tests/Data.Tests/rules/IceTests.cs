using Game;

namespace Data.Tests;

public class IceTests : PlayerTest
{
    [Theory]
    [InlineData(8, 8)]     // as much rest as before
    [InlineData(-30, 0)]   // ready before, ready after
    public void Time_stands_still_in_the_ice(int before, int after)
    {
        var unit = new UnitInfo { CanActionTime = In(before), Status = { Hurt = 3 } };
        Ice.Freeze(unit, Now);
        Clock.Advance(TimeSpan.FromHours(1));
        Ice.Thaw(unit, Now);
        Assert.Equal((after, Now), (unit.GetRemainingCoolDown(), unit.Status.HealTime));
    }
}
