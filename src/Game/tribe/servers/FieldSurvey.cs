using System.Collections;
using Newtonsoft.Json;
using Zorvik.Tribe.Battle.Shared.Api;

namespace Game;

/// <summary>How the fields of a battle server are at this moment. All are asked at once, or it would take minutes.</summary>
sealed class FieldSurvey
{
    /// <summary>Seconds for an answer.</summary>
    const float Patience = 5;

    /// <summary>Null for a field that has not answered.</summary>
    public FieldStatus?[] Statuses { get; } = new FieldStatus?[TribeFields.Count];
    public FieldInformation?[] Details { get; } = new FieldInformation?[TribeFields.Count];

    public IEnumerator Ask(string server)
    {
        var questions = Enumerable.Range(1, TribeFields.Count).Select(field =>
        {
            ServerInfo place = new();
            place.SetUrlsFromServerFieldIndex(server, field);
            return (Status: Get(place, $"GetFieldStatus?userId={Uri.EscapeDataString(Me.Id)}"), Detail: Get(place, "GetFieldDetail"));
        }).ToList();
        foreach (var (i, (status, detail)) in questions.Index())
        {
            yield return status;
            yield return detail;
            (Statuses[i], Details[i]) = (Read<FieldStatus>(status), Read<FieldInformation>(detail));
        }
    }

    static WebRequest Get(ServerInfo place, string question) => WebRequest.Get($"{place.HttpUrl}/server/{question}", Patience);

    static T? Read<T>(WebRequest answer) where T : class
    {
        if (!answer.IsSuccess) return null;
        try
        {
            return Json.Read<T>(answer.Text);
        }
        catch (JsonException failure)
        {
            // One field that talks nonsense does not hide the others.
            Log.Info($"A field cannot be read: {failure.Message}");
            return null;
        }
    }
}
