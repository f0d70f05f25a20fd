namespace Server;

/// <summary>Who hurts whom, and how much.</summary>
public static class Blows
{
    static float Share(PercentageValue? value) => value?.GetShare() ?? 0;

    /// <summary>What is left of a blow that the target softens, in general and this kind of blow in particular.</summary>
    static float Soften(float damage, Thing target, PercentageValue? special) =>
        damage * (1 - target.Final.Reduction!.Percentage - (special?.Percentage ?? 0)) - target.Final.Reduction.Value - (special?.Value ?? 0);

    /// <summary>One group strikes another.</summary>
    public static void Strike(Field field, Thing group, Thing target)
    {
        var mine = group.Final;
        var isCritical = field.Chance.NextDouble() < Share(mine.CriticalRate);
        var damage = mine.Damage!.Get() * (1 + Share(mine.UnitDamage)) * (isCritical ? 1 + Share(mine.CriticalDamage) : 1) * Duels.GetForce(group);
        group.Notes.Blows++;
        Hit(field, group, target, TypeOf(group), TypeOf(target), isCritical ? DamageVisualType.Critical : DamageVisualType.Normal,
            Soften(damage, target, target.Final.UnitReduction));
    }

    public static void StrikeStructure(Field field, Thing group, Thing target) => Hit(field, group, target, TypeOf(group), DamageSourceType.Structure,
        DamageVisualType.Normal, group.Final.Damage!.Get() * (1 + Share(group.Final.StructureDamage)) * DataRepository.Instance.TribeData.StructureDamageRate);

    public static void StrikeBoss(Field field, Thing group, Thing boss) => Hit(field, group, boss, TypeOf(group), DamageSourceType.Boss,
        DamageVisualType.Normal, group.Final.Damage!.Get() * (1 + Share(group.Final.BossDamage)));

    public static void StrikeAsBoss(Field field, Thing boss, Thing group, float damage) => Hit(field, boss, group, DamageSourceType.Boss, TypeOf(group),
        DamageVisualType.Normal, Soften(damage, group, group.Final.BossReduction));

    public static void Shoot(Field field, Thing structure, Thing group, float damage) => Hit(field, structure, group, DamageSourceType.Structure, TypeOf(group),
        DamageVisualType.Normal, Soften(damage, group, group.Final.StructureReduction));

    /// <summary>By a rune.</summary>
    public static void Strike(Field field, Thing group, Thing target, float damage) => Hit(field, group, target, DamageSourceType.Skill, TypeOf(target),
        DamageVisualType.Skill, target.IsGroup ? Soften(damage, target, null) : damage);

    public static DamageSourceType TypeOf(Thing thing) => thing.Kind switch
    {
        NPCUnitGroupComponentData => DamageSourceType.NPC,
        BossComponentData => DamageSourceType.Boss,
        _ => thing.IsGroup ? DamageSourceType.Unit : DamageSourceType.Structure,
    };

    public static void Hit(Field field, Thing source, Thing target, DamageSourceType from, DamageSourceType to, DamageVisualType look, float damage)
    {
        damage = MathF.Truncate(Math.Max(1, damage));
        Say(field, source, target, from, to, look, damage);
        target.Hp -= damage;
        target.Structure?.LastHitTime = field.Now;
        field.Changes.Stir(target);
        if (look is DamageVisualType.Normal or DamageVisualType.Critical && source.IsGroup && target.IsGroup)
        {
            RuneEffects.React(field, RuneActivationTriggerType.OnAttack, source, target, damage);
            if (field.Find(target.Id) is not null) RuneEffects.React(field, RuneActivationTriggerType.OnHit, target, source, damage);
        }
        if (target.Hp > 0 || field.Find(target.Id) is null) return;
        if (target.IsGroup) Deaths.Fall(field, target, source);
        else if (target.Kind is BossComponentData) FieldBosses.End(field, target, isBeaten: true);
        else Ruins.Fall(field, target, source);
    }

    /// <summary>Gives hit points back, up to what there was.</summary>
    public static void Heal(Field field, Thing source, Thing target, DamageVisualType look, float amount)
    {
        amount = MathF.Truncate(Math.Min(amount, target.MostHp - target.Hp));
        if (amount < 1) return;
        Say(field, source, target, TypeOf(source), TypeOf(target), look, amount);
        target.Hp += amount;
        field.Changes.Stir(target);
    }

    public static void Say(Field field, Thing source, Thing target, DamageSourceType from, DamageSourceType to, DamageVisualType look, float damage) =>
        field.Say(new BattleDamageMessage
        {
            SourceEntityId = source.Id,
            TargetEntityId = target.Id,
            BattleParameter = new() { SourceType = from, TargetType = to, DamageVisual = look, Damage = damage },
        });
}
