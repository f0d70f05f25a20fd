namespace Game;

/// <summary>The "field" sheet: the prey of every map.</summary>
public class FieldRepository
{
    public static FieldRepository Instance => DataRepository.Instance.FieldData;

    /// <summary>By map level; the position is the target's index.</summary>
    public Dictionary<int, FieldEnemy[]> HuntTargets { get; set; } = [];

    /// <summary>By map level; trips refer to them with 1000 added to the position.</summary>
    public Dictionary<int, FieldEnemy[]> MiniGameTargets { get; set; } = [];

    public FieldEnemy[] GetFieldEnemies(User player) => HuntTargets[player.Map.GetSafeLevel()];

    public FieldEnemy[] GetMiniGameTargets(User player) => MiniGameTargets[player.Map.GetSafeLevel()];
}
