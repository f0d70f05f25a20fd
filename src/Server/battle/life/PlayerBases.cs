namespace Server;

/// <summary>The players' own bases: where they stand, who guards them, and what becomes of a lost one.</summary>
public static class PlayerBases
{
    /// <summary>A bubble has burst, or a place that was lost counts no longer.</summary>
    public static readonly Alarm Settled = new("settled", Settle);

    /// <summary>Tiles around a new base on which nothing stands.</summary>
    public const int Room = 2;

    const int PointsForBase = 50;
    static readonly TimeSpan _shelter = TimeSpan.FromHours(8);

    static TribeProperty Rules => DataRepository.Instance.TribeData;

    public static bool IsShielded(Field field, PlayerBaseComponentData home) => home.UntilBubbleTime > field.Now;

    // --- Where

    /// <summary>Free ground with nothing around; if the field is that full, just free ground.</summary>
    public static TilePosition? FindPlace(Field field, Func<TilePosition, bool>? isWanted = null)
    {
        const int Tries = 500;
        for (var i = 0; i < Tries; i++)
            if (PositionExtension.At(field.Chance.Next(field.Tiles.Length)) is var place && isWanted?.Invoke(place) != false && IsFree(field, place, Room))
                return place;
        for (var room = Room; room >= 0; room--)
            if (field.Tiles.FirstOrDefault(tile => isWanted?.Invoke(tile.Pos) != false && IsFree(field, tile.Pos, room)) is { } tile) return tile.Pos;
        return null;
    }

    public static bool IsFree(Field field, TilePosition place, int room) => field[place].IsBuildable() && !field[place].IsOccupied
        && place.Within(room).All(near => field.At(near).Count == 0 && !field[near].IsOccupied);

    // --- New and moved ones

    public static Thing Found(Field field, string owner, TilePosition place)
    {
        var person = field.People.Find(owner)!;
        var home = new PlayerBaseComponentData { Trophy = Rules.PlayerBaseFirstTrophies, LastMoveTime = field.Now.AddDays(-1) };
        foreach (var upgrade in Enum.GetValues<PlayerBaseUpgradeType>().Where(upgrade => upgrade != PlayerBaseUpgradeType.None)) home.BaseLevels![upgrade] = 0;
        Dress(home, person);
        return Put(field, home, owner, person.Tribe, place);
    }

    static Thing Put(Field field, PlayerBaseComponentData home, string owner, string tribe, TilePosition place, float? left = null)
    {
        var hp = Rules.PlayerBaseTable[PlayerBaseUpgradeType.HP][home.BaseLevels![PlayerBaseUpgradeType.HP]];
        var thing = Structures.Put(field, home, TribeStructureType.StructurePlayerBase, 0, hp, owner, tribe, place, left);
        thing.Notes.Placed = field.Now;
        ReportTrophies(field, thing);
        Await(field, thing);
        return thing;
    }

    static void Dress(PlayerBaseComponentData home, Person person) =>
        (home.EggSkin, home.EggSkinValidDate, home.NestSkin, home.NestSkinValidDate) = (person.Egg.Skin, person.Egg.Until, person.Nest.Skin, person.Nest.Until);

    /// <summary>The base goes, and its guards with it, maybe to another field. There it has a new number.</summary>
    /// <param name="left">Hit points that it brings along; null for all.</param>
    public static Thing Move(Field from, Thing old, Field to, TilePosition place, float? left, Action<PlayerBaseComponentData> change)
    {
        var guards = GuardsOf(from, old);
        var home = ((PlayerBaseComponentData)old.Kind).Clone();
        change(home);
        foreach (var guard in guards) Duels.Break(from, guard);
        from.Remove(old);
        from.Say(new RemoveEntityMessage { EntityId = old.Id });
        if (from != to)
        {
            // A number means something else on every field.
            home.DefenceUnitEntityIds = [];
            foreach (var guard in guards)
            {
                from.Remove(guard);
                from.Say(new RemoveEntityMessage { EntityId = guard.Id });
            }
        }
        var thing = Put(to, home, old.Owner, old.Tribe, place, left);
        thing.Notes.Arrived = old.Notes.Arrived;
        foreach (var guard in guards)
            if (from == to)
            {
                to.Move(guard, place);
                to.Changes.Keep(guard);
            }
            else home.DefenceUnitEntityIds!.Add(Guard(to, thing, guard).Id);
        ShowGuards(to, thing);
        Places.Review(from, old.Place);
        Places.Review(to, place);
        return thing;
    }

