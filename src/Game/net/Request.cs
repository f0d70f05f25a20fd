using Newtonsoft.Json;

namespace Game;

/// <summary>What travels to the game server: who asks, from where, and the operation's own values.</summary>
public class Request
{
    static readonly JsonSerializerSettings Settings = new() { Converters = { new Vector3Converter() } };

    public string? UserId { get; set; }
    public string Version { get; set; } = "";
    public string DeviceId { get; set; } = "";
    public string? AuthToken { get; set; }

    /// <summary>Tells the server whether this game plays by its present design data.</summary>
    public int DataVersionCheckSum { get; set; }

    public Dictionary<string, object?> Body { get; } = [];

    /// <summary>Signs it with the player who plays now.</summary>
    public void Stamp()
    {
        UserId = AuthManager.AuthInfo.UserId;
        AuthToken = AuthManager.AuthInfo.Token;
        Version = Define.VersionCode;
        DeviceId = Device.Id;
        DataVersionCheckSum = DataRepository.Instance?.CheckSum ?? 0;
    }

    public bool HasSameBody(Request other) => JsonConvert.SerializeObject(Body, Settings) == JsonConvert.SerializeObject(other.Body, Settings);

    public string ToSerialize() => JsonConvert.SerializeObject(this, Settings);
}

/// <summary>A request of the player.</summary>
public class UserRequest : Request;

/// <summary>A request that concerns one tribe.</summary>
public class TribeRequest : UserRequest
{
    public string? TribeId { get; set; }
}
