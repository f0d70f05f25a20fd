namespace Server;

/// <summary>Puts groups on the map and takes them back.</summary>
public static class Groups
{
    const float CriticalRate = 0.05f, CriticalDamage = 0.5f;

    /// <summary>A creature with what its runes add all the time.</summary>
    public static StatusComponentData Measure(Status creature, IEnumerable<RuneInfo> runes)
    {
        var origin = new StatusData
        {
            Hp = new(creature.Hp, 0), Damage = new(creature.Damage, 0), Speed = new(creature.Speed, 0),
            CriticalRate = new(CriticalRate, 0), CriticalDamage = new(CriticalDamage, 0),
        };
        foreach (var passive in runes.SelectMany(RuneBook.PassivesOf)) GroupStatus.Add(origin, passive.PassiveType, passive.ValueType, passive.Value);
        return new() { Origin = origin };
    }

    public static SkinInfo ToWire(Skin skin) => SkinInfo.FromBase64(skin.ToBase64());

    /// <summary>Unhurt, and with all that helps it here.</summary>
    public static Thing Spawn(Field field, ComponentData kind, string owner, string tribe, TilePosition place, Status creature, List<RuneInfo> runes,
        UnitInfo? guard = null) =>
        Put(field, kind, owner, tribe, place, Measure(creature, runes), runes, guard);

    /// <param name="status">Without hit points it starts with all that it can have.</param>
    public static Thing Put(Field field, ComponentData kind, string owner, string tribe, TilePosition place, StatusComponentData status,
        List<RuneInfo> runes, UnitInfo? creature = null)
    {
        var group = field.Make(kind, owner, tribe, place);
        (group.Status, group.Runes, group.Duel) = (status, new() { EntityId = group.Id, Runes = runes }, new() { EntityId = group.Id });
        status.EntityId = group.Id;
        var share = status.Hp > 0 ? status.Hp / group.MostHp : 1;
        (status.TowerBuffs, status.VipBuffs) = (Buffs.OfTowers(field, tribe), Buffs.OfVip(field, owner));
        group.Reckon();
        status.Hp = share * group.MostHp;
        group.Notes.Creature = creature;
        field.Add(group);
        Say(field, group);
        Buffs.Await(field, group);
        if (kind is not NPCUnitGroupComponentData) RuneEffects.React(field, RuneActivationTriggerType.OnSummon, group, null, 0);
        if (!group.IsDefender) Lookouts.Notice(field, group);
        return group;
    }

    static void Say(Field field, Thing group) => field.Say(group.Kind switch
    {
        DefenceUnitGroupComponentData guard =>
            new SpawnDefenceMessage
            {
                EntityData = group.Data, DefenceUnitGroupData = guard, StatusComponentData = group.Status, RuneComponentData = group.Runes,
            },
        NPCUnitGroupComponentData beast =>
            new SpawnNPCMessage { EntityData = group.Data, NPCUnitGroupData = beast, StatusComponentData = group.Status, RuneComponentData = group.Runes },
        _ => new SpawnMessage
        {
            EntityData = group.Data, UnitGroupData = (UnitGroupComponentData)group.Kind, StatusComponentData = group.Status,
            RuneComponentData = group.Runes,
        },
    });

    /// <summary>Wounds that it brings home. Whoever lives has at least one hit point.</summary>
    public static int GetHurt(Thing group, UnitInfo unit) => Math.Clamp((int)MathF.Ceiling(group.MostHp - group.Hp), 0, unit.Status.Hp - 1);

    /// <summary>Off the map. Whoever had to do with it there turns to something else.</summary>
    public static void Leave(Field field, Thing group)
    {
        Works.Stop(field, group);
        Duels.Break(field, group);
        field.Remove(group);
        field.Say(new RemoveEntityMessage { EntityId = group.Id });
        Places.Review(field, group.Place);
    }

    /// <summary>With the creature safe at home.</summary>
    public static void Recall(Field field, Thing group)
    {
        Leave(field, group);
        field.Changes.Record(desk =>
        {
            if (desk.Find(group.Owner) is not { Player: var player, Notes: var notes }) return;
            foreach (var id in ((UnitGroupComponentData)group.Kind).UnitIds!)
            {
                player.UserField.UnitGroupIds.Remove(id);
                if (player.GetUnit(id) is not { } unit) continue;
                (unit.Status.Hurt, unit.Status.HealTime) = (GetHurt(group, unit), field.Now);
                notes.Returned.Add(id);
            }
        });
    }
}
