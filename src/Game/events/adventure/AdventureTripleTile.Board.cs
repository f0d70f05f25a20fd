namespace Game;

/// <summary>The board of a stage.</summary>
public partial class AdventureTripleTile
{
    List<List<TileData>> _layers = [];
    int _level;

    public void CreateData(int level)
    {
        _level = level;
        _record.Clear();
        Generate(LoadMap(level));
        foreach (var (type, (item, _)) in _helpers) _startItems[type] = Me.GetItem(item);
    }

    /// <summary>The boards come round again and again, until the last one.</summary>
    public static AdventureTripleTileMapData LoadMap(int level)
    {
        var isLast = level >= DataRepository.Event.MiniGameData.TripleTileMaxStage;
        return Pictures.Load<AdventureTripleTileMapData>(isLast ? "MG_TT_F" : $"MG_TT_{level % MAP_COUNT}")!;
    }

    void Generate(AdventureTripleTileMapData data)
    {
        _layers = TileDeal.Generate(data, _level, manager.Seeded);
        FullScore = data.Count * SCORE_RATIO;
    }
}
