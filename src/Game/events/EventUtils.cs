using System.Collections;

namespace Game;

/// <summary>What all events have in common for the screens.</summary>
public static class EventUtils
{
    /// <summary>Whether an event has something to collect.</summary>
    public static bool CheckRedDot(Event data) => false;

    /// <summary>Offers what the player has won in the rankings of an event.</summary>
    public static IEnumerator CheckRankingReward(EventType type)
    {
        yield break;
    }
}
