using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Reads what a signed token says about itself.</summary>
public static class JwtUtils
{
    /// <summary>A token that does not say when it ends has ended long ago.</summary>
    public static DateTimeOffset GetExpirationTime(string jwtToken)
    {
        try
        {
            return jwtToken.Split('.') is [_, var claims, ..] && Json.ReadObject(Base64Decode(claims))["exp"] is { Type: JTokenType.Integer } end
                ? DateTimeOffset.FromUnixTimeSeconds((long)end) : DateTimeOffset.MinValue;
        }
        catch (Exception failure) when (failure is FormatException or JsonException or ArgumentException)
        {
            return DateTimeOffset.MinValue;
        }
    }

    public static string Base64Decode(string base64String)
    {
        var text = base64String.Replace('-', '+').Replace('_', '/');
        return Encoding.UTF8.GetString(Convert.FromBase64String(text.PadRight((text.Length + 3) / 4 * 4, '=')));
    }
}
