namespace Game;

/// <summary>The shops that take ammonites.</summary>
public enum ShopContainerType
{
    AmmoniteDaily = 0,
    AmmoniteWeekly = 1,
    AmmoniteMonthly = 2,
}
