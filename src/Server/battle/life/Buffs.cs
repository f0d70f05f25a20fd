namespace Server;

/// <summary>What makes groups stronger for a while: VIP, the towers of the tribe, and runes.</summary>
public static class Buffs
{
    public static readonly Alarm End = new("buffs", (field, group) => Refresh(field, group));

    /// <summary>In place of the blows that a buff still lasts.</summary>
    public const int Over = -1;

    static readonly (TribeStructureType Structure, TribeBuffTowerType Buff)[] _towers =
    [
        (TribeStructureType.StructureBuffTowerDamage, TribeBuffTowerType.StructureBuffTowerDamage),
        (TribeStructureType.StructureBuffTowerHp, TribeBuffTowerType.StructureBuffTowerHp),
    ];

    public static void Refresh(Field field, string tribe)
    {
        if (tribe == "") return;
        foreach (var group in field.Things.Where(thing => thing.IsGroup && thing.Tribe == tribe).ToList()) Refresh(field, group);
    }

    public static List<TowerBuffInfo> OfTowers(Field field, string tribe) => tribe == "" ? [] :
        [.. _towers.Where(tower => field.Things.Any(thing => thing.Tribe == tribe && thing.StructureType == tower.Structure))
            .Select(tower => new TowerBuffInfo { TowerType = tower.Buff, Level = 1 })];

    public static List<VipBuffInfo> OfVip(Field field, string user) =>
        field.People.Find(user) is { Vip: { } level } person && person.VipUntil > field.Now ? [new() { Level = level }] : [];

    /// <summary>What has ended goes, what is new comes. Others hear of it only when something did.</summary>
    public static void Refresh(Field field, Thing group, RuneBuffInfo? added = null)
    {
        var (status, ends) = (group.Status!, group.Notes.BuffEnds);
        var runes = status.RuneBuffs!.FindAll(buff => buff.RuneInfo!.RuneId != added?.RuneInfo!.RuneId && !HasEnded(buff));
        if (added is not null) runes.Add(added);
        var (towers, vip) = (OfTowers(field, group.Tribe), OfVip(field, group.Owner));
        Await(field, group);
        if (added is null && runes.Count == status.RuneBuffs.Count && towers.Count == status.TowerBuffs!.Count && vip.Count == status.VipBuffs!.Count
            && vip.FirstOrDefault()?.Level == status.VipBuffs.FirstOrDefault()?.Level
            && towers.All(tower => status.TowerBuffs.Exists(old => old.TowerType == tower.TowerType))) return;

        var share = group.Hp / group.MostHp;
        (status.RuneBuffs, status.TowerBuffs, status.VipBuffs) = (runes, towers, vip);
        group.Reckon();
        var change = share * group.MostHp - group.Hp;
        group.Hp += change;
        field.Say(new BuffUpdateMessage { TargetEntityId = group.Id, RuneBuffInfos = runes, TowerBuffInfos = towers, VipBuffs = vip, HpAdjust = change });
        field.Changes.Stir(group);

        bool HasEnded(RuneBuffInfo buff) => buff.ConditionValue == Over || ends.TryGetValue(buff.RuneInfo!.RuneId, out var end) && end <= field.Now;
    }

    /// <summary>Looks again when the first of them ends.</summary>
    public static void Await(Field field, Thing group)
    {
        var ends = group.Notes.BuffEnds.Values.ToList();
        if (field.People.Find(group.Owner) is { Vip: not null } person) ends.Add(person.VipUntil);
        ends.RemoveAll(end => end <= field.Now);
        if (ends.Count > 0) field.Set(group, End, ends.Min());
    }
}
