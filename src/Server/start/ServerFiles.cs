namespace Server;

/// <summary>The game's folder "assets": beside the program, or above it while developing.</summary>
public class ServerFiles
{
    readonly string _root = Find();

    static string Find()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
            if (Directory.Exists(System.IO.Path.Combine(at.FullName, "assets", "server")))
                return System.IO.Path.Combine(at.FullName, "assets");
        throw new DirectoryNotFoundException($"no folder 'assets' beside or above {AppContext.BaseDirectory}");
    }

    public string Path(string relative) => System.IO.Path.Combine(_root, relative);

    public IEnumerable<string> Folders(string relative) => Directory.EnumerateDirectories(Path(relative)).Select(folder => System.IO.Path.GetFileName(folder));

    /// <summary>Null when there is no such file.</summary>
    public string? Text(string relative) => File.Exists(Path(relative)) ? File.ReadAllText(Path(relative)) : null;
}
