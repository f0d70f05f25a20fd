namespace Game;

/// <summary>The yard where creatures breed: nests on their places, the incubator, and the food that is eaten there.</summary>
public partial class BreedManager : Component
{
    /// <summary>When this one stands, the way to the boss is shown.</summary>
    public const int NestsForMutantBoss = 3;

    static readonly Vector3 IncubatorPlace = Define.OnHomeGround(0, -4.5f);

    readonly List<Nest> _nests = [];
    readonly bool[] _nestEmptyCheck = new bool[Define.NestPositions.Count];
    readonly SceneObject[] _emptyNest = new SceneObject[Define.NestPositions.Count];
    SceneObject _plusNest = null!;

    /// <summary>The nest whose card was opened last.</summary>
    public Nest? CurrentNest { get; set; }

    public Incubator Incubator { get; private set; } = null!;

    public FoodSpot FoodSpot { get; private set; } = null!;

    /// <summary>Eaten here, not yet charged by the server.</summary>
    public long UsedFoodValue
    {
        get;
        set
        {
            field = value;
            GameObserver.Call(GameObserverType.Data.Food);
        }
    }

    /// <summary>What the player can still spend.</summary>
    public long ClientFood => Me.Food - UsedFoodValue;

    static int[] NestLimits => Constants.IncubatorMaxEggCount;

    static int NestLimit => Breeding.MaxEggCount(Me);

    static bool CanEverAddNest => Me.NestDatas.Count < Util.SafeGet(NestLimits, Define.MapMaxLevel);

    SceneObject Create(string template) => Pictures.Instantiate(template, Object)!;

    public void Init()
    {
        for (var i = 0; i < _emptyNest.Length; i++)
        {
            _nestEmptyCheck[i] = true;
            _emptyNest[i] = Create("EmptyNest");
            _emptyNest[i].Position = Define.NestPositions[i];
            _emptyNest[i].Active = false;
        }
        PlaceNests();
        _plusNest = Create("PlusNest");
        _plusNest.Active = false;
        if (Me.IsNestLessonOver) OnFirstEmptyNest();

        Incubator = Create("Incubator").Get<Incubator>()!;
        Incubator.Init();
        Incubator.Object.Position = IncubatorPlace;
        FoodSpot = Create("FoodSpot").Get<FoodSpot>()!;
        FoodSpot.Object.Position = Define.FoodSpotPos;
        FoodSpot.Init();

        foreach (var nest in _nests) nest.Load_SettingNest();
        this.SetListener(GameObserverType.Data.Fever, () =>
        {
            foreach (var nest in _nests.Where(nest => !nest.IsEmptyNest())) nest.CheckSpawnEgg();
        });
    }

    void PlaceNests()
    {
        foreach (var data in Me.NestDatas.Take(NestLimit).Where(data => GetNestById(data.Id) == null).ToArray()) Place(data.Id, data.PositionIndex);
    }

    /// <summary>The player's whole record is new, and another window may have changed anything at home.</summary>
    public void ShowAnew()
    {
        // The server has charged what was eaten.
        UsedFoodValue = 0;
        foreach (var nest in _nests) nest.Clear();
        // A record that comes from a copy may know fewer.
        foreach (var gone in _nests.FindAll(nest => Me.GetNest(nest.NestId) == null))
        {
            _nests.Remove(gone);
            if (CurrentNest == gone) CurrentNest = null;
            Pictures.Destroy(gone.Object);
        }
        Services.Unit.ShowAnew();
        PlaceNests();
        foreach (var nest in _nests) nest.ShowAnew();
        for (var i = 0; i < _nestEmptyCheck.Length; i++) _nestEmptyCheck[i] = !Me.NestDatas.Exists(nest => nest.PositionIndex == i);
        OffEmptyNest();
        Incubator.ShowLevel();
        UI.Nest?.RefreshUI();
    }

    Nest Place(int nestId, int place)
    {
        var nest = Create("Nest").Get<Nest>()!;
        _nestEmptyCheck[place] = false;
        nest.Object.Position = Define.NestPositions[place];
        nest.SetNestData(nestId);
        _nests.Add(nest);
        return nest;
    }

    /// <summary>Takes one meal out of the stock and says how much it was.</summary>
    public int GetFood(int remainingTime)
    {
        var eaten = (int)Math.Max(0, Math.Min(ClientFood, Math.Min(remainingTime, Growth.Meal)));
        UsedFoodValue += eaten;
        return eaten;
    }

