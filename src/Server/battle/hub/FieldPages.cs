using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>What the game reads about the fields before it goes to one.</summary>
public sealed class FieldPages(BattleServer battle, Archive archive, Tokens tokens)
{
    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapGet("/zorvik/GetTribeServeList", http => http.Reply(new JObject
        {
            ["body"] = new JObject
            {
                ["ServerUrlTemplate"] = BattleAddress.UrlTemplate, ["ServerList"] = new JArray(BattleAddress.ServerName),
            }.ToString(Formatting.None),
        }));
        routes.MapGet("/field-{index:int}/lookup/initial", FindFirst);
        routes.MapGet("/field-{index:int}/server/GetFieldStatus", http => Show(http, (map, index) =>
            GetStatus(map, map[index], http.Request.Query["userId"].ToString()), index => new FieldStatus { FieldIndex = index }));
        routes.MapGet("/field-{index:int}/server/GetFieldDetail", http => Show(http, (map, index) => GetDetail(map[index]), Closed));
    }

    static int IndexOf(HttpContext http) => int.Parse((string)http.Request.RouteValues["index"]!, System.Globalization.CultureInfo.InvariantCulture);

    async Task Show<T>(HttpContext http, Func<TribeMap, int, T> read, Func<int, T> closed)
    {
        var index = IndexOf(http);
        var page = await battle.Ask(map => TribeFields.IsOpen(index) ? read(map, index) : closed(index));
        await http.Reply(JObject.Parse(JsonConvert.SerializeObject(page)));
    }

    /// <summary>The field of the player's base, or the one where a newcomer begins.</summary>
    async Task FindFirst(HttpContext http)
    {
        var player = tokens.Check($"Bearer {http.Request.Headers.Authorization}") is { } identity ? archive.Players.FindOf(identity)?.Player : null;
        var index = await battle.Ask(map => player is not null && map.FindBase(player.Id) is var (field, _)
            ? field.Index
            : FirstBases.FindField(map, player?.TribeId ?? "").Index);
        await http.Response.WriteAsync($"{BattleAddress.UrlTemplate.Replace("{0}", BattleAddress.ServerName)}:7000/field-{index:00}");
    }

    static FieldStatus GetStatus(TribeMap map, Field field, string user) => new()
    {
        FieldIndex = field.Index,
        PopulationDensity = Math.Min(1, (float)field.Bases.Count / Define.TribeServerMaxPopulation),
        HasPlayerBase = field.Bases.ContainsKey(user),
        HasWarehouse = map.People.Find(user) is { Tribe: not "" } person && field.Warehouses.ContainsKey(person.Tribe),
        HasBoss = field.Find(field.Ground.Notes.Boss) is not null,
        HasBossRunestone = field.Things.Any(thing => thing.Kind is BossRunestoneComponentData),
        BossLevel = field.Ground.Notes.BossLevel,
        TotalBaseCount = field.Bases.Count,
        TotalTrophy = field.Bases.Values.Sum(home => ((PlayerBaseComponentData)home.Kind).Trophy),
    };

    FieldInformation GetDetail(Field field)
    {
        var hours = field.Ground.Notes.Hours;
        return new()
        {
            FieldIndex = field.Index,
            EmptyLandRateOverTime = [.. hours.Select(hour => hour.EmptyLand)],
            DeadZorvikCountOverTime = [.. hours.Select(hour => hour.Deaths)],
            ConnectionCountOverTime = [.. hours.Select(hour => hour.Players)],
            BossLevel = field.Ground.Notes.BossLevel,
            IsBossAlive = field.Find(field.Ground.Notes.Boss) is not null,
            BossSpawnTime = FieldBosses.GetSpawnTime(field),
            LastUpdated = TimeManager.CurrentTime,
            TotalPlayerCount = battle.CountPlayers(field.Index) + field.Things.Count(thing => thing.Kind is UnitGroupComponentData
                && !PlayedLife.IsPlayer(thing.Owner)),
        };
    }

    static FieldInformation Closed(int index) =>
        new()
        {
            FieldIndex = index, EmptyLandRateOverTime = [0], DeadZorvikCountOverTime = [0], ConnectionCountOverTime = [0],
            LastUpdated = TimeManager.CurrentTime,
        };
}
