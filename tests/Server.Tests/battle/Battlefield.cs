using Game;
using Newtonsoft.Json.Linq;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.Unions;
using Zorvik.Tribe.Battle.Shared.Models.V2;
using Zorvik.Tribe.Battle.Shared.Models.V2.Messages;
using Zorvik.Tribe.Battle.Shared.Utils;

namespace Server.Tests;

using TribeRole = Game.TribeRole;

/// <summary>One field of the tribe map with people on it, without network, file or waiting.</summary>
sealed class Battlefield : IDisposable
{
    readonly Desk _desk = new();
    readonly List<Tribe> _tribes = [];
    readonly TestClock _clock = new();

    public TribeMap Map { get; } = new();
    /// <summary>The one where everything happens; the others stand still.</summary>
    public Field Field { get; private set; }
    public List<PlayerDocument> Players { get; } = [];

    /// <summary>What the players on the field were sent one by one.</summary>
    public List<Letter> Letters { get; } = [];

    public Battlefield(int index = 1, bool isPlayed = true)
    {
        _ = new Workshop();
        // A field goes on whatever goes wrong there. A test does not.
        DataLog.Error = fault => throw new InvalidOperationException(fault);
        // Always the same neighbours.
        _desk.Add("", new World { Seed = 1, Begun = Now });
        if (isPlayed) PlayedTribes.BringUpToNow(_desk, Now);
        else _desk.Add("", new TribeLife { Until = DateTimeOffset.MaxValue.AddYears(-1) });
        foreach (var tribe in _desk.All<Tribe>())
        {
            Map.Learn(Clan.Of(tribe));
            foreach (var member in tribe.Members.Keys) Map.People.Meet(_desk, member, Now);
        }
        Field = GoTo(index);
    }

    public Field GoTo(int index)
    {
        Map[index] = Field = new Field(index, Map.People, Now);
        Origins.Fill(Field);
        Settle();
        Field.Broadcasts.IsHeard = true;
        return Field;
    }

    public static DateTimeOffset Now => TimeManager.CurrentTime;

    public void Dispose()
    {
        DataLog.Error = Console.Error.WriteLine;
        _clock.Dispose();
    }

    // --- People

    public PlayerDocument AddPlayer(string name, int creatures = 10)
    {
        var document = new PlayerDocument(NewPlayers.Make(name, name, new Envelope(name, "1.0", "device", "identity", 0, null, new Body([]))), name);
        document.Player.CreatedDate = Now.AddDays(-30);
        document.Player.UnitDatas.Clear();
        _desk.Add(document);
        Players.Add(document);
        for (var i = 0; i < creatures; i++) AddCreature(document, 90 + 10 * i);
        document.Player.Record.BestLevel = 200;
        Map.People.Meet(_desk, name, Now);
        PlayerBases.Found(Field, name, PlayerBases.FindPlace(Field)!.Value);
        Settle();
        return document;
    }

    public static UnitInfo AddCreature(PlayerDocument player, int level)
    {
        var unit = new UnitInfo { Id = ++player.Player.UnitCounter, Growth = null, Status = new() { Hp = 4 * level, Damage = level / 3, Speed = level / 3 } };
        player.Player.UnitDatas.Add(unit);
        return unit;
    }

    public Tribe AddTribe(string id, params PlayerDocument[] members)
    {
        var tribe = new Tribe { Data = new() { Id = id, Name = id, Tag = id, Master = members[0].Player.Id } };
        _desk.Add(id, tribe);
        foreach (var member in members) tribe.Add(member.Player, member == members[0] ? TribeRole.Master : TribeRole.Builder, Now);
        foreach (var item in Enum.GetValues<TribeItemType>()) tribe.Data.Inventory[item] = 100_000;
        _tribes.Add(tribe);
        foreach (var member in members) Settle(member);
        return tribe;
    }

    public void Leave(PlayerDocument player)
    {
        Belonging.Leave(_desk, player.Player, MemberEvent.Left, Now);
        Settle(player);
    }

    public void Join(PlayerDocument player, Tribe tribe)
    {
        tribe.Add(player.Player, TribeRole.Builder, Now);
        Settle(player);
    }

