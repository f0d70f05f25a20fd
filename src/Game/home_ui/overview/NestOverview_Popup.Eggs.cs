namespace Game;

/// <summary>All eggs into the incubator, and pheromone for every pair.</summary>
public partial class NestOverview_Popup
{
    // --- Eggs

    static bool HasEgg(Nest nest) => nest is { IsEmptyEgg: false, IsLove: false } && nest.GetNestData().EggStatus != null;

    static bool IsCollectable(Nest nest) => HasEgg(nest) && !nest.PickupEgg && !nest.GetNestData().LockState.HasFlag(NestLock.Egg);

    public void CheckClaimableEggCount()
    {
        var nests = ListedNests.Where(nest => HasEgg(nest) && nest.Object.GetInChildren<Egg>() != null
            && nest.GetNestData().EggStatus!.CreatedTime < TimeManager.CurrentTime).ToList();
        var free = nests.Count(nest => !nest.GetNestData().LockState.HasFlag(NestLock.Egg));
        GetTextMesh(Texts.EggCountText).Text = string.Format(TwoNumbers, free, nests.Count);
    }

    /// <summary>First those in view, whose rows show it, then the rest.</summary>
    void GetAllEggs()
    {
        var count = 0;
        HashSet<int> asked = [];
        foreach (var row in Rows.ToList())
        {
            if (row.GetNest() is not { } nest || !IsCollectable(nest)) continue;
            if (Services.Breed.Incubator.IsFull())
            {
                TellFull(count);
                return;
            }
            asked.Add(nest.NestId);
            if (row.TryGetEgg()) count++;
        }
        foreach (var nest in ListedNests.Where(nest => !asked.Contains(nest.NestId) && IsCollectable(nest)))
        {
            if (nest.Object.GetInChildren<Egg>() is not { } egg) continue;
            if (Services.Breed.Incubator.IsFull())
            {
                TellFull(count);
                return;
            }
            if (Services.Breed.SetEggStatusToIncubator(egg)) count++;
        }
        CheckClaimableEggCount();
        CheckPeromoneCount();
        if (count == 0) UI.ShowTextNotify("nest_overview_get_all_eggs_failed");
        else UI.ShowToast(Words.GetDynamicText("nest_overview_get_all_eggs_completed", $"{count}"));
    }

    static void TellFull(int count)
    {
        if (count == 0) UI.ShowTextNotify("noti_text_1");
        else UI.ShowToast(Words.GetDynamicText("nest_overview_get_all_eggs_full_incubator", $"{count}"));
    }

    // --- Pheromones

    /// <summary>Both are under its influence, and it has not gone into an egg yet.</summary>
    public bool IsUsePheromone(NestData nest)
    {
        if (Me.GetUnit(nest.Slot1UnitId) is not { } one || Me.GetUnit(nest.Slot2UnitId) is not { } two) return false;
        const FeverEffectType Both = FeverEffectType.Mating_Pheromone | FeverEffectType.Mutation_Pheromone;
        var isUsed = one.FeverEffect.HasFlag(Both) && two.FeverEffect.HasFlag(Both);
        var isInEgg = nest.EggStatus is { } egg && (egg.ParentId_1, egg.ParentId_2) == (one.Id, two.Id)
            && egg.CreatedTime >= one.CanActionTime && egg.CreatedTime >= two.CanActionTime;
        return isUsed && (!isInEgg || Services.Breed.GetNestById(nest.Id) is { IsEmptyEgg: true });
    }

    List<NestData> NestsWithoutPheromone() => Me.NestDatas.FindAll(nest =>
        IsListed(nest) && nest is { Slot1UnitId: not 0, Slot2UnitId: not 0 } && !nest.LockState.HasFlag(NestLock.Pheromone)
        && !IsUsePheromone(nest) && Services.Breed.GetNestById(nest.Id) is { IsLove: false, IsEmptyEgg: true });

    public void CheckPeromoneCount()
    {
        var (needed, owned) = (NestsWithoutPheromone().Count, Me.GetItem(Define.ItemType.Pheromone));
        GetTextMesh(Texts.PheromoneCountText).Text = string.Format(TwoNumbers, owned < needed ? $"{needed}".In(Tones.BadOnDark) : $"{needed}", owned);
    }

    void AutoPheromone()
    {
        var wanting = BreedManager.SortNest(NestsWithoutPheromone());
        var owned = Me.GetItem(Define.ItemType.Pheromone);
        if (wanting.Count == 0) UI.ShowTextNotify("nest_overview_noti_1");
        if (owned < wanting.Count) UI.ShowTextNotify("noti_text_21");
        // None of them has an egg waiting.
        var given = wanting.Take(owned).ToDictionary(nest => nest.Id, _ => false);
        if (given.Count == 0) return;
        Api.UsePheromone(given).OnResult((ok, _) =>
        {
            if (!ok) return;
            if (IsAlive)
            {
                PheromoneSplash([.. given.Keys]);
                CheckPeromoneCount();
            }
            foreach (var nest in wanting) Services.Breed.GetNestById(nest.Id)?.CheckSpawnEgg();
            GameObserver.Call(GameObserverType.Game.TIMER);
            UI.ShowToast(Words.GetDynamicText("nest_overview_auto_pheromone_completed", $"{given.Count}"));
        });
    }

    public void PheromoneSplash(List<int> nestIds)
    {
        foreach (var row in Rows)
            if (row.GetNest() is { } nest && nestIds.Contains(nest.NestId)) row.CheckMutationRate(true);
    }
}
