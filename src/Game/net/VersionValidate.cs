using System.Collections;
using Newtonsoft.Json;

namespace Game;

/// <summary>What the version service says about this version of the game.</summary>
public class VersionValidateData
{
    public string current_version { get; set; } = "";

    /// <summary>The one that the store offers.</summary>
    public string live_version { get; set; } = "";
    public bool require_update { get; set; }

    /// <summary>"dev", "staging", or anything else for the live servers.</summary>
    public string server { get; set; } = "";
}

/// <summary>Asks whether this version may still play, and on which servers.</summary>
public static class VersionValidate
{
    /// <summary>The last answer. Absent until there was one; then the live servers count, and no update is due.</summary>
    public static VersionValidateData? Validation { get; set; }

    public static IEnumerator Validate()
    {
        var request = WebRequest.Get($"{Servers.Gateway}/zorvik/version-validate?version={Uri.EscapeDataString(Define.VersionCode)}&os=android");
        yield return request;
        if (!request.IsSuccess) yield break;
        try
        {
            Validation = Json.Read<VersionValidateData>(request.Text);
            Log.Info(request.Text);
        }
        catch (JsonException failure)
        {
            Log.Info($"Request error: {failure.Message}");
        }
    }

    /// <summary>Sends players of an outdated version to the store. True when that was necessary.</summary>
    public static bool RequireUpdate()
    {
        if (Validation is not { require_update: true }) return false;
        Notice.Show("new_version", Words.GetText("please_update"), NoticeButtonType.Store);
        return true;
    }
}
