/*
 * Downloads the rune tables as one JSON object that maps table names to texts, and publishes the
 * result in Constants.RuneDatas. LoadRune waits for FetchRune, which leaves the texts in
 * _jsonData, then passes them to RuneTables one by one, starting with Base. A reply that is not
 * valid JSON sets _isUnreadable, and LoadRune then stops before it reads or publishes anything.
 */
using System.Collections;
using Newtonsoft.Json;

namespace Game;

/// <summary>Fetches the tables of runes, once for each start of the game. What cannot be read is left out.</summary>
public class RuneDataReader
{
    readonly RuneTables _tables = new()
    {
        Complain = text => Log.Warning(text),
        ComplainOfName = cell => Managers.ThrowSlackLog("[RuneDataReader] Enum parse error: " + cell),
    };

    Dictionary<string, string> _jsonData = [];
    bool _isUnreadable;

    static string Address => VersionValidate.Validation?.server is "dev" or "staging" ? Servers.DevelopmentRunes : Servers.Runes;

    /// <summary>After an answer that makes no sense, the tables that are there stay.</summary>
    public IEnumerator LoadRune()
    {
        yield return FetchRune();
        if (_isUnreadable) yield break;
        Read("Base", text => Log.Warning($"Skipped {_tables.Skipped} runes - Version : {_tables.ReadBase(text)}"));
        Read("Active", _tables.ReadActive);
        Read("Passive", _tables.ReadPassive);
        Read("Buff", _tables.ReadBuff);
        Constants.RuneDatas = _tables.Runes;
    }

    IEnumerator FetchRune()
    {
        var request = WebRequest.Get(Address + "/zorvik/fetch-rune");
        yield return request;
        if (!request.IsSuccess)
        {
            Log.Warning($"[LoadRuneAsync] - Failed to fetch rune data. Error: {request.Error}");
            yield break;
        }
        try
        {
            _jsonData = Json.Read<Dictionary<string, string>>(request.Text) ?? [];
        }
        catch (JsonException)
        {
            _isUnreadable = true;
        }
        // Missing tables are only warned about here; the loading goes on with those that came.
        if (RuneTables.Names.Any(table => !_jsonData.ContainsKey(table))) Log.Warning("[LoadRuneAsync] - Invalid JSON response format");
    }

    void Read(string table, Action<string> read)
    {
        // Each table has its own try, so a bad row in one does not keep the next from being read.
        try
        {
            // Keys are in lower case: "Base" is looked up as "base". A missing table is read as an
            // empty text.
            read(_jsonData.GetValueOrDefault(table.ToLowerInvariant(), ""));
        }
        // The table ends at this row.
        catch (Exception failure) when (failure is FormatException or OverflowException or KeyNotFoundException or ArgumentException
            or IndexOutOfRangeException)
        {
            Log.Error($"Failed to load rune_{table.ToLowerInvariant()} data\n{failure.Message}");
            if (table != "Buff") Managers.ReportFailure("B", failure.ToString(), nameof(RuneDataReader), "Read" + table);
        }
    }
}
