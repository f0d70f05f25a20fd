namespace Game;

/// <summary>The creatures at home: one object for each that the player owns, whatever it is doing.</summary>
public partial class UnitManager : Component
{
    const float Crowded = 0.1f;
    static readonly string[] Controllers = ["UnitAnim", "UnitGroupAnim", "MutantBattleUnitAnim", "TribeAnim", "PostApocalypseAnim"];

    readonly List<Unit> _unitList = [];
    int _deadunitCounts;

    /// <summary>The ice box place chosen last.</summary>
    public int IceboxIndex { get; private set; }

    /// <summary>Lists show only creatures that are free to go.</summary>
    public bool IsUnitAvailable { get; private set; }

    public SpriteLibrary DefaultSkinSet { get; private set; } = null!;

    public SpriteLibrary PatternSet { get; private set; } = null!;

    public Dictionary<string, AnimatorController> AnimDic { get; } = [];

    static Define.SortType SavedSort => (Define.SortType)Settings.UnitSortType;

    static bool SavedAscending => Settings.UnitAscendingSort == 0;

    public int MaxUnitCount => Breeding.MaxUnitCount(Me);

    public void Init()
    {
        DefaultSkinSet = Pictures.Load<SpriteLibrary>("SkinSet")!;
        PatternSet = Pictures.Load<SpriteLibrary>("Pattern")!;
        foreach (var name in Controllers) AnimDic[name] = Pictures.Load<AnimatorController>(name)!;
        foreach (var info in Me.UnitDatas)
        {
            var unit = GetUnitWithZorvikBase(info.Id, Define.ZorvikBaseType.Unit);
            unit.Object.Position = StartPlace(info.IsGrowthCompleted);
            _unitList.Add(unit);
        }
        SortUnitList(SavedSort, SavedAscending);
        Services.Game.AddTimerListener(Timer);
        IsUnitAvailable = Settings.UnitAvailable == 1;
        _deadunitCounts = GetDeadUnits()?.Length ?? 0;
    }

    static Vector3 StartPlace(bool isGrown)
    {
        var (min, max) = isGrown ? (new Vector2(3, -20), new Vector2(19, -3)) : (new Vector2(-3, -2), new Vector2(1, 2));
        var at = min + (max - min) * new Vector2(Device.Random.NextSingle(), Device.Random.NextSingle());
        return Define.OnHomeGround(at.X, at.Y);
    }

    protected override void OnUpdate()
    {
        if (Managers.Game?.Game.PlayType != Define.PlayType.Home) return;
        for (var i = _unitList.Count - 1; i >= 0; i--) _unitList[i].Move();
    }

    /// <summary>Once a second. A creature may leave the list while it ticks.</summary>
    public void Timer()
    {
        for (var i = _unitList.Count - 1; i >= 0; i--) _unitList[i].Timer();
        if (Me.DeadUnitDatas is not { Count: > 0 }) return;
        var dead = GetDeadUnits()?.Length ?? 0;
        if (dead == _deadunitCounts) return;
        _deadunitCounts = dead;
        GameObserver.Call(GameObserverType.Data.DeadUnitDatas);
    }

    public void RefreshUnitState()
    {
        foreach (var unit in _unitList.ToArray()) unit.RefreshState(spriteCheck: true);
    }

    // --- Coming

    /// <summary>A figure with the look of a creature; whoever asks for it places and destroys it.</summary>
    public ZorvikBase GetZorvikBase(Skin skin, Define.ZorvikBaseType type)
    {
        var figure = Pictures.Instantiate("ZorvikBase", Object)!.Get<ZorvikBase>()!;
        figure.Init(skin, type);
        figure.SetSortingOrder(0);
        return figure;
    }

    public Unit GetUnitWithZorvikBase(int id, Define.ZorvikBaseType type)
    {
        var figure = GetZorvikBase(Me.GetUnit(id)!.Status.Skin, type);
        var unit = Pictures.Instantiate("Unit", Object)!.Get<Unit>()!;
        unit.SetZorvikBase(figure);
        unit.SetStatus(id);
        figure.SetParnetAndTransform(unit.Object.Child(0)!);
        return unit;
    }

    void Add(Unit unit)
    {
        if (!_unitList.Contains(unit)) _unitList.Add(unit);
        SortUnitList(SavedSort, SavedAscending);
    }