    /// <summary>Neighbours who belonged to nobody join.</summary>
    public void TakeIn(Tribe tribe, int count)
    {
        var taken = _desk.All<Tribe>().SelectMany(other => other.Members.Keys).ToHashSet();
        foreach (var neighbour in Neighbours.All(World.Of(_desk), Now).Select(neighbour => neighbour.Player)
            .Where(player => !taken.Contains(player.Id)).Take(count).ToList())
            tribe.Add(neighbour, TribeRole.Normal, Now);
        Settle();
        Map.Greet(_desk, Now);
    }

    /// <summary>An ordinary request, as the game sends it from home.</summary>
    public JObject Ask(PlayerDocument player, string path, object? body = null)
    {
        var sender = new Envelope(player.Player.Id, "1.0", "device", "identity", 0, player.Player.TribeId, new Body(JObject.FromObject(body ?? new { })));
        var call = new Call(sender, "identity", player, Now, _desk);
        Operations.All[path](call);
        return call.Finish() is var reply and not "null" ? Json.ReadObject(reply) : [];
    }

    public Thing BaseOf(PlayerDocument player) => Field.Bases[player.Player.Id];

    public IEnumerable<Thing> GroupsOf(PlayerDocument player) =>
        Field.Things.Where(thing => thing.Kind is UnitGroupComponentData && thing.Owner == player.Player.Id);

    /// <summary>A group of the player that stands there, with no way between.</summary>
    public Thing Put(PlayerDocument player, TilePosition at, int level = 300)
    {
        var unit = AddCreature(player, level);
        player.Player.UserField.UnitGroupIds.Add(unit.Id);
        var group = Groups.Spawn(Field, new UnitGroupComponentData { UnitIds = [unit.Id], Level = level, Skin = new() }, player.Player.Id,
            player.Player.TribeId ?? "", at, unit.Status, []);
        Places.Review(Field, at);
        Settle();
        return group;
    }

    // --- What happens

    /// <summary>The reason for which a command was refused; null when it was carried out.</summary>
    public UserErrorType? Do(PlayerDocument player, CommandUnion command)
    {
        try
        {
            Commands.Do(new Order(Map, Field, _desk, player), HubBody.Read<CommandUnion>(HubBody.Write(command)));
            return null;
        }
        catch (CommandRefusal refused)
        {
            return refused.Why;
        }
        finally
        {
            Settle(player);
        }
    }

    public void Pass(TimeSpan time)
    {
        _clock.Advance(time);
        Field.Advance(Now);
        Settle();
    }

    public void Pass(double seconds) => Pass(TimeSpan.FromSeconds(seconds));

    /// <summary>Records and map tell each other what is new.</summary>
    public void Settle(PlayerDocument? who = null)
    {
        foreach (var field in Map.Fields) field.Changes.Apply(_desk);
        if (who is not null) Map.Learn(Person.Of(who.Player));
        foreach (var tribe in _tribes) Map.Learn(Clan.Of(tribe));
        Letters.AddRange(Field.Letters);
        Field.Letters.Clear();
    }

    /// <summary>The field as a server finds it that starts now, or after a while.</summary>
    public async Task<Field> Reload(TimeSpan sleep = default)
    {
        var folder = TemporaryFolder.Make();
        var database = new Database(Path.Combine(folder, "game.db"));
        // Only what was noted as changed at one time or another.
        await database.Write(sql => FieldStore.Save(sql, FieldStore.Take(Field)));
        var field = new Field(Field.Index, Map.People, Now + sleep);
        Assert.True(FieldStore.Load(database, field));
        await database.DisposeAsync();
        return field;
    }

    // --- What players see

    public FieldDetails Look() => HubBody.Read<FieldDetails>(HubBody.Write(Field.Show()));

    /// <summary>In the bundles in which they are told.</summary>
    public List<BroadcastedMessageUnion?[]> Hear() => [.. Field.Broadcasts.Take().Select(news => HubBody.Read<BroadcastedMessageUnion?[]>(news))];
}
