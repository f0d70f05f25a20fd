namespace Engine;

/// <summary>All that the game loads by name: "Name", or "Folder/Name" where the name alone is not enough.</summary>
public static partial class Assets
{
    static readonly Dictionary<Type, AssetKind> Kinds = [];
    static readonly string Usual = FindRoot();
    static string? _root;
    static List<AssetFile>? _files;

    static Assets() => SpriteFiles.Register();

    /// <summary>The folder "assets": beside the program, or above it while developing.</summary>
    public static string Root
    {
        get => _root ?? Usual;
        set
        {
            _root = value;
            Forget();
        }
    }

    /// <summary>Every file below the root, in the order of their paths.</summary>
    public static IReadOnlyList<AssetFile> Files => _files ??= ListFiles();

    /// <summary>Says how assets of a type come from files: those below one of the folders, with one of the extensions.</summary>
    public static void Register<T>(string folders, string extensions, Func<AssetFile, T?> load) where T : class
    {
        var (below, kinds) = (folders.Split(' '), extensions.Split(' '));
        Kinds[typeof(T)] = new AssetKind(() => Files
            .Where(f => kinds.Contains(f.Extension) && below.Any(f.IsBelow))
            .Select(f => new Asset(f.Name, f.Folder, f.Relative, () => load(f))));
    }

    /// <summary>Says where assets of a type come from that share a file, in that file's own order.</summary>
    public static void Register<T>(Func<IEnumerable<(string Name, T Value)>> all) where T : class =>
        Kinds[typeof(T)] = new AssetKind(() => all().Select(a => new Asset(a.Name, "", a.Name, () => a.Value)));

    /// <summary>Null, and a line in the log, when there is no such asset of this kind. One found is loaded once.</summary>
    public static T? Get<T>(string name) where T : class => KindOf(typeof(T))?.Get(name, typeof(T).Name) as T;

    /// <summary>For those who can do without it.</summary>
    public static T? Find<T>(string name) where T : class => KindOf(typeof(T))?.Find(name) as T;

    internal static object? Find(Type type, string name) => KindOf(type)?.Find(name);

    /// <summary>All of a kind, in a folder or everywhere, always in the same order.</summary>
    public static IReadOnlyList<T> All<T>(string? folder = null) where T : class =>
        KindOf(typeof(T))?.All(folder).OfType<T>().ToArray() ?? [];

    /// <summary>Names of all assets of a kind, without loading them.</summary>
    public static IEnumerable<string> Names<T>(string? folder = null) where T : class =>
        KindOf(typeof(T))?.In(folder).Select(a => a.Name) ?? [];

    /// <summary>A copy of a template, with everything that it contains. Null, and a line in the log, when there is none of that name.</summary>
    public static SceneObject? Instantiate(string name, SceneObject? parent = null)
    {
        if (Template.Find(name) is { } template) return Stock.Take(template, parent) ?? template.Copy(parent);
        Log.Error($"No template {name}");
        return null;
    }

    public static bool HasTemplate(string name) => TemplateFile.Find(name) != null;

    /// <summary>Puts a poolable object back into its stock and destroys any other. A second time does nothing.</summary>
    public static void Release(SceneObject? copy)
    {
        if (copy != null) Stock.Return(copy);
    }

    /// <summary>Lapses when the object is returned earlier.</summary>
    public static void ReleaseAfter(SceneObject copy, float seconds) => Stock.ReturnAfter(copy, seconds);

    public static void ReleaseChildren(SceneObject parent)
    {
        foreach (var child in parent.Children.ToArray()) Release(child);
    }

    public static Sprite? Sprite(string name) => Get<Sprite>(name);

    /// <summary>The content of a text file, by its path below the root. Empty when it is missing.</summary>
    public static string Text(string path)
    {
        var file = Path.Combine(Root, path);
        if (File.Exists(file)) return File.ReadAllText(file);
        Log.Warning($"No file {path}");
        return "";
    }

    /// <summary>Drops all copies that wait to be used again.</summary>
    public static void ClearStock() => Stock.Clear();

    static AssetKind? KindOf(Type type)
    {
        // A type registers its own kind the first time anything of it is asked for.
        if (!Kinds.ContainsKey(type)) System.Runtime.CompilerServices.RuntimeHelpers.RunClassConstructor(type.TypeHandle);
        if (Kinds.TryGetValue(type, out var kind)) return kind;
        Log.Warning($"Nobody says where to find a {type.Name}");
        return null;
    }

    static string FindRoot()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
            if (Directory.Exists(Path.Combine(at.FullName, "assets", "theme")))
                return Path.Combine(at.FullName, "assets");
        return Path.Combine(AppContext.BaseDirectory, "assets");
    }

    static List<AssetFile> ListFiles() => !Directory.Exists(Root) ? [] : Directory
        .EnumerateFiles(Root, "*", SearchOption.AllDirectories)
        .Select(path => new AssetFile(path, Path.GetRelativePath(Root, path).Replace('\\', '/')))
        .OrderBy(file => file.Relative, StringComparer.Ordinal).ToList();

    /// <summary>Drops what was read from files, so that changed ones are read again.</summary>
    internal static void Forget()
    {
        _files = null;
        foreach (var kind in Kinds.Values) kind.Forget();
        Template.Forget();
    }

    /// <summary>Reads templates and styles again, and leaves pictures and all else as they are.</summary>
    internal static void ForgetTemplates()
    {
        _files = null;
        KindOf(typeof(TemplateFile))!.Forget();
        Template.Forget();
    }

    internal static void Reset()
    {
        Stock.Clear();
        TemplateWatch.Stop();
        Bundles.Reset();
        if (_root == null) return;
        _root = null;
        Forget();
    }
}

/// <summary>A file below the assets folder.</summary>
public sealed record AssetFile(string Path, string Relative)
{
    public string Name { get; } = System.IO.Path.GetFileNameWithoutExtension(Relative);

    public string Extension { get; } = System.IO.Path.GetExtension(Relative).TrimStart('.');

    /// <summary>From the root, without a slash at its end.</summary>
    public string Folder { get; } = Relative.Contains('/') ? Relative[..Relative.LastIndexOf('/')] : "";

    public bool IsBelow(string folder) => folder == "" || Relative.StartsWith(folder + "/", StringComparison.Ordinal);
}
