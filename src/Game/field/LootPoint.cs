namespace Game;

/// <summary>An egg with its guards.</summary>
public class LootPoint : Component, IHitCasting
{
    const int CreaturesForLesson = 2;

    const float RoarRadius = 3, HomeSeconds = 1, GlowScale = 1.05f, GlowSeconds = 0.5f, EffectSeconds = 0.4f;

    /// <summary>Places among the children.</summary>
    const int Glow = 2, Egg = 3;

    static readonly int _hatchesNeeded = User.HatchesFor(UserPlayPhase.AFTER_HATCH40_NEW);

    int _lootPointID;
    Vector3 _glowSize;
    Tween? _glowTw;

    /// <summary>New guards come, or one changes. Nobody roars meanwhile.</summary>
    bool _isShowingEffect;

    readonly LootEnemy?[] _enemies = new LootEnemy?[6];

    public int LootIndex => _lootPointID;

    public LootPointData LootPointData => Me.Map.LootPoints[_lootPointID];

    /// <summary>As it was last seen.</summary>
    public LootPointState PrevState { get; set; }

    /// <summary>A group is on its way to it.</summary>
    public bool IsTargeting => Me.Map.LootingData.Exists(loot => loot.LootPointIndex == _lootPointID);

    /// <summary>Seconds until its guards are well, or a new egg is there.</summary>
    public int CoolTime => LootPointData is { StartedTime: { } since } point ? point.GetWait(Me.Map) - TimeManager.SecondsSince(since) : 0;

    bool IsFighting => Services.Loot.IsBattleSimulation(_lootPointID);

    IEnumerable<LootEnemy> Guards => _enemies.OfType<LootEnemy>();

    public LootEnemy?[] GetEnemies() => _enemies;

    Vector3 HomeOf(int guard) => Object.Position + Define.LootEnemyPositions[guard];

    public void SetData(int id)
    {
        _lootPointID = id;
        Object.Position = LootPointData.GetFieldPosition;
        SortingSprites();
        SpawnEnemies();
        ShowEgg(!LootPointData.IsRespawn);
        PrevState = LootPointData.GetState();
    }

    void SortingSprites()
    {
        var order = FieldGround.Order(Object.Position.Y) - 50;
        foreach (var (i, part) in Object.Children.Index().Skip(1)) part.Get<SpriteView>()!.Order = order + i;
        var glow = Object.Child(Glow)!;
        glow.Get<SpriteView>()!.Color = Define.EggGlowColors[LootPointData.EggGlow];
        _glowSize = glow.LocalScale;
    }

    void ShowEgg(bool isShown) => Object.Child(Glow)!.Active = Object.Child(Egg)!.Active = isShown;

    // --- The guards

    void SpawnEnemies()
    {
        for (var i = 0; i < Math.Min(Constants.LootPointEnemyCount, _enemies.Length); i++)
        {
            var guard = _enemies[i] = Pictures.Instantiate(nameof(LootEnemy), Object)!.Get<LootEnemy>()!;
            guard.Object.Position = HomeOf(i);
            guard.Settle(_lootPointID, i);
        }
        RefreshEnemies();
        EnemiesCheck();
    }

    /// <summary>All stand as the record says.</summary>
    public void RefreshEnemies()
    {
        var point = LootPointData.Status;
        foreach (var (i, guard) in _enemies.Index())
        {
            if (guard == null) continue;
            guard.SetInfo(_lootPointID, i);
            if (point.Hurts[i] >= point.Hp) guard.Object.Active = false;
            else if (point.Hurts[i] < 1) guard.HideHPBar();
            else guard.ShowHPBar();
        }
    }

    /// <summary>The fallen are no longer seen, and nobody guards an empty point.</summary>
    public void EnemiesCheck()
    {
        foreach (var guard in Guards)
            if (LootPointData.IsRespawn || guard.IsDead()) guard.Object.Active = false;
    }

    public void InActiveDeadEnemy()
    {
        foreach (var guard in Guards)
            if (guard.IsDead()) guard.Object.Active = false;
    }

    protected override void OnEnable()
    {
        if (_enemies[0] != null) CheckDeadUnitAnimation();
    }

    /// <summary>Whoever fell in a battle that is still being shown lies there when the player comes back.</summary>
    void CheckDeadUnitAnimation()
    {
        if (LootPointData.IsRespawn) return;
        foreach (var guard in Guards)
            if (guard.Object.Active && guard.IsFakeDead()) guard.DoAnim("Dead");
    }

    /// <summary>Runs out from the middle to its place.</summary>
    void RunOut(int i)
    {
        var guard = _enemies[i]!;
        guard.Object.Active = true;
        guard.Object.Position = Object.Position;
        guard.DoAnim("Run");
        guard.Object.MoveTo(HomeOf(i), HomeSeconds).Ease(Ease.Linear).OnComplete(() => guard.DoAnim("Idle"));
    }

    /// <summary>Those who can still run go back to their places.</summary>
    public void ResetEnemyPos()
    {
        foreach (var (i, guard) in _enemies.Index())
        {
            if (guard == null) continue;
            var home = HomeOf(i);
            guard.SetRotation(home.X > guard.Object.Position.X);
            if (guard.IsDead()) continue;
            _isShowingEffect = true;
            guard.DoAnim("Run");
            guard.SetShadow(isBattle: false);
            guard.Object.MoveTo(home, HomeSeconds).Ease(Ease.Linear).OnComplete(() =>
            {
                guard.SetRotation(Object.Position.X < guard.Object.Position.X);
                guard.DoAnim("Idle");
                guard.SortingSprites();
                _isShowingEffect = false;
            });
        }
    }

