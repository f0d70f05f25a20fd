using System.Diagnostics;
using Game;
using Microsoft.Extensions.Logging.Abstractions;
using Server;
using Zorvik.Tribe.Battle;
using Zorvik.Tribe.Battle.Shared.Enums;
using Zorvik.Tribe.Battle.Shared.Models;
using Zorvik.Tribe.Battle.Shared.Models.V2;
using Zorvik.Tribe.Battle.Shared.Utils;

namespace Benchmarks;

/// <summary>The tribe map at its busiest: groups that walk, fight and gather on every field.</summary>
static class LiveField
{
    const int Groups = 500, Structures = 300, Listeners = 50, Missed = 10_000;
    static readonly TimeSpan _tick = TimeSpan.FromMilliseconds(250);

    internal static void Run()
    {
        var folder = new ServerFiles().Path("data");
        var data = new DataRepository { TribeData = SheetFiles.ReadMapRules(folder) };
        data.Apply(SheetFiles.Read(folder));
        DataRepository.Use(data);
        var (field, crowd) = Fill(1);

        var ticks = new List<double>();
        for (var i = 0; i < 4 * 60 * 5; i++)
        {
            crowd.Move();
            var started = Stopwatch.GetTimestamp();
            Tick(field);
            ticks.Add(Stopwatch.GetElapsedTime(started).TotalMilliseconds);
        }
        ticks.Sort();
        Measure.Below($"tribe map: a tick with {Groups} groups, {Structures} structures and {Listeners} players", ticks[ticks.Count / 2], 10);

        while (field.Broadcasts.Last < Missed) Tick(field);
        Measure.Below($"tribe map: {Missed} messages that somebody missed",
            Measure.Time(() => WrittenMessages.Write(field.Broadcasts.After(field.Broadcasts.Last - Missed)!)), 100);

        var picture = HubBody.Write(field.Show());
        Measure.Below("tribe map: the whole field written", Measure.Time(() => HubBody.Write(field.Show())), 50);
        HubBody.Prepare();
        var first = Stopwatch.GetTimestamp();
        HubBody.Read<FieldDetails>(picture);
        Measure.Below("tribe map: the whole field read for the first time", Stopwatch.GetElapsedTime(first).TotalMilliseconds, 50);
        Measure.Below("tribe map: the whole field read", Measure.Time(() => HubBody.Read<FieldDetails>(picture)), 50);

        var fields = TribeFields.Open.Select(index => Fill(index, 100)).ToList();
        var (before, seconds) = (Process.GetCurrentProcess().TotalProcessorTime, 20);
        for (var i = 0; i < 4 * seconds; i++)
            foreach (var (one, its) in fields)
            {
                its.Move();
                Tick(one);
            }
        Measure.Below($"tribe map: processor time of {fields.Count} fields",
            (Process.GetCurrentProcess().TotalProcessorTime - before).TotalMilliseconds / seconds, 1000, "ms a second");
        GC.Collect();
        Measure.Below("tribe map: memory with all fields", Process.GetCurrentProcess().WorkingSet64 / 1e6, 1000, "MB");
        GC.KeepAlive(fields);
    }

    /// <summary>As the server does it: time passes, and the news go out to everybody as one message.</summary>
    static void Tick(Field field)
    {
        field.Advance(field.Now + _tick);
        field.Changes.Clear();
        foreach (var news in field.Broadcasts.Take())
        {
            var frame = HubFrame.Wrap(null, HubMethod.OnBroadcastMessages, news);
            GC.KeepAlive(frame);
        }
        field.Letters.Clear();
    }

    static (Field Field, Wanderers Crowd) Fill(int index, int groups = Groups)
    {
        var people = new People();
        var field = new Field(index, people, TimeManager.CurrentTime);
        Origins.Fill(field);
        for (var i = 0; i < 60; i++) people.Learn(new Person($"player{i}", $"Player {i}", $"tribe{i / 6}", 200, new Skin().ToBase64()));
        for (var i = 0; i < 10; i++) people.Learn(new Clan($"tribe{i}", $"Tribe {i}", $"T{i}", new TribeSymbol().ToBase64()));
        for (var i = 0; i < 60; i++) PlayerBases.Found(field, $"player{i}", PlayerBases.FindPlace(field)!.Value);
        for (var tribe = 0; tribe < 10; tribe++)
        {
            var place = PlayerBases.FindPlace(field)!.Value;
            Server.Structures.Build(field, TribeStructureType.StructureWarehouse, $"player{6 * tribe}", $"tribe{tribe}", place);
            List<TilePosition> land = [.. place.Within(3).Where(near => field[near].IsBuildable() && !field[near].IsOccupied)];
            Land.SetHolder(field, land, $"tribe{tribe}");
            foreach (var at in land.Where(at => field.At(at).Count == 0).Take(Structures / 10 - 7))
                Server.Structures.Build(field, at.X % 3 == 0 ? TribeStructureType.StructureAlarmTower : TribeStructureType.StructureWall,
                    $"player{6 * tribe}", $"tribe{tribe}", at);
        }
        field.Broadcasts.IsHeard = true;
        return (field, new(field, groups));
    }

    /// <summary>Always on the way to somewhere, and back again after a death.</summary>
    sealed class Wanderers(Field field, int count)
    {
        readonly Random _chance = new(1);
        List<Thing> _groups = [];

        internal void Move()
        {
            _groups.RemoveAll(group => field.Find(group.Id) is null);
            while (_groups.Count < count)
            {
                var owner = _chance.Next(60);
                _groups.Add(Server.Groups.Spawn(field, new UnitGroupComponentData { UnitIds = [1], Level = 300, Skin = new() },
                    $"player{owner}", $"tribe{owner / 6}", field.Bases[$"player{owner}"].Place, new Status { Hp = 2000, Damage = 90, Speed = 100 }, []));
            }
            // Each sets out again every half minute.
            foreach (var group in _groups)
                if (_chance.Next(120) == 0 && group is { IsStanding: true, IsFighting: false }
                    && Walking.FindWay(field, group, group.Place, PositionExtension.At(_chance.Next(10_000))) is { Count: > 1 } way)
                    Walking.Start(field, group, way);
        }
    }
}