    /// <summary>
    /// The server has charged so much of the eaten food by now. It counts by the clock, so that may be more than was eaten here, and
    /// nobody can spend the difference.
    /// </summary>
    public void TakeConsumedFood(long food) => UsedFoodValue = Math.Max(0, UsedFoodValue - food);

    // --- Building and moving nests

    public void AddNest(bool reward, bool useTicket)
    {
        if (_nests.Count >= NestLimit)
        {
            UI.ShowTextNotify("noti_text_8");
            return;
        }
        var place = GetEmptyNestIndex();
        Api.AddNest(place, reward, useTicket).OnResult((ok, text) =>
        {
            var game = Managers.Game!;
            game.Game.IsWaitingReward = false;
            if (!ok) return;
            if (Json.ReadObject(text)["AddedNest"] is { } added) Me.AddNest(Json.Read<NestData>(added.ToString())!);
            if (reward) Managers.Global.Event.SendEvent_Reward_Video("AddNest");
            Util.Haptic(2);
            Place(Me.NestCounter, place).ShowWork();
            OnFirstEmptyNest();
            game.UI.ShowAddUnitCountUIEffect();
            if (_nests.Count == NestsForMutantBoss) game.Game.StartMutantBossTutorial();
        });
    }

    /// <summary>A film or a ticket pays for a few nests only.</summary>
    public void RV_AddNest(bool reward, bool useTicket)
    {
        if (Me.NestRVCount < Breeding.FreeNestsPerDay) AddNest(reward, useTicket);
    }

    int FirstFree => Array.IndexOf(_nestEmptyCheck, true);

    public int GetEmptyNestIndex() => Math.Max(0, FirstFree);

    /// <summary>Shows where the next nest can be built.</summary>
    public void OnFirstEmptyNest()
    {
        if (!CanEverAddNest) _plusNest.Active = false;
        else if (FirstFree is >= 0 and var place)
        {
            _plusNest.Position = Define.NestPositions[place];
            _plusNest.Active = true;
        }
    }

    /// <summary>A nest is being moved: all free places show.</summary>
    public void OnEmptyNest()
    {
        _plusNest.Active = false;
        for (var i = 0; i < _emptyNest.Length; i++) _emptyNest[i].Active = _nestEmptyCheck[i];
    }

    public void OffEmptyNest()
    {
        foreach (var marker in _emptyNest) marker.Active = false;
        if (FirstFree is not (>= 0 and var place)) return;
        _plusNest.Position = Define.NestPositions[place];
        _plusNest.Active = Me.IsNestLessonOver && CanEverAddNest;
    }

    /// <summary>A nest was dropped: it goes to the nearest place, or back if that one is taken.</summary>
    public void MoveNestPos(Nest nest)
    {
        var old = nest.GetNestData().PositionIndex;
        var nearest = Enumerable.Range(0, _emptyNest.Length).MinBy(i => Vector3.Distance(Define.NestPositions[i], nest.Object.Position));
        if (!_nestEmptyCheck[nearest])
        {
            nest.Object.Position = Define.NestPositions[old];
            Services.Input.CancelNestMoveCo();
            return;
        }
        Api.MoveNest(nest.NestId, nearest).OnResult((ok, _) =>
        {
            if (ok) (_nestEmptyCheck[old], _nestEmptyCheck[nearest]) = (true, false);
            nest.Object.Position = Define.NestPositions[ok ? nearest : old];
            Services.Input.CancelNestMoveCo();
        });
    }

    // --- Finding nests and opening their card

    public Nest[] GetNests() => [.. _nests];

    public Nest? GetNestById(int id) => _nests.Find(nest => nest.NestId == id);

    public Nest? GetTargetNest(int unitId) => _nests.Find(nest => nest.IsExistUnit(unitId));

    public void ShowNestPopup(Nest? nest)
    {
        CurrentNest = nest;
        ShowCurrentNestPopup();
    }

    public void ShowNestPopup(int unitId) => ShowNestPopup(GetTargetNest(unitId));

    public void ShowCurrentNestPopup()
    {
        if (CurrentNest != null) UI.ShowPopupUI<Nest_Popup>().SetNest(CurrentNest);
    }

    /// <summary>Asks first if a boost would leave with them.</summary>
    public void TryUnsetNest(Nest nest, int slot, Action? done = null)
    {
        if (CheckIsActiveEffet(nest)) UI.Ask(Define.ChooseType.NestUnset, Unset, canSkip: true);
        else Unset();

        void Unset()
        {
            nest.UnsetSlotUnit(slot);
            done?.Invoke();
        }
    }
}
