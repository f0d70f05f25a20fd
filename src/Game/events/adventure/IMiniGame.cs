namespace Game;

public enum MiniGameState
{
    NONE = 0,

    /// <summary>Everything lies ready. The clock starts with the first move.</summary>
    READY = 1,
    PLAY = 2,

    /// <summary>Lost.</summary>
    DEATH = 3,

    /// <summary>Won.</summary>
    END = 4,
}

/// <summary>Panels of the HUD have these names.</summary>
public enum MiniGameType { TripleTile = 0 }

/// <summary>A game that the adventure can be played with.</summary>
public interface IMiniGame
{
    void LoadBackground();

    void CreateData(int level);

    void OnGameState(MiniGameState state);

    void ClearGame();

    void ClearBackground();

    /// <summary>Seconds.</summary>
    int GetPlayTime();
}
