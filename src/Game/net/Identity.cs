using System.Net.Http.Headers;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Somebody for whom the identity service vouches. Guests have no e-mail address.</summary>
public record IdentityUser(string Id, string Secret, string? Email);

/// <summary>What a player tells a sign-in provider.</summary>
public record Credential(AuthType Type, string Email, string Password);

/// <summary>
/// The identity service: guests and accounts by e-mail, and the tokens that prove them. The device remembers who is
/// signed in. Another service takes the place of this class and of nothing else.
/// </summary>
public class Identity
{
    const string FileName = "identity.json";

    readonly HttpClient _client = new() { Timeout = TimeSpan.FromSeconds(20) };
    string? _token;

    public IdentityUser? CurrentUser { get; private set; }

    public static Identity Open() => new()
    {
        CurrentUser = Device.Files.Read(FileName,
            text => JsonConvert.DeserializeObject<IdentityUser>(text) is { Id: not null, Secret: not null } user ? user : null),
    };

    public Task<IdentityUser> SignInAsGuest() => Enter("guest", null);

    public Task<IdentityUser> SignIn(Credential credential) => Enter("sign-in", credential);

    async Task<IdentityUser> Enter(string way, Credential? credential)
    {
        var reply = await Ask(HttpMethod.Post, way, Body(credential));
        _token = (string?)reply["token"];
        return Remember(new IdentityUser((string)reply["id"]!, (string)reply["secret"]!, (string?)reply["email"]));
    }

    /// <summary>The guest can also be reached by this address from now on. Fails when somebody else has it.</summary>
    public async Task<IdentityUser> Link(Credential credential)
    {
        var reply = await Ask(HttpMethod.Post, "link", Body(credential), await GetToken(refresh: true));
        return Remember(CurrentUser! with { Email = (string?)reply["email"] });
    }

    /// <summary>The token of whoever is signed in; asks the service when there is none yet.</summary>
    public async Task<string?> GetToken(bool refresh)
    {
        if (CurrentUser is not { } user) return null;
        if (_token == null || refresh)
            _token = (string?)(await Ask(HttpMethod.Post, "token", new JObject { ["id"] = user.Id, ["secret"] = user.Secret }))["token"];
        return _token;
    }

    public async Task Delete()
    {
        if (CurrentUser == null) return;
        await Ask(HttpMethod.Delete, "", null, await GetToken(refresh: true));
        SignOut();
    }

    public void SignOut()
    {
        (CurrentUser, _token) = (null, null);
        Device.Files.Delete(FileName);
    }

    IdentityUser Remember(IdentityUser user)
    {
        Device.Files.Write(FileName, JsonConvert.SerializeObject(user));
        return CurrentUser = user;
    }

    static JObject? Body(Credential? credential) => credential == null ? null : new JObject
    {
        ["type"] = (int)credential.Type, ["email"] = credential.Email, ["password"] = credential.Password,
    };

    async Task<JObject> Ask(HttpMethod method, string path, JObject? body, string? token = null)
    {
        using var message = new HttpRequestMessage(method, Servers.Identity + path);
        if (body != null) message.Content = new StringContent(body.ToString(), Encoding.UTF8, "application/json");
        if (token != null) message.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);
        using var reply = await _client.SendAsync(message);
        reply.EnsureSuccessStatusCode();
        var text = await reply.Content.ReadAsStringAsync();
        return text == "" ? [] : Json.ReadObject(text);
    }
}