    // --- Trophies, bubbles, looks

    public static void ShowState(Field field, Thing thing)
    {
        var home = (PlayerBaseComponentData)thing.Kind;
        field.Say(new PlayerBaseBattleUpdateMessage
        {
            TargetEntityId = thing.Id, Trophy = home.Trophy, UntilBubbleTime = home.UntilBubbleTime, StartEmptyTime = home.StartEmptyTime,
        });
        field.Changes.Keep(thing);
    }

    static void Await(Field field, Thing thing)
    {
        var home = (PlayerBaseComponentData)thing.Kind;
        var ends = new[] { home.UntilBubbleTime, home.StartEmptyTime + _shelter }.Where(end => end > field.Now).ToList();
        if (ends.Count > 0) field.Set(thing, Settled, ends.Min()!.Value);
    }

    static void Settle(Field field, Thing thing)
    {
        var home = (PlayerBaseComponentData)thing.Kind;
        if (home.StartEmptyTime + _shelter <= field.Now)
        {
            home.StartEmptyTime = null;
            ShowState(field, thing);
        }
        Await(field, thing);
        Places.Review(field, thing.Place);
    }

    public static void SetBubble(Field field, Thing thing, DateTimeOffset? until)
    {
        var home = (PlayerBaseComponentData)thing.Kind;
        if (home.UntilBubbleTime == until) return;
        home.UntilBubbleTime = until;
        ShowState(field, thing);
        Await(field, thing);
        foreach (var group in field.GroupsAt(thing.Place).Where(group => group.IsFighting).ToList()) Duels.Break(field, group);
        Places.Review(field, thing.Place);
    }

    public static void Dress(Field field, Thing thing, Person person)
    {
        var home = (PlayerBaseComponentData)thing.Kind;
        var isSameEgg = (home.EggSkin, home.EggSkinValidDate) == (person.Egg.Skin, person.Egg.Until);
        if (isSameEgg && (home.NestSkin, home.NestSkinValidDate) == (person.Nest.Skin, person.Nest.Until)) return;
        Dress(home, person);
        field.Say(new PlayerBaseSkinUpdateMessage
        {
            TargetEntityId = thing.Id, EggSkinId = home.EggSkin, EggSkinValidDate = home.EggSkinValidDate, NestSkinId = home.NestSkin,
            NestSkinValidDate = home.NestSkinValidDate,
        });
        field.Changes.Keep(thing);
    }

    static void AddTrophies(Field field, Thing thing, int change)
    {
        var home = (PlayerBaseComponentData)thing.Kind;
        home.Trophy = Math.Max(0, home.Trophy + change);
        ReportTrophies(field, thing);
    }

    /// <summary>The rankings read them from the records of player and tribe.</summary>
    static void ReportTrophies(Field field, Thing thing)
    {
        var (owner, tribe, trophies) = (thing.Owner, thing.Tribe, ((PlayerBaseComponentData)thing.Kind).Trophy);
        field.Changes.Record(desk =>
        {
            if (desk.Find(owner) is { } document) document.Player.UserField.Trophy = trophies;
            desk.Find<Tribe>(tribe)?.Trophies[owner] = trophies;
        });
    }

    // --- Guards

    public static List<Thing> GuardsOf(Field field, Thing home) =>
        [.. ((PlayerBaseComponentData)home.Kind).DefenceUnitEntityIds!.Select(field.Find).OfType<Thing>()];

