namespace Game;

/// <summary>Runs a game of the adventure: its seed, its states and its clock.</summary>
public partial class AdventureManager : Component
{
    /// <summary>Where the games are played, far from home.</summary>
    public static readonly Vector3 BASE_POS = new(-500, 0, 0);

    IMiniGame? _miniGame;
    UI_Adventure? _adventureUI;
    Random _random = new(0);

    /// <summary>Tells the server which pictures were dealt.</summary>
    public int RandomSeed { get; private set; }

    public MiniGameState State { get; private set; }

    /// <summary>Counted from 0.</summary>
    public int Level { get; private set; }

    public DateTimeOffset StartTimeStamp { get; private set; }

    public DateTimeOffset EndTimeStamp { get; private set; }

    public int RemainTime => State switch
    {
        MiniGameState.PLAY => PlayTime - (int)(TimeManager.CurrentTime - StartTimeStamp).TotalSeconds,
        MiniGameState.DEATH or MiniGameState.END => Math.Max(0, PlayTime - (int)(EndTimeStamp - StartTimeStamp).TotalSeconds),
        _ => PlayTime,
    };

    int PlayTime => _miniGame!.GetPlayTime();

    public T GetGame<T>() where T : class, IMiniGame => (T)_miniGame!;

    public T GetGameUI<T>() where T : UI_Adventure => (T)_adventureUI!;

    public void NewStage(MiniGameType type) => Create(UserEvent.Instance.Adventure?.Stage ?? 0, type);

    public void Create(int level, MiniGameType type)
    {
        RandomSeed = Device.Random.Next(int.MinValue, int.MaxValue);
        _random = new(RandomSeed);
        Level = level;
        _miniGame?.ClearGame();
        _miniGame?.ClearBackground();
        _miniGame = type switch
        {
            MiniGameType.TripleTile => new AdventureTripleTile(this),
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No such game"),
        };
        _miniGame.LoadBackground();
        _miniGame.CreateData(level);
        _adventureUI = UI.GetSceneUI<UI_GameScene_Adventure>().Init(type);
        State = MiniGameState.NONE;
        ChangeState(MiniGameState.READY);
        this.RemoveListener(GameObserverType.Game.TIMER);
    }

    public void ChangeState(MiniGameState state)
    {
        if (state == State) return;
        State = state;
        if (state == MiniGameState.PLAY)
        {
            StartTimeStamp = TimeManager.CurrentTime;
            this.SetListener(GameObserverType.Game.TIMER, TimeOut);
        }
        else if (state is MiniGameState.DEATH or MiniGameState.END) EndTimeStamp = TimeManager.CurrentTime;
        _miniGame!.OnGameState(state);
        _adventureUI!.OnGameState(state);
    }

    /// <summary>Time runs on while the player is elsewhere.</summary>
    public void TimeOut()
    {
        if (State == MiniGameState.PLAY && RemainTime < 1) ChangeState(MiniGameState.DEATH);
    }

    // --- Chance that the seed decides

    /// <summary>For all draws that follow from the seed.</summary>
    public Random Seeded => _random;

    public int GetRandomInt(int minInclusive, int maxExclusive) => _random.Next(minInclusive, maxExclusive);

    public List<T> ShuffleList<T>(List<T> list) => TileDeal.ShuffleList(list, _random);
}
