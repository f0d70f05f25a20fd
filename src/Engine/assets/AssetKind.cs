using System.Xml;

namespace Engine;

/// <summary>One thing that can be loaded by name.</summary>
/// <param name="origin">What the log calls it when it cannot be loaded.</param>
sealed class Asset(string name, string folder, string origin, Func<object?> load)
{
    object? _value;
    bool _loaded;

    internal string Name => name;

    internal string Folder => folder;

    internal object? Value
    {
        get
        {
            if (_loaded) return _value;
            _loaded = true;
            try
            {
                _value = load();
            }
            catch (Exception failure)
            {
                // A broken file can fail anywhere in the library that reads it. The game goes on without it.
                var isFault = failure is IOException or InvalidDataException or FormatException or XmlException;
                Log.Error($"{origin}: {(isFault ? failure.Message : failure)}");
            }
            return _value;
        }
    }
}

/// <summary>All assets of one type.</summary>
sealed class AssetKind(Func<IEnumerable<Asset>> list)
{
    /// <summary>What was asked for in vain, so that the log says it once.</summary>
    readonly HashSet<string> _misses = [];
    List<Asset>? _all;
    Dictionary<string, Asset>? _byName;

    List<Asset> Everything => _all ??= list().ToList();

    internal object? Get(string name, string kind)
    {
        var found = Find(name);
        if (found == null && _misses.Add(name)) Log.Warning($"There is no {kind} '{name}'");
        return found;
    }

    /// <summary>Without a word when there is none.</summary>
    internal object? Find(string name)
    {
        _byName ??= Index();
        return _byName.TryGetValue(name, out var asset) ? asset.Value : null;
    }

    internal IEnumerable<Asset> In(string? folder) => folder == null
        ? Everything
        : Everything.Where(a => a.Folder == folder || a.Folder.EndsWith("/" + folder, StringComparison.Ordinal));

    internal IEnumerable<object?> All(string? folder) => In(folder).Select(a => a.Value);

    internal void Forget() => (_all, _byName) = (null, null);

    Dictionary<string, Asset> Index()
    {
        var index = new Dictionary<string, Asset>();
        foreach (var asset in Everything)
        {
            index.TryAdd(asset.Name, asset);
            // "a/b/Name" is also known as "b/Name".
            for (var folder = asset.Folder; folder != ""; folder = folder.Contains('/') ? folder[(folder.IndexOf('/') + 1)..] : "")
                index.TryAdd($"{folder}/{asset.Name}", asset);
        }
        return index;
    }
}
