using Microsoft.Extensions.Logging;

namespace Server;

/// <summary>The sheets as files: read at the start and again whenever one changes.</summary>
public sealed class DesignData : IDisposable
{
    static readonly TimeSpan _pause = TimeSpan.FromSeconds(1);

    readonly string _folder;
    readonly ILogger _log;
    readonly Timer _watch;
    DateTime _edited;
    bool _isChecked;

    /// <summary>All sheets, ready to send.</summary>
    public Reply Reply { get; private set; } = null!;

    public int CheckSum => DataRepository.Instance.CheckSum;

    /// <summary>Fails when a sheet is missing or cannot be read: there is no game without them.</summary>
    public DesignData(string folder, ILogger log)
    {
        _folder = folder;
        _log = log;
        _edited = LastEdit();
        Load();
        _watch = new Timer(_ => Refresh(), null, _pause, _pause);
    }

    DateTime LastEdit() => Directory.EnumerateFiles(_folder, "*.json").Concat(Directory.EnumerateFiles(_folder, "*.csv", SearchOption.AllDirectories))
        .Max(File.GetLastWriteTimeUtc);

    void Load()
    {
        var sheets = SheetFiles.Read(_folder);
        var data = new DataRepository();
        if (!data.Apply(sheets)) throw new InvalidDataException("the design data is incomplete");
        data.TribeData = SheetFiles.ReadMapRules(_folder);
        data.ConstantsData.RuneDatas = RuneTables.ReadFolder(Path.Combine(_folder, "runes"));
        DataRepository.Use(data);
        Reply = Reply.Success(Records.Write(sheets));
    }

    /// <summary>Names what is wrong in sheets that can be read all the same. Nobody has to wait for it.</summary>
    void Check()
    {
        _isChecked = true;
        foreach (var fault in DataCheck.Run(_folder)) _log.LogError("{Fault}", fault);
    }

    void Refresh()
    {
        try
        {
            if (!_isChecked) Check();
            var edited = LastEdit();
            if (edited == _edited) return;
            _edited = edited;
            _isChecked = false;
            Load();
            _log.LogInformation("The design data changed");
        }
        // Half written or mistyped: the old sheets go on until the file is right. What escapes a timer would end the server.
        catch (Exception fault)
        {
            _log.LogError("The design data stays as it was: {Why}", fault.Message);
        }
    }

    public void Dispose() => _watch.Dispose();
}
