using Xunit.Abstractions;

namespace Server.Tests;

/// <summary>Whoever has seen a field once knows all of it by what is told afterwards.</summary>
[Collection(nameof(TimeManager))]
public sealed class RebuildTests(ITestOutputHelper output) : IDisposable
{
    readonly Battlefield _battle = new();
    readonly Random _chance = new(1);

    public void Dispose() => _battle.Dispose();

    Crowd Gather()
    {
        var players = Enumerable.Range(0, 20).Select(i => _battle.AddPlayer($"player{i}")).ToArray();
        foreach (var player in players)
        {
            foreach (var item in Enum.GetValues<Define.ItemType>()) player.Player.Inventory[item] = 10_000;
            player.Player.Runes = Enumerable.Range(1, 30).ToDictionary(id => id, _ => new Rune { Level = 3 });
            player.Player.RuneSlots = [new() { Slots = [1, 2, 3, 4, 5, 6] }, new() { Slots = [11, 12, 13, 14, 15, 17] }];
        }
        return new(_battle, [.. Enumerable.Range(0, 3).Select(i => _battle.AddTribe($"tribe{i}", players[(6 * i)..(6 * i + 6)]))], seed: 1);
    }

    [Fact]
    public async Task A_day_of_twenty_players_can_be_followed_by_ear()
    {
        var crowd = Gather();
        _battle.Hear();
        var (steady, patchy) = (new Onlooker(_battle.Look()), new Onlooker(_battle.Look()));
        var heard = new SortedDictionary<string, int>();
        var end = Battlefield.Now.AddDays(1);
        for (var turn = 0; Battlefield.Now < end; turn++)
        {
            crowd.Act();
            if (turn % 4 == 0) _battle.Pass(_chance.Next(10) == 0 ? 20 : 0.25 * _chance.Next(1, 20));
            foreach (var bundle in _battle.Hear())
            {
                steady.Hear(bundle);
                foreach (var message in bundle) heard[message!.GetType().Name] = heard.GetValueOrDefault(message.GetType().Name) + 1;
            }
            if (turn % 400 != 0) continue;
            Same(steady, turn);
            // Whose line breaks again and again hears all that was missed at once.
            if (_chance.Next(3) > 0) continue;
            if (_battle.Field.Broadcasts.After(patchy.Last) is { } missed)
                patchy.Hear(HubBody.Read<BroadcastedMessageUnion?[]>(WrittenMessages.Write(missed)), isLate: true);
            else patchy = new(_battle.Look());
            Same(patchy, turn);
        }
        foreach (var (name, count) in heard) output.WriteLine($"{name} {count}");
        foreach (var (name, (done, refused)) in crowd.Counts.OrderBy(command => command.Key)) output.WriteLine($"{name} {done} {refused}");
        // Of 35 kinds.
        Assert.True(heard.Count > 32, "too little happened");

        // And a server that starts anew finds the same.
        var again = await _battle.Reload();
        Assert.Null(new Onlooker(_battle.Look()).CompareAfterRestart(again));
    }

    void Same(Onlooker onlooker, int turn) => Assert.Null(onlooker.Compare(_battle.Look()) is { } difference ? $"turn {turn}: {difference}" : null);

    /// <summary>Or whoever comes back to it waits too long.</summary>
    [Fact]
    public async Task A_field_that_has_slept_for_a_year_makes_up_for_four_weeks()
    {
        var rhythm = _battle.Field.Ground.Notes.Alarms.Values.Min() - _battle.Field.Now;
        var field = await _battle.Reload(TimeSpan.FromDays(365));
        Assert.Equal(TimeSpan.FromDays(28), Battlefield.Now.AddDays(365) - field.Now);
        Assert.Equal(rhythm, field.Ground.Notes.Alarms.Values.Min() - field.Now);
        Assert.True(field.Changes.MustBeStored);
    }

    /// <summary>The machine's clock was ahead for a while, and has been put right.</summary>
    [Fact]
    public async Task A_field_from_the_future_goes_on_at_once()
    {
        var rhythm = _battle.Field.Ground.Notes.Alarms.Values.Min() - _battle.Field.Now;
        var field = await _battle.Reload(TimeSpan.FromDays(-30));
        Assert.Equal((Battlefield.Now.AddDays(-30), rhythm), (field.Now, field.Ground.Notes.Alarms.Values.Min() - field.Now));
    }

    [Fact]
    public async Task No_thing_has_the_number_of_one_that_has_gone()
    {
        var last = Structures.Build(_battle.Field, TribeStructureType.StructureWall, "", "", PlayerBases.FindPlace(_battle.Field)!.Value);
        Structures.Remove(_battle.Field, last);
        Assert.Equal(last.Id, (await _battle.Reload()).LastId);
    }

    /// <summary>Chance begins anew with each server.</summary>
    [Fact]
    public void Reports_never_share_an_id()
    {
        Assert.NotEqual(Report(), Report());

        string? Report()
        {
            _battle.Field.Chance = new Random(1);
            new FieldReport(_battle.Field, FieldInboxType.Personal_Gathering_Reward).Send("ada");
            return _battle.Field.Reports[^1].InboxId;
        }
    }

    [Fact]
    public void A_quiet_month_passes_in_seconds()
    {
        _battle.Hear();
        var onlooker = new Onlooker(_battle.Look());
        for (var hour = 0; hour < 30 * 24; hour++)
        {
            _battle.Pass(3600);
            _battle.Hear().ForEach(bundle => onlooker.Hear(bundle));
            if (hour % 24 == 0) Same(onlooker, hour);
        }
        output.WriteLine($"{onlooker.Last} messages");
    }
}
