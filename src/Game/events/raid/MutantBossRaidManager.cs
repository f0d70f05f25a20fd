namespace Game;

/// <summary>The boss of this raid.</summary>
public class MutantBossStatus
{
    /// <summary>Counted from 0.</summary>
    public int Level { get; init; }
    public int Hp { get; init; }

    /// <summary>What a stomp takes from each creature that it reaches.</summary>
    public int Damage { get; init; }

    /// <summary>Taken so far, in earlier raids too.</summary>
    public int Hurt { get; set; }

    /// <summary>When this raid began.</summary>
    public int StartHurt { get; init; }

    public float HpScale => (float)(Hp - Hurt) / Hp;
}

/// <summary>The raid on the mutant boss: forty creatures run at it, bite, and are stomped.</summary>
public partial class MutantBossRaidManager : Component
{
    const int BossKinds = 10;

    static readonly Vector3 BOSS_POS = new(-5.4f, 498, 0);

    readonly HashSet<int> _unitIdList = [];

    public enum PlayMode { Normal = 0, Event = 1 }

    PlayMode _playMode;
    MutantBossData _bossData = new();
    MutantBossStatus _bossStatus = new() { Hp = 1 };
    MutantBoss? _boss;
    SceneObject? _background;

    /// <summary>The event is on, so its boss has come, and not the player's own.</summary>
    public bool IsApplyEvent { get; private set; }

    /// <summary>Creatures come home unharmed.</summary>
    public bool IsUseBubble { get; set; }

    public void Init() { }

    public void SetPlayMode(PlayMode mode) => _playMode = mode;

    public PlayMode GetPlayMode() => _playMode;

    public MutantBossStatus GetBossStatus() => _bossStatus;

    public MutantBossData GetBossPlayData() => _bossData;

    // --- Who goes

    /// <summary>The creatures chosen for the raid.</summary>
    public IReadOnlyList<Unit> GetSelectUnits() => [.. _unitIdList.Select(Services.Unit.GetUnit).OfType<Unit>()];

    public int GetSelectedUnitCount() => _unitIdList.Count;

    public void ClearUnitIdList()
    {
        _unitIdList.Clear();
        GameObserver.Call(GameObserverType.Game.ON_MUTANT_UNIT_UPDATE);
    }

    public void AddUnitId(int id)
    {
        _unitIdList.Add(id);
        GameObserver.Call(GameObserverType.Game.ON_MUTANT_UNIT_UPDATE);
    }

    /// <summary>Many of those chosen would stay there.</summary>
    public bool IsTooStrong() => !IsUseBubble
        && Battles.IsMutantTooStrong([.. _unitIdList.Select(Me.GetUnit).OfType<UnitInfo>()], _bossStatus.Hp - _bossStatus.Hurt, _bossStatus.Damage);

    public bool ToggleBubble() => IsUseBubble = !IsUseBubble;

    // --- The stage

    /// <summary>Makes all ready for a battle.</summary>
    public void Setting()
    {
        _record.Clear();
        if (IsSpeedBoost) ToggleSpeedBoost();
        IsApplyEvent = _playMode == PlayMode.Event && DataRepository.Event.IsOngoing(EventType.MBR) && UserEvent.Instance.MbrEvent != null;
        // Bubbles are the event's. One that was chosen there and not used protects nobody here.
        IsUseBubble &= IsApplyEvent;
        _bossData = IsApplyEvent ? UserEvent.Instance.MbrEvent!.BossData ??= new() : Me.MutantBossData ??= new();
        Pictures.Destroy(_background);
        _background = Pictures.Instantiate("MutantBossRaidSet");
        InitStatus();
        CreateBoss();
        GameObserver.Call(GameObserverType.Game.ON_MUTANT_DAMAGE);
    }

    void InitStatus()
    {
        var (level, sheet) = (_bossData.Level, DataRepository.Instance.MutantBossRaidData);
        var stats = IsApplyEvent
            ? DataRepository.Event.MBRData.GetBossData(level)
            : new EventBossData { Hp = sheet.CalculateHp(level), Damage = sheet.CalculateDamage(level) };
        // It may have had more to lose when it was hurt.
        var hurt = Math.Min(_bossData.Hurt, stats.Hp - 1);
        _bossStatus = new() { Level = level, Hp = stats.Hp, Damage = stats.Damage, Hurt = hurt, StartHurt = hurt };
    }

    void CreateBoss()
    {
        RemoveBoss();
        var root = Pictures.Instantiate($"MutantBoss_{_bossData.Level % BossKinds:D2}", Object)!;
        _boss = root.GetInChildren<MutantBoss>()!;
        if (IsApplyEvent) _boss.Dress((EventMBRThemeType)DataRepository.Event.GetEventInOngoing(EventType.MBR)!.Theme);
        _boss.SettingSprite(_bossData.Level);
        root.Position = BOSS_POS;
    }

    void RemoveBoss()
    {
        Pictures.Destroy(_boss?.Object.Parent);
        _boss = null;
    }
}