    /// <summary>A battle that nobody has counted never was.</summary>
    public void StandAgain()
    {
        RefreshEnemies();
        ResetEnemyPos();
    }

    // --- Time

    /// <summary>Once a second. When the wait is over, the point is back before the server says so.</summary>
    public void Timer()
    {
        var state = LootPointData.GetState();
        if (state == LootPointState.NONE || CoolTime > 0 || IsFighting) return;
        if (state == LootPointState.RECOVERY) Recovery();
        else Respawn();
        PrevState = LootPointState.NONE;
    }

    public void Recovery()
    {
        LootPointData.StartedTime = null;
        Array.Clear(LootPointData.Status.Hurts);
        RefreshEnemies();
        for (var i = 0; i < _enemies.Length; i++)
            if (_enemies[i] is { Object.Active: false }) RunOut(i);
    }

    public void Respawn()
    {
        (LootPointData.StartedTime, LootPointData.IsRespawn) = (null, false);
        ShowEgg(true);
        for (var i = 0; i < _enemies.Length; i++)
            if (_enemies[i] != null) RunOut(i);
    }

    // --- What the player does to it

    /// <summary>New guards have come.</summary>
    public void RefreshLootPoint()
    {
        _isShowingEffect = true;
        foreach (var guard in Guards) Pictures.Destroy(guard.Object);
        Array.Clear(_enemies);
        Object.ScaleTo(0, EffectSeconds).Ease(Ease.InBack).Loops(2, thereAndBack: true).OnComplete(() =>
        {
            SpawnEnemies();
            ShowEgg(!LootPointData.IsRespawn);
            foreach (var guard in Guards) guard.Object.LocalPosition = Vector3.Zero;
            _isShowingEffect = false;
            ResetEnemyPos();
        });
    }

    /// <summary>One more guard takes on the special look.</summary>
    public void AddedMutationUnit()
    {
        if (LootPointData.Status.Skin?.IsMutation() != true || Guards.FirstOrDefault(guard => !guard.IsDead() && !guard.IsMutation) is not { } changed) return;
        _isShowingEffect = true;
        var guard = changed.Object;
        var icon = new SceneObject("RedPheromone", guard) { LocalPosition = new(2.5f, 2.5f, 0), LocalScale = Vector3.Zero };
        var picture = icon.Add<SpriteView>();
        (picture.Sprite, picture.Order) = (Pictures.Load<Sprite>("RedPheromone_Icon"), 15000);
        icon.ScaleTo(2, 0.3f).Ease(Ease.OutBack).OnComplete(() =>
        {
            var size = guard.LocalScale;
            icon.MoveLocalTo(Vector3.Zero, EffectSeconds).Ease(Ease.InBack);
            icon.ScaleTo(0, EffectSeconds).Ease(Ease.InBack);
            guard.ScaleTo(0, EffectSeconds).Ease(Ease.InBack).Delay(0.3f).OnComplete(() =>
            {
                changed.InitSpriteResolver();
                guard.ScaleTo(size, EffectSeconds).Ease(Ease.OutBack);
                changed.DoAnim("Roar");
                _isShowingEffect = false;
                icon.Destroy();
            });
        });
    }

    /// <summary>The egg is won. The fallen guards lie there for a while.</summary>
    /// <returns>Where the egg lay, and its picture.</returns>
    public (Vector3 Place, Sprite? Picture) LootingEgg()
    {
        foreach (var guard in Guards) Services.Field.AddBattleTrace(guard.Object);
        var egg = Object.Child(Egg)!;
        var (place, picture) = (egg.Position, egg.Get<SpriteView>()!.Sprite);
        Pictures.Destroy(Object);
        return (place, picture);
    }

    // --- While it is seen

    public void OnGlowTween()
    {
        if (_glowTw != null) return;
        var glow = Object.Child(Glow)!;
        glow.LocalScale = _glowSize;
        _glowTw = glow.ScaleTo(_glowSize * GlowScale, GlowSeconds).Ease(Ease.InSine).Loops(-1, thereAndBack: true);
    }

    public void OffGlowTween()
    {
        _glowTw?.Kill();
        _glowTw = null;
    }

    public void RoarToHuntTarget()
    {
        if (IsFighting || LootPointData.IsRespawn || _isShowingEffect) return;
        FieldGround.Scare(Object.Position, RoarRadius);
        if (_enemies[Device.Random.Next(_enemies.Length)] is { } guard && !guard.IsDead()) guard.DoAnim("Roar");
    }

    public void Hit()
    {
        if (Me.UnitCounter < _hatchesNeeded) UI.ShowHatchesNeeded(_hatchesNeeded);
        else if (Me.TutorialCount <= Define.TutorialEndCount[2] && Services.Unit.GetAvailableUnitCount() <= CreaturesForLesson)
            UI.ShowTextNotify("not_enough_available_unit");
        else UI.ShowPopupUI<LootPointInfo_Popup>().SetTarget(this);
    }
}
