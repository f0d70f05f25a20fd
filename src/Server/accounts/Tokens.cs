using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Server;

/// <summary>Signed tokens that say who somebody is (JWT, HMAC-SHA256).</summary>
public class Tokens(string key)
{
    static readonly string _header = Encode("""{"alg":"HS256","typ":"JWT"}"""u8);
    readonly byte[] _key = Convert.FromHexString(key);

    static string Encode(ReadOnlySpan<byte> bytes) => Base64Url.EncodeToString(bytes);

    string Sign(string content) => Encode(HMACSHA256.HashData(_key, Encoding.ASCII.GetBytes(content)));

    public string Make(string identity)
    {
        var claims = new JObject { ["sub"] = identity, ["exp"] = TimeManager.CurrentTime.AddHours(1).ToUnixTimeSeconds() };
        var content = $"{_header}.{Encode(Encoding.UTF8.GetBytes(claims.ToString(Formatting.None)))}";
        return $"{content}.{Sign(content)}";
    }

    /// <summary>
    /// The identity that an Authorization header proves, or null. The end of a token is for the client: it asks for a
    /// new one in time. Refusing here would lock everybody out whenever the calendar is moved.
    /// </summary>
    public string? Check(string? authorization)
    {
        if (authorization is null || !authorization.StartsWith("Bearer ", StringComparison.Ordinal)) return null;
        var token = authorization["Bearer ".Length..];
        var end = token.LastIndexOf('.');
        if (end <= _header.Length || !token.StartsWith(_header + ".", StringComparison.Ordinal)) return null;
        if (!Same(token[(end + 1)..], Sign(token[..end]))) return null;

        var claims = Base64Url.DecodeFromChars(token.AsSpan(_header.Length + 1, end - _header.Length - 1));
        return (string?)JObject.Parse(Encoding.UTF8.GetString(claims))["sub"];
    }

    /// <summary>Proves that this server has sold the product in this transaction.</summary>
    public string MakeReceipt(string product, string transaction) => Sign($"receipt {product} {transaction}");

    /// <summary>Takes as long for a wrong text as for a nearly right one.</summary>
    public static bool Same(string one, string other) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(one), Encoding.UTF8.GetBytes(other));
}