    /// <summary>A creature that has just hatched. Some numbers of hatches open something new.</summary>
    public Unit SpawnNewUnit(int id)
    {
        // The home may have been shown anew while the egg still rocked.
        var unit = GetUnit(id) ?? GetUnitWithZorvikBase(id, Define.ZorvikBaseType.Unit);
        unit.IsHatchNow = true;
        Add(unit);
        var record = Me.Record;
        record.BestLevel = Math.Max(record.BestLevel, unit.Info!.GetLevel());
        Managers.Global.Event.SendEvent_Hatch($"Total{Me.UnitCounter:D4}");
        Milestone(Me.UnitCounter);
        return unit;
    }

    static void Milestone(int hatched)
    {
        var events = Managers.Global.Event;
        switch (hatched)
        {
            case 20:
                events.SendEvent_KPI_Funnel("Hatch_20");
                Services.Game.StartMapTutorial();
                break;
            case FriendInvite.HatchesToStay when !string.IsNullOrEmpty(Me.InviteUser):
                Api.InvitesAchieve().OnResult((ok, _) =>
                {
                    if (ok) events.SendEvent_InviteFriendAchieve();
                });
                break;
            case ConstantsData.HatchesForFood:
                Api.ClaimTutorialReward().OnResult((ok, _) =>
                {
                    if (!ok) return;
                    Managers.Game?.UI.StartNewsLetterEffect(Define.ItemType.Food);
                    events.SendEvent_KPI_Funnel("Shop_Open");
                });
                break;
            case 70:
                events.SendEvent_KPI_Funnel("Event_Open");
                GameObserver.Call(GameObserverType.Event.ON_EVENT_POPUP_OPEN);
                break;
        }
    }

    public void Ice_SpawnUnit(IEnumerable<int> ids)
    {
        foreach (var id in ids) Return(id);
    }

    public void Resurrection_SpawnUnit(UnitInfo info)
    {
        info.Status.Hurt = 0;
        Return(info.Id).SetVisible();
    }

    /// <summary>The herd may be another than a moment ago.</summary>
    public void ShowAnew()
    {
        // Lets go of those who are gone.
        SortUnitList(SavedSort, SavedAscending);
        Ice_SpawnUnit(Me.UnitDatas.Select(unit => unit.Id).Where(id => GetUnit(id) == null).ToArray());
        RefreshUnitState();
    }

    Unit Return(int id)
    {
        var unit = GetUnitWithZorvikBase(id, Define.ZorvikBaseType.Unit);
        unit.Object.Position = PlaceToReturn();
        Add(unit);
        // Some come back while the player is elsewhere.
        if (!Services.Game.Mode.ShowsHerd) unit.Body.Active = false;
        return unit;
    }

    /// <summary>The middle of the yard, unless somebody stands there: a crowd that comes at once must not look like one creature.</summary>
    public Vector3 PlaceToReturn() =>
        _unitList.Exists(unit => unit.Object.Position.LengthSquared() < Crowded) ? StartPlace(isGrown: true) : Vector3.Zero;

    // --- Going

    public void RemoveUnit_Client(Unit unit, bool isBoneEffect)
    {
        _unitList.Remove(unit);
        if (isBoneEffect) UI.StartDirectEffect(Define.ItemType.Bone);
        Pictures.Destroy(unit.Object);
    }

    public void RemoveUnit_Client_Id(int id, bool isBoneEffect)
    {
        if (GetUnit(id) is { } unit) RemoveUnit_Client(unit, isBoneEffect);
    }

    /// <summary>After a battle: those who live go on, the fallen leave home.</summary>
    public void CheckAndRemoveUnits(IEnumerable<int> ids)
    {
        foreach (var unit in ids.Select(GetUnit).OfType<Unit>())
            if (unit.Info != null) unit.RefreshState(spriteCheck: true);
            else RemoveUnit_Client(unit, isBoneEffect: false);
    }

    /// <summary>Wherever names stand or decide the order, they have changed.</summary>
    public void OnRenamed()
    {
        if (SavedSort == Define.SortType.Name) SortUnitList(SavedSort, SavedAscending);
        Unit.PopupRefresh();
        if (UI.Nest is { Object.IsActive: true } nest) nest.RefreshUI();
    }

    /// <summary>Makes a creature one of the player's favourites, or no longer.</summary>
    public static NetworkRequest SwitchFavorite(int id) => Me.IsFavoriteUnit(id) ? Api.RemoveFavoriteUnit(id) : Api.AddFavoriteUnit(id);

    public void SetUnitAvailable(bool available)
    {
        IsUnitAvailable = available;
        Settings.UnitAvailable = available ? 1 : 0;
        Prefs.Save();
    }

    public void SetIceBoxIndex(int index) => IceboxIndex = index;

    public void ShowGrowthEffect(Unit unit) => unit.GenerateGrowthEffect(isShowLayer: true);
}
