namespace Game;

/// <summary>The golden prey of the adventure event.</summary>
public partial class HuntManager
{
    const int MINIGAME_INDEX = Hunting.FirstGold;

    static int CoinsPerDay => DataRepository.Event.MiniGameData.DailyGetCoinCount;

    /// <summary>There is one for each coin of the day.</summary>
    static IEnumerable<int> GoldIndexes => Enumerable.Range(MINIGAME_INDEX, CoinsPerDay);

    static bool IsAdventure => DataRepository.Event.IsOngoing(EventType.Adventure);

    bool HasGold => _targets.ContainsKey(MINIGAME_INDEX);

    void CreateMiniGameUnit()
    {
        if (!IsAdventure || Me.PlayPhase < UserPlayPhase.AFTER_HATCH70_EVENT || HasGold) return;
        foreach (var enemy in FieldRepository.Instance.GetMiniGameTargets(Me)) Spawn(enemy, $"HuntTarget_MiniGame{Me.Map.GetSafeLevel()}");
        EventRespawn();
    }

    /// <summary>As many as can still be caught today; those that are being hunted stay in any case.</summary>
    public void EventRespawn()
    {
        if (!IsAdventure || !HasGold) return;
        var shown = 0;
        foreach (var prey in GoldIndexes.Select(GetHuntTarget).OfType<HuntTarget>().OrderByDescending(prey => prey.IsTargeting))
            if (prey.IsTargeting || shown < CoinsPerDay - Me.Map.DailyCoin)
            {
                prey.Respawn();
                shown++;
            }
            else prey.Kill();
    }

    /// <summary>After the event, when the last hunt for one of them is over.</summary>
    public void CheckAndDestroyMiniGameUnit()
    {
        if (!HasGold || IsAdventure || Me.Map.HuntingData.Exists(hunt => hunt.TargetIndex >= MINIGAME_INDEX)) return;
        foreach (var index in GoldIndexes)
        {
            if (!_targets.Remove(index, out var prey)) continue;
            RemoveMoveList(prey);
            Pictures.Destroy(prey.Object);
        }
    }
}
