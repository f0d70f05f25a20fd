namespace Game;

/// <summary>Runes and what they do.</summary>
public class RuneManager : Component
{
    public void Init() { }

    public List<RuneBuffData>? GetRuneBuffData(int id, int level) => Constants.RuneDatas.GetValueOrDefault(id)?.Buff.ElementAtOrDefault(level);

    public string? GetEffectName(int id) => Define.RuneEffectNames.GetValueOrDefault(id);

    /// <summary>Its look changes every four levels.</summary>
    public int GetEffectLevel(int id, int level) => Define.RuneEffectLevels.GetValueOrDefault(id)?[level / 4] ?? 0;
}
