namespace Game;

/// <summary>One firing of a rune, shown on each of those whom it reaches.</summary>
public static class RuneEffects
{
    /// <summary>After so many turns a fight is shown quicker.</summary>
    const int LongFight = 5;

    public static void OnRuneActive(RuneEffectInfo fired)
    {
        var (rune, runes) = (fired.RuneInfo ?? new(), Services.Rune);
        if (!Services.TribeGroup.TryGetTribeUnitGroup(fired.TriggerEntityId, out var trigger))
        {
            Services.TribeBattle.RemoveRuneActiveData(fired.TriggerEntityId);
            return;
        }
        var look = $"RuneEffect_{runes.GetEffectName(rune.RuneId)}{runes.GetEffectLevel(rune.RuneId, rune.RuneLevel)}";
        var isFast = trigger.CombatTurnBasedComponentData?.Turns > LongFight;
        var (isHeard, lit) = (true, new HashSet<TribeTile>());
        foreach (var id in fired.EffectedEntities ?? [])
        {
            var group = Services.TribeGroup.GetTribeUnitGroup(id);
            var boss = TribeManager.FindEntityObjectByEntityId(id)?.Get<TribeFieldBoss>();
            if ((group?.CurTile ?? boss?.CurTile) is not { } tile) continue;
            var isNear = boss != null ? !trigger.IsBattle : group!.EntityData.Position == trigger.EntityData.Position;
            if (Pictures.Instantiate($"{look}_{(isNear ? "Same" : "Other")}")?.Get<RuneEffect>() is not { } effect) continue;
            // Who is not seen keeps the number that waits.
            if (effect.IsOnGround ? !lit.Add(tile) : group is { IsActiveGroup: false })
            {
                Pictures.Destroy(effect.Object);
                continue;
            }
            effect.Play(effect.IsOnGround ? tile.Position : group?.Object.Position ?? boss!.Object.Position.AddY(2), id, isFast, isHeard);
            isHeard = false;
        }
    }
}
