namespace Server;

/// <summary>What the runes of groups do in a fight, on the way and at the end. Each moment is a trigger.</summary>
public static class RuneEffects
{
    /// <summary>One effect at work: whose it is, who stands against it, and how hard the blow was that woke it.</summary>
    sealed record Moment(Field Field, Thing Group, Thing? Other, float Damage, RuneInfo Rune, RuneActiveData Effect, List<Thing> Targets);

    static readonly Dictionary<RuneEffectType, Action<Moment>> _effects = new()
    {
        [RuneEffectType.Attack] = moment => Each(moment, target => Blows.Strike(moment.Field, moment.Group, target, GetAmount(moment))),
        [RuneEffectType.LowHpDeath] = moment => Each(moment, target =>
        {
            if (target.Hp < (moment.Effect.EffectValue ?? 0))
                Blows.Hit(moment.Field, moment.Group, target, DamageSourceType.Skill, Blows.TypeOf(target), DamageVisualType.Skill, target.Hp);
        }),
        [RuneEffectType.Heal] = moment => Each(moment, target => Blows.Heal(moment.Field, moment.Group, target, DamageVisualType.Heal, GetAmount(moment))),
        [RuneEffectType.Reduction] = moment =>
            Each(moment, target => Blows.Heal(moment.Field, moment.Group, target, DamageVisualType.Reduction, GetAmount(moment))),
        [RuneEffectType.ReductionPercentage] = moment =>
            Each(moment, target => Blows.Heal(moment.Field, moment.Group, target, DamageVisualType.Reduction,
                moment.Damage * (moment.Effect.EffectValue ?? 0))),
        [RuneEffectType.Buff] = moment => Each(moment, target => Buff(moment.Field, target, moment.Rune, moment.Group.Id)),
        [RuneEffectType.Aggro] = moment => Each(moment, target => target.Notes.DrawnBy = moment.Group.Id),
    };

    static void Each(Moment moment, Action<Thing> act)
    {
        foreach (var target in moment.Targets)
            if (target == moment.Group || moment.Field.Find(target.Id) is not null) act(target);
    }

    public static void React(Field field, RuneActivationTriggerType trigger, Thing group, Thing? other, float damage)
    {
        if (group.Runes?.Runes is not { Count: > 0 } runes) return;
        Spend(field, trigger, group);
        foreach (var rune in runes)
        {
            var isWorking = false;
            foreach (var effect in RuneBook.ActivesOf(rune))
            {
                var follows = effect.ActivationConditionType == RuneActivationConditionType.ActivationEffect;
                if (!effect.TriggerType.HasFlag(trigger) || effect.TriggerType == 0 || follows && !isWorking
                    || !follows && !IsMet(field, effect, group, other) || !IsLucky(field, effect)) continue;
                var targets = FindTargets(field, effect, group, other);
                if (targets.Count == 0 || !_effects.TryGetValue(effect.EffectType, out var act)) continue;
                isWorking = true;
                act(new(field, group, other, damage, rune, effect, targets));
                // Some have no picture.
                if (Define.RuneEffectNames.ContainsKey(rune.RuneId)) Say(field, group, rune, targets);
            }
        }
    }

    /// <summary>Some gifts come from the ground, however the group got there and whoever has taken the land from under it.</summary>
    public static void Stand(Field field, Thing group)
    {
        if (group.Runes?.Runes?.Exists(IsOther) == true) React(field, RuneActivationTriggerType.OnMoveEnd, group, null, 0);

        bool IsOther(RuneInfo rune) =>
            RuneBook.BuffsOf(rune) is [{ EndConditionType: RuneBuffConditionType.NotCondition }, ..] && IsDue(rune) != IsAtWork(rune);

        bool IsDue(RuneInfo rune) => RuneBook.ActivesOf(rune).Exists(effect => IsMet(field, effect, group, null));

        bool IsAtWork(RuneInfo rune) => group.Status!.RuneBuffs!.Exists(buff => buff.RuneInfo!.RuneId == rune.RuneId);
    }

    static void Say(Field field, Thing group, RuneInfo rune, List<Thing> targets) => field.Say(new RuneActiveMessage
    {
        RuneEffectInfo = new()
        {
            RuneInfo = rune, TriggerEntityId = group.Id, TriggerPosition = group.Place, EffectedEntities = [.. targets.Select(target => target.Id)],
        },
    });

    static bool IsLucky(Field field, RuneActiveData effect) =>
        effect.ActivationRateType == RuneActivationRateType.Absolute || field.Chance.NextDouble() < (effect.ActivationRate ?? 0);

    static bool IsMet(Field field, RuneActiveData effect, Thing group, Thing? other) => effect.ActivationConditionType switch
    {
        RuneActivationConditionType.Tile_Ally => field[group.Place].IsOccupied && field[group.Place].OccupyingTribeID == group.Tribe,
        RuneActivationConditionType.Tile_Nature => !field[group.Place].IsOccupied,
        RuneActivationConditionType.Tile_Enemy => field[group.Place].IsOccupied && field[group.Place].OccupyingTribeID != group.Tribe,
        RuneActivationConditionType.AttackCount => effect.ActivationConditionData is { } count and > 0 && group.Notes.Blows % count == 0,
        RuneActivationConditionType.Target_Unit or RuneActivationConditionType.Source_Unit => other is { IsGroup: true },
        RuneActivationConditionType.Target_Structure or RuneActivationConditionType.Source_Structure => other is { Structure: not null },
        _ => true,
    };

