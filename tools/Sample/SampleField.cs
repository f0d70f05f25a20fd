using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.V2;
using Zorvik.Tribe.Battle.Shared.Utils;

namespace Game;

/// <summary>A field of the tribe map as its server would tell it: woods, waters, and tribes that hold land and build on it.</summary>
sealed class SampleField
{
    internal const string MyTribe = "suns";

    static readonly (string Id, string Tag, int X, int Y)[] Others =
    [
        ("moons", "MOON", 57, 33), ("claws", "CLAW", 44, 31), ("drops", "DROP", 30, 62), ("gems", "GEMS", 72, 58),
        ("night", "NOX", 66, 20), ("bones", "BONE", 20, 24), ("leaves", "LEAF", 80, 78),
    ];

    readonly Random _chance = new(5);
    readonly FieldDetails _field = new() { FieldIndex = 7, Entities = [], Components = [], Players = [], Tribes = [], LastBroadcastedId = 100 };
    int _nextId = 1;

    TileInfo this[int x, int y] => _field.Tiles![new TilePosition(x, y).Index];

    /// <param name="groups">Beside those of the scene around the player's warehouse, so many strangers walk about.</param>
    /// <param name="structures">And so many walls stand somewhere.</param>
    internal static FieldDetails Make(int groups = 0, int structures = 0)
    {
        var sample = new SampleField();
        sample.Land();
        sample.Tribe(MyTribe, "SUNS", 48, 42, 3);
        foreach (var (id, tag, x, y) in Others) sample.Tribe(id, tag, x, y, 2 + x % 2);
        sample.Home();
        sample.Crowd(groups, structures);
        return sample._field;
    }

    void Land()
    {
        _field.Tiles = [.. Enumerable.Range(0, 10000)
            .Select(i => new TileInfo { Pos = PositionExtension.At(i), Flag = TileFlag.Walkable | TileFlag.Occupiable })];
        foreach (var (state, patches, size, flag) in new[]
        {
            (TileState.Sand, 14, 22, TileFlag.Walkable), (TileState.Tree, 46, 20, TileFlag.None), (TileState.Water, 14, 26, TileFlag.None),
            (TileState.Stone, 50, 3, TileFlag.None), (TileState.TempleStone, 12, 4, TileFlag.Walkable),
        })
            for (var patch = 0; patch < patches; patch++) Patch(state, size, flag);
        foreach (var safe in new TilePosition(50, 62).Within(4))
            (this[safe.X, safe.Y].TileState, this[safe.X, safe.Y].Flag) = (TileState.Grass, TileFlag.Walkable | TileFlag.SafeZone);
    }

    void Patch(TileState state, int size, TileFlag flag)
    {
        var patch = new List<TilePosition> { new(_chance.Next(100), _chance.Next(100)) };
        for (var i = 0; i < size; i++)
        {
            var next = patch[_chance.Next(patch.Count)].GetDirectionPos(_chance.Next(PositionExtension.Directions));
            if (next.IsOnField && !patch.Contains(next)) patch.Add(next);
        }
        foreach (var at in patch) (this[at.X, at.Y].TileState, this[at.X, at.Y].Flag) = (state, flag);
    }

    void Tribe(string id, string tag, int x, int y, int size)
    {
        _field.Tribes![id] = new()
        {
            TribeName = tag, TribeTag = tag, TribeSymbol = new() { Flag = x % 19, FlagColor = y % 10, Mark = x % 30, MarkColor = (y + 3) % 10 },
        };
        foreach (var at in new TilePosition(x, y).Within(size).Concat(new TilePosition(x + 2, y + 2).Within(size - 1)))
        {
            var tile = this[at.X, at.Y];
            (tile.TileState, tile.Flag, tile.OccupyingTribeID) = (TileState.Grass, TileFlag.Walkable | TileFlag.Occupiable, id);
        }
        if (id == MyTribe) return;
        Structure(x, y, id, new WarehouseComponentData());
        Structure(x + 1, y - 1, id, new AlarmTowerComponentData());
        Structure(x - 1, y + 1, id, new CatapultComponentData());
        Base(x + 1, y + 2, tag.ToLowerInvariant(), id, "Grubb");
    }

