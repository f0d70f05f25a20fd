using System.Diagnostics;
using System.Net;
using System.Net.Http.Headers;
using Newtonsoft.Json.Linq;

namespace Benchmarks;

/// <summary>Many players who all want an answer of the game server at the same moment.</summary>
static class Crowd
{
    const int Players = 100;

    internal static async Task Run()
    {
        var folder = TemporaryFolder.Make();
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Benchmarks"),
            ["serve", "--data", folder, "--parent", $"{Environment.ProcessId}"])
        {
            RedirectStandardOutput = true,
            RedirectStandardInput = true,
        };
        using var server = Process.Start(start)!;
        var addresses = JObject.Parse(await server.StandardOutput.ReadLineAsync() ?? "{}");
        using var http = new HttpClient(new HttpClientHandler { AutomaticDecompression = DecompressionMethods.GZip });
        http.DefaultRequestHeaders.Add("X-API-KEY", (string)addresses["key"]!);
        var players = await Task.WhenAll(Enumerable.Range(0, Players).Select(_ => Player.SignUp(http, addresses)));

        var times = new List<double>();
        for (var round = 0; round < 2 * Measure.Repeats; round++)
            times.AddRange(await Task.WhenAll(players.Select(player => player.Time("user/toggle-gift-name"))));
        times.Sort();
        Measure.Below($"server: an answer for each of {Players} players at once", times[times.Count / 2], 50);
        await Strangers.Run(folder, players[0]);
        await players[0].Talk();
        server.Kill();
    }

    internal sealed class Player(HttpClient http, JObject addresses, JObject guest)
    {
        string? _id;

        internal static async Task<Player> SignUp(HttpClient http, JObject addresses)
        {
            using var reply = await http.PostAsync($"{addresses["identity"]}guest", null);
            var player = new Player(http, addresses, JObject.Parse(await reply.Content.ReadAsStringAsync()));
            player._id = (string)(await player.Ask("user/sign-up", new { username = "Ada" }))["Id"]!;
            return player;
        }

        internal Task Talk() => Benchmarks.Talk.Spread((string)addresses["chat"]!, _id!, (string)guest["token"]!);

        internal async Task<double> Time(string path, object? body = null)
        {
            var started = Stopwatch.GetTimestamp();
            await Ask(path, body ?? new { });
            return Stopwatch.GetElapsedTime(started).TotalMilliseconds;
        }

        async Task<JObject> Ask(string path, object body)
        {
            var envelope = JObject.FromObject(new
            {
                UserId = _id, Version = "1", DeviceId = "d", AuthToken = guest["id"], DataVersionCheckSum = 0, Body = body,
            });
            using var request = new HttpRequestMessage(HttpMethod.Put, $"{addresses["api"]}{path}") { Content = new StringContent(envelope.ToString()) };
            request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", (string)guest["token"]!);
            request.Headers.Add("Idempotency-Key", $"{Guid.NewGuid()}");
            using var reply = await http.SendAsync(request);
            return JObject.Parse(await reply.EnsureSuccessStatusCode().Content.ReadAsStringAsync());
        }
    }
}