    static float GetAmount(Moment moment)
    {
        var (group, value) = (moment.Group, moment.Effect.EffectValue ?? 0);
        return moment.Effect.EffectSourceType switch
        {
            RuneEffectSourceType.BaseDamage => value * group.Status!.Origin!.Damage!.Get(),
            RuneEffectSourceType.FinalDamage => value * group.Final.Damage!.Get(),
            RuneEffectSourceType.BaseHp => value * group.Status!.Origin!.Hp!.Get(),
            RuneEffectSourceType.FinalHp => value * group.MostHp,
            RuneEffectSourceType.CurrentHp => value * group.Hp,
            RuneEffectSourceType.RatioHp => value * group.Hp / group.MostHp,
            RuneEffectSourceType.BaseSpeed => value * group.Status!.Origin!.Speed!.Get(),
            RuneEffectSourceType.FinalSpeed => value * group.Final.Speed!.Get(),
            RuneEffectSourceType.HitDamage => value * moment.Damage,
            _ => value,
        };
    }

    // --- Whom it reaches

    static List<Thing> FindTargets(Field field, RuneActiveData effect, Thing group, Thing? other)
    {
        if (effect.TargetType == RuneTargetType.Unit_Self) return [group];
        var isAlly = effect.TargetType is RuneTargetType.Unit_Ally or RuneTargetType.Structure_Ally;
        var isUnit = effect.TargetType is RuneTargetType.Unit_Ally or RuneTargetType.Unit_Enemy;
        // The one in the fight comes first.
        return
        [
            .. FindTiles(field, effect.TargetTileType, group.Place).SelectMany(field.At)
                .Where(thing => thing != group && thing.Hp > 0 && (isUnit ? thing.IsGroup : thing.Structure is not null) && (thing.Side == group.Side) == isAlly
                    && (isAlly || CanBeHurt(field, thing)))
                .OrderByDescending(thing => thing == other).ThenBy(thing => thing.Id).Take(effect.TargetCount ?? 1),
        ];
    }

    static bool CanBeHurt(Field field, Thing thing) => !field[thing.Place].IsSafeZone()
        && !(field.BuildingAt(thing.Place)?.Kind is PlayerBaseComponentData home && PlayerBases.IsShielded(field, home)
            && (thing.IsDefender || thing.Kind == home));

    static IEnumerable<TilePosition> FindTiles(Field field, RuneTargetTileType type, TilePosition place) => type switch
    {
        RuneTargetTileType.NearbyTile_Distance_1 => place.Within(1),
        RuneTargetTileType.CurrentTileAndRandomDirectionTile_Distance_1 => Line(field, place, 1),
        RuneTargetTileType.CurrentTileAndRandomDirectionTile_Distance_2 => Line(field, place, 2),
        RuneTargetTileType.CurrentTileAndRandomDirectionTile_Distance_3 => Line(field, place, 3),
        _ => [place],
    };

    static List<TilePosition> Line(Field field, TilePosition place, int length)
    {
        var (tiles, direction) = (new List<TilePosition> { place }, field.Chance.Next(PositionExtension.Directions));
        for (var next = place.GetDirectionPos(direction); tiles.Count <= length && next.IsOnField; next = next.GetDirectionPos(direction)) tiles.Add(next);
        return tiles;
    }

    // --- Buffs for a while

    static void Buff(Field field, Thing target, RuneInfo rune, int by)
    {
        if (RuneBook.BuffsOf(rune) is not [var rule, ..]) return;
        var length = TimeSpan.FromSeconds(rule.EndConditionValue ?? 0);
        if (rule.EndConditionType == RuneBuffConditionType.Duration) target.Notes.BuffEnds[rune.RuneId] = field.Now + length;
        Buffs.Refresh(field, target, new()
        {
            RuneInfo = rune,
            ByEntityId = by,
            ElapseTime = rule.EndConditionType == RuneBuffConditionType.Duration ? length : TimeSpan.Zero,
            ConditionValue = IsCounted(rule.EndConditionType) ? (int)(rule.EndConditionValue ?? 0) : 0,
        });
    }

    static bool IsCounted(RuneBuffConditionType type) => type is RuneBuffConditionType.AttackCount or RuneBuffConditionType.HitCount;

    /// <summary>Some buffs last for so many blows, others as long as the group stays on such ground.</summary>
    static void Spend(Field field, RuneActivationTriggerType trigger, Thing group)
    {
        var hasEnded = false;
        foreach (var buff in group.Status!.RuneBuffs!)
        {
            if (RuneBook.BuffsOf(buff.RuneInfo!) is not [var rule, ..]) continue;
            var isOver = rule.EndConditionType switch
            {
                RuneBuffConditionType.AttackCount => trigger == RuneActivationTriggerType.OnAttack && --buff.ConditionValue == 0,
                RuneBuffConditionType.HitCount => trigger == RuneActivationTriggerType.OnHit && --buff.ConditionValue == 0,
                RuneBuffConditionType.NotCondition =>
                    trigger == RuneActivationTriggerType.OnMoveEnd && !RuneBook.ActivesOf(buff.RuneInfo!).Exists(effect => IsMet(field, effect, group, null)),
                _ => false,
            };
            if (!isOver) continue;
            buff.ConditionValue = Buffs.Over;
            hasEnded = true;
        }
        if (hasEnded) Buffs.Refresh(field, group);
    }
}
