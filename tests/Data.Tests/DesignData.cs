using Game;

namespace Data.Tests;

/// <summary>The design data that ships with the game.</summary>
static class DesignData
{
    public static string Folder { get; } = FindFolder();

    /// <summary>Puts the shipped sheets in force.</summary>
    public static DataRepository Load()
    {
        var data = new DataRepository();
        data.Apply(SheetFiles.Read(Folder));
        DataRepository.Use(data);
        return data;
    }

    static string FindFolder()
    {
        var at = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(at.FullName, "Zorvik.slnx"))) at = at.Parent!;
        return Path.Combine(at.FullName, "assets", "data");
    }
}
