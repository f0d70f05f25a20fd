using System.Text;
using Microsoft.AspNetCore.Http;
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

    public static async Task<string> ReadText(this HttpContext http)
    {
        using var reader = new StreamReader(http.Request.Body, Encoding.UTF8);
        return await reader.ReadToEndAsync();
    }
}
