namespace Game;

/// <summary>Deals the creatures out to the nests two by two, the best nests first, and sends it as one change.</summary>
sealed class NestAutoFill
{
    /// <summary>Who is to be dealt out, in this order.</summary>
    List<int> units = [];

    int unitCount;
    readonly List<(int NestId, int Slot1, int Slot2)> nestInfo = [];

    static bool IsReadyOnly => Settings.NestOverViewAvailableOnlyCheck;

    /// <summary>Nests whose pair would lose a boost.</summary>
    internal int EffectNests { get; private set; }

    internal bool Touches(int nestId) => nestInfo.Exists(entry => entry.NestId == nestId);

    /// <summary>Says whether anything would change.</summary>
    internal bool Plan()
    {
        var nests = Me.NestDatas.FindAll(nest =>
            !nest.LockState.HasFlag(NestLock.Zorvik) && Services.Breed.GetNestById(nest.Id)?.IsEggClaimable() == true);
        nests.Sort((a, b) => BreedManager.NestCompare_NestLevel(a, b, isAscending: false));

        foreach (var nest in nests) AddNestInfo(nest.Id, AddUnit(nest, nest.Slot1UnitId), AddUnit(nest, nest.Slot2UnitId));
        foreach (var unit in Services.Unit.GetUnits(available: true, tagFilter: false))
            if (!units.Contains(unit.UnitId)) units.Add(unit.UnitId);
        SortUnits();

        foreach (var nest in nests)
        {
            var (first, second) = (GetUnit(), GetUnit());
            if (first != 0 || second != 0) AddNestInfo(nest.Id, first, second);
        }
        nestInfo.RemoveAll(entry => Me.GetNest(entry.NestId) is { } nest && (nest.Slot1UnitId, nest.Slot2UnitId) == (entry.Slot1, entry.Slot2));
        EffectNests = nestInfo.Count(entry => Services.Breed.CheckIsActiveEffet(Services.Breed.GetNestById(entry.NestId)!));
        return nestInfo.Count > 0;
    }

    /// <summary>Takes the creature out to be dealt anew, or says who stays.</summary>
    int AddUnit(NestData nest, int id)
    {
        if (id == 0 || units.Contains(id) || IsReadyOnly && !IsReady(nest, id)) return id;
        units.Add(id);
        return 0;
    }

    /// <summary>A parent whose egg has taken all it had to give rests first.</summary>
    static bool IsReady(NestData nest, int id) =>
        nest.EggStatus is { } egg && (!egg.IsParent(id) || Me.GetUnit(id)?.CanActionTime > egg.CreatedTime);

    void SortUnits()
    {
        var isFree = Constants.NestOverviewAutoFillSettingAvailable == 0;
        var order = isFree ? (Define.NestAutoFillSort)Settings.NestAutoFillSort : Define.NestAutoFillSort.HighLevel;
        if (order is Define.NestAutoFillSort.HighLevel or Define.NestAutoFillSort.LowLevel)
            units.Sort((a, b) => UnitManager.UnitCompare_Level_Id(Me.GetUnit(a), Me.GetUnit(b), order == Define.NestAutoFillSort.LowLevel));
        if (isFree && IsReadyOnly) units = units.FindAll(id => Me.GetUnit(id)?.GetRemainingCoolDown() < 1);
    }

    int GetUnit() => unitCount < units.Count ? units[unitCount++] : 0;

    void AddNestInfo(int nestId, int first, int second)
    {
        nestInfo.RemoveAll(entry => entry.NestId == nestId);
        nestInfo.Add((nestId, first, second));
    }

    /// <summary>Once the server agrees, everybody moves, and the caller learns how many nests have somebody.</summary>
    internal void Send(Action<int> done) => Api.SetNest(nestInfo).OnResult((ok, _) =>
    {
        if (!ok) return;
        var game = Services;
        foreach (var (id, _, _) in nestInfo) game.Breed.GetNestById(id)?.clearNest();
        foreach (var (id, first, second) in nestInfo) game.Breed.GetNestById(id)?.SetSlotUnit(game.Unit.GetUnit(first), game.Unit.GetUnit(second));
        done(nestInfo.Count(entry => entry.Slot1 != 0 || entry.Slot2 != 0));
    });
}
