namespace Engine;

/// <summary>What is wrong in a template. The copy is made all the same; tests and previews fail.</summary>
public sealed class Problems
{
    readonly List<string> _all = [];

    public IReadOnlyList<string> All => _all;

    internal void Add(string where, string text)
    {
        var line = $"{where}: {text}";
        if (_all.Contains(line)) return;
        _all.Add(line);
        Log.Error(line);
    }
}
