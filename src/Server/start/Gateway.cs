using System.Globalization;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>What the client asks before anybody has signed in: versions, settings, news, rune tables and web pages.</summary>
public class Gateway(ServerFiles files)
{
    const string Pages = "server/pages";

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapGet("/zorvik/version-validate", http => http.Reply(Version(http.Request.Query["version"].ToString())));
        routes.MapGet("/zorvik/fetch-configs", http => http.Reply(Configs($"{http.Request.Scheme}://{http.Request.Host}")));
        routes.MapGet("/zorvik/fetch-announcement", http => http.Reply(Announcements(http.Request.Query["language"].ToString())));
        routes.MapGet("/zorvik/fetch-rune", http => http.Reply(Runes()));
        routes.MapGet("/privacyPolicy.html", http => Page(http, "privacyPolicy"));
        routes.MapGet("/tos.html", http => Page(http, "tos"));
        routes.MapGet("/community.html", http => Page(http, "community"));
        // An invitation leads to the same words: how to play here together.
        routes.MapGet("/invite", http => Page(http, "community"));
    }

    static JObject Version(string version) => new()
    {
        ["current_version"] = version,
        ["live_version"] = version,
        ["require_update"] = false,
        ["server"] = "live",
    };

    JObject Configs(string gateway)
    {
        var settings = JObject.Parse(files.Text("server/configs.json")!.Replace("@gateway", gateway));
        return new() { ["configs"] = new JArray(settings.Properties().Select(s => new JObject { ["key"] = s.Name, ["value"] = s.Value })) };
    }

    JObject Announcements(string language)
    {
        var posts = new JArray();
        foreach (var post in Json.Read<List<JObject>>(files.Text("server/announcements.json")!)!)
        {
            if (DateTimeOffset.Parse((string)post["Valid Date"]!, CultureInfo.InvariantCulture) <= TimeManager.CurrentTime) continue;
            post["Content"] = post["Content"]![language] ?? post["Content"]!["en"];
            posts.Add(post);
        }
        return new() { ["announcements"] = posts };
    }

    JObject Runes() => new(RuneTables.Names.Select(table => new JProperty(table, files.Text($"data/runes/{table}.csv") ?? "")));

    /// <summary>In the language that the game names, or else in one that the browser would like.</summary>
    Task Page(HttpContext http, string name)
    {
        var browser = http.Request.GetTypedHeaders().AcceptLanguage.OrderByDescending(wish => wish.Quality ?? 1).Select(wish => wish.Value.ToString());
        var language = http.Request.Query["language"].Concat(browser).Select(Translation).FirstOrDefault(found => found != null) ?? "en";
        http.Response.ContentType = "text/html; charset=utf-8";
        return http.Response.WriteAsync(files.Text($"{Pages}/{language}/{name}.html")!);
    }

    /// <summary>The folder for a wish such as "de-AT". Browsers name Traditional Chinese by the places that write it.</summary>
    string? Translation(string? wish)
    {
        if (wish is "zh-TW" or "zh-HK" or "zh-MO") wish = "zh-Hant";
        return files.Folders(Pages).Where(language => $"{wish}-".StartsWith($"{language}-", StringComparison.OrdinalIgnoreCase))
            .MaxBy(language => language.Length);
    }
}