    /// <summary>Around the player's warehouse there is one of everything.</summary>
    void Home()
    {
        Structure(48, 42, MyTribe, new WarehouseComponentData());
        Structure(46, 40, MyTribe, new CatapultComponentData { Ammo = new() { [TribeAmmoType.AmmoClaw] = 12, [TribeAmmoType.AmmoMetal] = 3 } }, 0.73f);
        Structure(50, 41, MyTribe, new AlarmTowerComponentData());
        Structure(45, 42, MyTribe, new BuffTowerComponentData { StructureType = TribeStructureType.StructureBuffTowerHp });
        Structure(51, 43, MyTribe, new BuffTowerComponentData { StructureType = TribeStructureType.StructureBuffTowerDamage }, 0.4f);
        Structure(46, 44, MyTribe, new NoticeBoardComponentData());
        Structure(50, 44, MyTribe, new TribePortalComponentData());
        Structure(48, 44, MyTribe, new ScarecrowComponentData
        {
            Level = 12, Hp = 900, DamageTaken = 300, IsActive = true, StartTime = TimeManager.CurrentTime,
        });
        Structure(49, 45, MyTribe, new AmmoDistributorComponentData());
        foreach (var (x, y) in new[] { (45, 40), (46, 39), (47, 39), (48, 39), (49, 39), (50, 39) })
            Structure(x, y, MyTribe, new WallComponentData(), x == 49 ? 0.2f : 1);
        Base(47, 45, User.Me.Id, MyTribe, User.Me.UserName);
        Base(45, 43, "tokko", MyTribe, "Tokko", bubble: true);
        Base(53, 47, "grubb", "", "Grubb");
        Structure(44, 47, null, new GatheringNodeComponentData { NodeType = GatheringType.Wood, Level = 2, Capacity = 100, Remaining = 70 });
        Structure(52, 50, null, new GatheringNodeComponentData { NodeType = GatheringType.Stone, Level = 3, Capacity = 100, Remaining = 20 });
        Structure(50, 62, null, new FieldBuffTowerComponentData { StructureType = TribeStructureType.HatchingBuffTower });
        Structure(42, 52, null, new PointTowerComponentData { OccupyingTribeId = "moons" });
        Add(44, 55, null, null, new BossComponentData { Level = 12 }, Points(50000, 31000));
        Structure(56, 54, null, new BossRunestoneComponentData { SpawnTime = TimeManager.CurrentTime.AddHours(2) });

        Group(48, 46, User.Me.Id, MyTribe, 38, walk: [new(48, 46), new(48, 47), new(48, 48), new(47, 48)]);
        Group(44, 47, User.Me.Id, MyTribe, 42);
        Group(44, 47, "tokko", MyTribe, 37, hurt: 40);
        Group(47, 43, "tokko", MyTribe, 29);
        Group(50, 47, "grubb", "", 44);
        Group(51, 48, null, null, 31);
        Duel(52, 45);
    }

    void Duel(int x, int y)
    {
        var first = Group(x, y, User.Me.Id, MyTribe, 45, hurt: 60);
        var second = Group(x, y, "moon", "moons", 47, hurt: 30);
        _field.Components!.Add(new CombatTurnBasedComponentData { EntityId = first, IsTasking = true, Turns = 3, TargetEntityId = second });
        _field.Components.Add(new CombatTurnBasedComponentData { EntityId = second, IsTasking = true, Turns = 3, TargetEntityId = first });
    }

    void Crowd(int groups, int structures)
    {
        var open = _field.Tiles!.Where(tile => tile.IsWalkable() && !tile.IsOccupied).ToList();
        for (var i = 0; i < groups; i++)
        {
            var at = open[_chance.Next(open.Count)].Pos;
            var next = at.Neighbours().FirstOrDefault(place => this[place.X, place.Y].IsWalkable(), at);
            Group(at.X, at.Y, "crowd" + i, "crowd" + i, 20 + i % 60, walk: i % 2 == 0 ? [at, next] : null);
        }
        for (var i = 0; i < structures; i++)
            Structure(open[_chance.Next(open.Count)].Pos.X, open[_chance.Next(open.Count)].Pos.Y, "moons",
                i % 3 == 0 ? new AlarmTowerComponentData() : new WallComponentData());
    }

    // --- One thing

    int Add(int x, int y, string? user, string? tribe, params ComponentData[] parts)
    {
        var id = _nextId++;
        // Woods and waters lie where chance has put them.
        if (!this[x, y].IsWalkable()) (this[x, y].TileState, this[x, y].Flag) = (TileState.Grass, TileFlag.Walkable | TileFlag.Occupiable);
        _field.Entities!.Add(new() { EntityId = id, UserId = user, TribeId = tribe, Position = new(x, y) });
        foreach (var part in parts)
        {
            part.EntityId = id;
            _field.Components!.Add(part);
        }
        return id;
    }

    static StatusComponentData Points(float most, float left) =>
        new() { Hp = left, Origin = new() { Hp = new(most, 0), Damage = new(50, 0), Speed = new(60, 0) } };

    void Structure(int x, int y, string? tribe, ComponentData kind, float whole = 1) =>
        Add(x, y, "builder", tribe, kind, Points(1000, 1000 * whole), new StructureComponentData { StructureLevel = 1 });

    void Base(int x, int y, string user, string tribe, string name, bool bubble = false)
    {
        _field.Players![user] = new() { UserId = user, TribeId = tribe, Name = name };
        Add(x, y, user, tribe,
            new PlayerBaseComponentData { Trophy = 1200 + x, UntilBubbleTime = bubble ? TimeManager.CurrentTime.AddHours(8) : null },
            Points(1000, 1000), new StructureComponentData());
    }

    int Group(int x, int y, string? user, string? tribe, int level, float hurt = 0, List<TilePosition>? walk = null)
    {
        if (user != null) _field.Players!.TryAdd(user, new() { UserId = user, TribeId = tribe, Name = char.ToUpperInvariant(user[0]) + user[1..] });
        var skin = new SkinInfo
        {
            BodyColorNum = _chance.Next(1, 58), BellyColorNum = _chance.Next(1, 58), PatternNum = _chance.Next(0, 40),
            PatternColorNum = _chance.Next(58), Skin_1 = level % 3 == 0 ? _chance.Next(1, 45) : 0,
        };
        ComponentData kind = user == null
            ? new NPCUnitGroupComponentData { Level = level, Skin = skin }
            : new UnitGroupComponentData { Level = level, Skin = skin, UnitIds = [level] };
        var id = Add(x, y, user, tribe, kind, Points(100, 100 - hurt), new RuneComponentData());
        if (walk != null) _field.Components!.Add(new MovementComponentData { EntityId = id, Path = walk });
        return id;
    }
}
