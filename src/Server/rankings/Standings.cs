namespace Server;

/// <summary>Everybody's standing, made anew only now and then: reading all players takes a while.</summary>
public class Standings
{
    static readonly TimeSpan _window = TimeSpan.FromMinutes(RankingInfo.PeriodMinutes);

    readonly Lock _making = new();
    long _made = -1;
    IReadOnlyList<Standing> _all = [];

    public IReadOnlyList<Standing> At(DateTimeOffset now, Func<IReadOnlyList<Standing>> make)
    {
        lock (_making)
        {
            if (now.Ticks / _window.Ticks is var window && window != _made) (_made, _all) = (window, make());
            return _all;
        }
    }
}
