namespace Game;

public interface IHuntingCoinModule;

/// <summary>Nothing is kept of the player's hunting coins but the daily count.</summary>
public class HuntingCoinModule : IHuntingCoinModule;

public interface IHuntingCoinModuleData
{
    HuntingCoinModuleData MilestoneData { get; set; }
}

public interface IThemeHuntingCoinModuleData
{
    Dictionary<int, IHuntingCoinModuleData> ThemeHuntingCoin { get; set; }
}

/// <summary>How many coins a day of hunting brings.</summary>
public class HuntingCoinModuleData
{
    public int DailyGetCoinCount { get; set; } = 5;
    public int MaxRefreshCount { get; set; } = 5;
    public int DefaultRefreshCost { get; set; } = 2;
}
