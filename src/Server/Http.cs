using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>JSON in and out of the plain services.</summary>
public static class Http
{
    public static Task Reply(this HttpContext http, JToken content)
    {
        http.Response.ContentType = "application/json";
        return http.Response.WriteAsync(content.ToString(Formatting.None));
    }

    /// <summary>For paths that nothing answers yet.</summary>
    public static Task ReplyNothing(this HttpContext http, ILogger log)
    {
        // A path from outside must not start new lines in the log.
        var path = new string([.. http.Request.Path.ToString().Take(100).Where(letter => !char.IsControl(letter))]);
        log.LogWarning("Nothing answers {Method} {Path} yet", http.Request.Method, path);
        http.Response.StatusCode = StatusCodes.Status404NotFound;
        return Task.CompletedTask;
    }

    /// <summary>Null when the request holds anything else than a JSON object.</summary>
    public static async Task<JObject?> ReadObject(this HttpContext http)
    {
        try
        {
            return Json.ReadObject(await http.ReadText());
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>Null when the member is missing or no text.</summary>
    public static string? Text(this JObject body, string name) => (body[name] as JValue)?.Value as string;

    /// <summary>Empty when the request holds no form that can be read.</summary>
    public static async Task<IFormCollection> ReadForm(this HttpContext http)
    {
        if (!http.Request.HasFormContentType) return FormCollection.Empty;
        try
        {
            return await http.Request.ReadFormAsync();
        }
        catch (Exception fault) when (fault is InvalidDataException or IOException)
        {
            return FormCollection.Empty;
        }
    }

    public static async Task<string> ReadText(this HttpContext http)
    {
        using var reader = new StreamReader(http.Request.Body, Encoding.UTF8);
        return await reader.ReadToEndAsync();
    }
}