    /// <summary>Puts a group into a base. The caller tells who guards it.</summary>
    public static Thing Guard(Field field, Thing home, Thing like)
    {
        var old = (DefenceUnitGroupComponentData)like.Kind;
        var guard = Groups.Put(field, new DefenceUnitGroupComponentData { UnitCount = 1, Level = old.Level, Skin = old.Skin, UserId = old.UserId },
            like.Owner, like.Tribe, home.Place, like.Status!.Clone(), like.Runes!.Runes!, like.Notes.Creature);
        foreach (var (rune, end) in like.Notes.BuffEnds) guard.Notes.BuffEnds.TryAdd(rune, end);
        Buffs.Await(field, guard);
        return guard;
    }

    public static void ShowGuards(Field field, Thing home)
    {
        var ids = ((PlayerBaseComponentData)home.Kind).DefenceUnitEntityIds;
        field.Say(new PlayerBaseUnitUpdateMessage { TargetEntityId = home.Id, DefenceUnitEntityIds = ids });
        field.Changes.Keep(home);
    }

    /// <summary>Off the list of the base that it guarded.</summary>
    public static void Dismiss(Field field, Thing guard)
    {
        if (field.BuildingAt(guard.Place) is not { Kind: PlayerBaseComponentData home } thing || !home.DefenceUnitEntityIds!.Remove(guard.Id)) return;
        ShowGuards(field, thing);
    }

    /// <summary>Alive back to its owner's herd.</summary>
    public static void SendHome(Field field, Thing guard)
    {
        EndSupport(field, guard);
        Groups.Leave(field, guard);
        Dismiss(field, guard);
        if (guard.Notes.Creature is not { } unit) return;
        unit.Status.Hurt = Groups.GetHurt(guard, unit);
        unit.Status.HealTime = field.Now;
        field.Changes.Record(desk =>
        {
            if (desk.Find(guard.Owner) is not { } document) return;
            document.Player.UnitDatas.Add(unit);
            document.Notes.Returned.Add(unit.Id);
        });
    }

    /// <summary>Whoever had a guard at a mate's base may send another one.</summary>
    public static void EndSupport(Field field, Thing guard)
    {
        if (field.BuildingAt(guard.Place) is not { } home || home.Owner == guard.Owner) return;
        field.Changes.Record(desk =>
        {
            if (desk.Find(guard.Owner)?.Player.UserField is { } mine) mine.SupportBaseCount = Math.Max(0, mine.SupportBaseCount - 1);
        });
    }

    // --- The end of a base

    public static void Destroy(Field field, Thing home, Thing by)
    {
        Tell(FieldInboxType.Personal_Base_Destroy, "Attacker.", "Destroy.").Send(by.Owner);
        Tell(FieldInboxType.Personal_Base_Destroyed, "Destroy.", "Attacker.").Send(home.Owner);
        if (field.Bases.GetValueOrDefault(by.Owner) is { } victor)
        {
            AddTrophies(field, victor, Rules.PlayerBaseTrophiesForVictory);
            ShowState(field, victor);
        }
        AddTrophies(field, home, -Rules.PlayerBaseTrophiesForVictory);
        TribalClash.Score(field, by.Owner, PointsForBase);

        // The old place stays closed until the base is gone from it, so one is always found.
        var place = FindPlace(field) ?? home.Place;
        Move(field, home, field, place, null, lost => (lost.UntilBubbleTime, lost.StartEmptyTime) = (field.Now + _shelter, field.Now));
        field.Tell(home.Owner, HubMethod.OnBaseKickMessage, new PlayerBaseKickMessage
        {
            TargetId = home.Owner, ServerName = BattleAddress.ServerName, FieldIndex = field.Index, FieldPosition = place,
        });

        FieldReport Tell(FieldInboxType kind, string own, string other) => new FieldReport(field, kind).At(own, home.Place)
            .Who("Attacker.", by.Owner, by.Tribe).Group("Attacker.", by).With("Attacker.Trophy", Rules.PlayerBaseTrophiesForVictory)
            .Who("Destroy.", home.Owner, home.Tribe).With("Destroy.Trophy", -Rules.PlayerBaseTrophiesForVictory);
    }
}
