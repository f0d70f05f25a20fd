namespace Server.Tests;

/// <summary>Whoever stays away finds again what was there, and reads what has happened.</summary>
[Collection(nameof(TimeManager))]
public sealed class AwayTests : IDisposable
{
    readonly Battlefield _battle = new();
    readonly PlayerDocument _ada;

    public AwayTests()
    {
        _ada = _battle.AddPlayer("ada");
        _battle.AddTribe("ferns", _ada);
        var place = PlayerBases.FindPlace(Field)!.Value;
        _battle.Put(_ada, place);
        Do(new BuildCommandWrapper { Command = new() { BuildType = TribeStructureType.StructureWarehouse, Position = place } });
        foreach (var type in Enumerable.Repeat(TribeStructureType.StructureWall, 5).Append(TribeStructureType.StructureCatapult))
        {
            var land = place.Within(2).First(near => Field[near] is { IsOccupied: false } tile && tile.IsBuildable() && Field.At(near).Count == 0);
            Land.SetHolder(Field, land, "ferns");
            Do(new BuildCommandWrapper { Command = new() { BuildType = type, Position = land } });
        }
        Do(new ChargeAmmoCommandWrapper
        {
            Command = new() { TargetEntityId = Own(thing => thing.Kind is CatapultComponentData)[0].Id, ChargeAmmo = new() { [TribeAmmoType.AmmoStone] = 20 } },
        });
        Do(new AddUnitBaseCommandWrapper { Command = new() { TargetBaseEntityId = _battle.BaseOf(_ada).Id, UnitIds = [1] } });
    }

    public void Dispose() => _battle.Dispose();

    Field Field => _battle.Field;

    void Do(CommandUnion command) => Assert.Null(_battle.Do(_ada, command));

    List<Thing> Own(Func<Thing, bool> isMeant) => [.. Field.Things.Where(thing => thing.Side == "ferns" && isMeant(thing))];

    /// <summary>Everything of the tribe, one line for each thing.</summary>
    string Describe()
    {
        return string.Join('\n', [.. Own(_ => true).Select(Line).Order(), $"{Land.Of(Field, "ferns").Count} tiles, {_ada.Player.UserField.Trophy} trophies"]);

        static string Line(Thing thing) =>
            $"{thing.Id} {thing.Kind.GetType().Name} {thing.Place} {thing.Hp} {string.Join(',', (thing.Kind as CatapultComponentData)?.Ammo ?? [])}";
    }

    [Fact]
    public void After_a_month_alone_everything_is_there()
    {
        var node = Field.Things.First(thing => thing.Kind is GatheringNodeComponentData && !Places.HasStranger(Field, thing.Place, "ferns"));
        _battle.Put(_ada, node.Place);
        var before = Describe();
        _battle.Pass(TimeSpan.FromDays(30));
        Assert.Equal(before, Describe());
        Assert.Contains(_ada.Player.FieldInboxMessages, report => report.InboxType == FieldInboxType.Personal_Gathering_Reward);
    }

    /// <summary>The days that were missed pass in a moment, and nobody could have come to the tomb meanwhile.</summary>
    [Fact]
    public void Whoever_falls_meanwhile_can_still_be_woken_up()
    {
        var group = _battle.Put(_ada, PlayerBases.FindPlace(Field)!.Value);
        Field.After(TimeSpan.FromDays(1), () =>
        {
            foreach (var fallen in new[] { group, PlayerBases.GuardsOf(Field, _battle.BaseOf(_ada))[0] }) Deaths.Fall(Field, fallen, group);
            // While a field wakes up, what has happened so far may be stored at any time.
            _battle.Settle();
        });
        _battle.Pass(TimeSpan.FromDays(10));
        Assert.Equal([true, true], _ada.Player.DeadUnitDatas.Select(unit => unit.IsRevivable()));
    }

    /// <summary>And for an hour afterwards.</summary>
    [Fact]
    public void Neighbours_raid_those_who_are_there()
    {
        var before = Describe();
        for (var hour = 0; hour < 14 * 24 && Describe() == before; hour++)
        {
            Field.Visits["ada"] = Field.Now;
            _battle.Pass(TimeSpan.FromHours(1));
        }
        Assert.NotEqual(before, Describe());
    }

    /// <summary>They live side by side, and somebody is on the way all day.</summary>
    [Fact]
    public void Neighbours_go_round_the_base_of_a_newcomer()
    {
        var ben = _battle.AddPlayer("ben");
        Field.Remove(_battle.BaseOf(ben));
        var home = FirstBases.Found(Field, "ben");
        var neighbour = Field.Things.First(thing => thing.IsGroup && Neighbours.Are(thing.Owner));
        Assert.False(MayEnter());
        _battle.Pass(TimeSpan.FromDays(3));
        Assert.True(MayEnter());

        bool MayEnter()
        {
            Field.Visits["ben"] = Field.Now;
            return Walking.FindWay(Field, neighbour, home.Place.Neighbours().First(beside => Field[beside].IsWalkable()), home.Place) is not null;
        }
    }

    /// <summary>Also beside somebody who lives far from all others.</summary>
    [Fact]
    public void Many_newcomers_find_room_in_sight_of_each_other()
    {
        for (var i = 0; i < 50; i++)
        {
            var newcomer = _battle.AddPlayer($"{i}", creatures: 0);
            Field.Remove(_battle.BaseOf(newcomer));
            var place = FirstBases.Found(Field, $"{i}").Place;
            Assert.InRange(Field.Bases.Values.Where(home => home.Owner != $"{i}").Min(home => home.Place.DistanceTo(place)), 3, 8);
        }
    }

    /// <summary>Also by what their neighbours have built.</summary>
    [Theory]
    [InlineData("ground", true)]
    [InlineData("land", false)]
    [InlineData("base", false)]
    public void A_newcomers_group_is_left_alone_until_it_goes_where_others_live(string place, bool isSpared)
    {
        var ben = _battle.AddPlayer("ben");
        Field.Remove(_battle.BaseOf(ben));
        FirstBases.Found(Field, "ben");
        var catapult = Field.Lookouts.First(thing => thing.Kind is CatapultComponentData && Neighbours.Are(thing.Owner));
        var near = catapult.Place.Within(Lookouts.GetRange(catapult)).Where(near => near != catapult.Place && Field[near].IsWalkable() && !Field.GroupsAt(near).Any());
        var group = _battle.Put(ben, place switch
        {
            "ground" => near.First(near => !Field[near].IsOccupied && Field.At(near).Count == 0),
            "land" => near.First(near => Field[near].IsOccupied && Field.At(near).Count == 0),
            _ => Field.Bases.Values.First(home => home.Tribe == catapult.Tribe).Place,
        });
        Field.Visits["ben"] = Field.Now;
        Assert.Equal(isSpared, PlayedLife.MustSpare(Field, catapult, group));
    }
}
