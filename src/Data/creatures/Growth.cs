namespace Game;

/// <summary>How a young creature eats. One piece of food is one second of growth.</summary>
public class Growth
{
    /// <summary>What the young eat at once.</summary>
    public const int Meal = 30;

    /// <summary>What those of the first lesson have eaten when they hatch, so that nobody waits for it.</summary>
    public const int FirstGift = 5;

    public bool Completed { get; set; }

    /// <summary>Eaten up to the last feeding.</summary>
    public int Consumption { get; set; }
    public DateTimeOffset FeedingTime { get; set; }

    /// <summary>What lay before it at the last feeding.</summary>
    public int LastFeeding { get; set; }
    public int BoostCount { get; set; }

    /// <summary>Gold tickets for the next boost; each costs twice as much as the one before.</summary>
    public int GetBoostPrice() => 1 << Math.Min(BoostCount, 30);

    /// <summary>The food that is left now.</summary>
    public int GetHunger() => LastFeeding - EatenSinceFeeding();

    public void Feed(int count)
    {
        var eaten = EatenSinceFeeding();
        Consumption += eaten;
        LastFeeding += count - eaten;
        FeedingTime = TimeManager.CurrentTime;
    }

    int EatenSinceFeeding() => Math.Max(0, Math.Min(LastFeeding, TimeManager.SecondsSince(FeedingTime)));
}
