using Xunit.Abstractions;

namespace Server.Tests;

/// <summary>However four players in two tribes live, each of their creatures is in one place, and nobody disappears.</summary>
[Collection(nameof(TimeManager))]
public sealed class HerdTests(ITestOutputHelper output)
{
    /// <summary>More of them by hand: ZORVIK_DEEDS=10000, and ZORVIK_SEED for others.</summary>
    static readonly int _deeds = Whims.Setting("ZORVIK_DEEDS", 1000), _seed = Whims.Setting("ZORVIK_SEED", 1);

    [Fact]
    public Task A_herd_adds_up_after_each_deed() => OneThread.Run(_seed, async () =>
    {
        await using var realm = new Realm();
        var deeds = new Deeds(realm, _seed);
        await deeds.Begin();
        var ledger = new Ledger(realm, deeds);
        for (var turn = 0; turn < _deeds; turn++)
        {
            await deeds.Act();
            if (await ledger.Check() is { } fault) Assert.Fail($"seed {_seed}, deed {turn}: {fault}\n{deeds.Log}");
        }
        foreach (var (move, count) in ledger.Moves) output.WriteLine($"{move} {count}");
        foreach (var (name, (done, refused)) in deeds.Counts) output.WriteLine($"{name} {done} {refused}");
    });

    /// <summary>The game asks for the record as soon as it hears, and nobody would tell it again.</summary>
    [Fact]
    public async Task Nobody_hears_of_what_is_not_stored_yet()
    {
        await using var realm = new Realm();
        var deeds = new Deeds(realm, _seed);
        await deeds.Begin();
        var ada = deeds.Actors[0];
        var line = await FieldLine.Join(realm.Battle, ada.Id, 1);
        var known = -1;
        line.Reported += () => known = realm.Find(ada.Id)!.Player.FieldInboxMessages.Count;
        await realm.Battle.Ask(map =>
        {
            new FieldReport(map[1], FieldInboxType.Personal_Group_Death).Send(ada.Id);
            return 0;
        });
        await line.Look();
        Assert.Equal(1, known);
    }
}
