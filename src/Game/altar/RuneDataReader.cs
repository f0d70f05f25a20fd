using System.Collections;
using Newtonsoft.Json;

namespace Game;

/// <summary>Fetches the tables of runes, once for each start of the game. What cannot be read is left out.</summary>
public class RuneDataReader
{
    readonly RuneTables _tables = new() { Complain = text => Managers.ThrowSlackLog("[RuneDataReader] Enum parse error: " + text) };

    Dictionary<string, string> _jsonData = [];

    public IEnumerator LoadRune()
    {
        yield return FetchRune();
        foreach (var table in RuneTables.Names) Read(table);
        Constants.RuneDatas = _tables.Runes;
    }

    IEnumerator FetchRune()
    {
        var request = WebRequest.Get(Servers.Gateway + "/zorvik/fetch-rune");
        yield return request;
        if (!request.IsSuccess) yield break;
        try
        {
            _jsonData = Json.Read<Dictionary<string, string>>(request.Text) ?? [];
        }
        catch (JsonException)
        {
            Log.Warning("[LoadRuneAsync] - Invalid JSON response format");
        }
    }

    void Read(string table)
    {
        if (!_jsonData.TryGetValue(table, out var text)) return;
        try
        {
            _tables.Read(table, text);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or KeyNotFoundException or ArgumentException or IndexOutOfRangeException)
        {
            Log.Error($"Failed to load rune_{table} data\n{failure.Message}");
            Managers.ReportFailure("B", failure.ToString(), nameof(RuneDataReader), table);
        }
    }
}
