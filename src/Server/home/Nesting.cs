namespace Server;

/// <summary>
/// The egg in a nest. A nest with both slots filled always has one; its created time says when it is due. Until then
/// the pair is at it, from then on the egg lies there and waits to be collected.
/// </summary>
public static class Nesting
{
    /// <summary>Eggs that always bring a new look, so that a new player sees early what breeding is about.</summary>
    static readonly int[] _luckyEggs = [3, 12, 20];

    const int HatchesOfNewcomers = 100;

    /// <summary>So often it is drawn, in case the book has it already. A full book lacks nothing.</summary>
    const int MostDraws = 10;

    const FeverEffectType MatingBoosts = FeverEffectType.Mating_Fever | FeverEffectType.Mating_Nest
        | FeverEffectType.Mating_VIP | FeverEffectType.Mating_Tower | FeverEffectType.Mating_Pheromone;

    const FeverEffectType MutationBoosts = FeverEffectType.Mutation_Nest | FeverEffectType.Mutation_Pheromone;

    public const FeverEffectType Pheromone = FeverEffectType.Mating_Pheromone | FeverEffectType.Mutation_Pheromone;

    static ConstantsData Rules => DataRepository.Instance.ConstantsData;

    public static NestData Get(Call call, int id) => call.Player.GetNest(id) ?? throw Refusal.Wrong($"no nest {id}");

    /// <summary>Null while a slot is empty.</summary>
    public static UnitInfo[]? Pair(User player, NestData nest) =>
        player.GetUnit(nest.Slot1UnitId) is { } first && player.GetUnit(nest.Slot2UnitId) is { } second ? [first, second] : null;

    public static bool IsLaid(NestData nest, DateTimeOffset now) => nest.EggStatus is { } egg && egg.CreatedTime <= now;

    /// <summary>Makes the next egg when the pair is complete and none is there.</summary>
    public static void Couple(Call call, NestData nest)
    {
        if (nest.EggStatus is not null || Pair(call.Player, nest) is not { } pair) return;
        if (nest.AutoPheromone && call.Player.GetItem(Define.ItemType.Pheromone) > 0)
        {
            Purse.Take(call, Define.ItemType.Pheromone, 1);
            Boost(call, pair, Pheromone);
        }
        nest.EggStatus = new EggStatus { Id = ++call.Player.EggCounter, ParentId_1 = pair[0].Id, ParentId_2 = pair[1].Id };
        var most = call.Player.UnitCounter < HatchesOfNewcomers ? Rules.MostPlainEggsOfNewcomers : Rules.MostPlainEggs;
        if (++call.Notes.PlainEggs > most) (call.Notes.SureEgg, call.Notes.PlainEggs) = (nest.EggStatus.Id, 0);
        Breed(call, nest, pair);
    }

    /// <summary>Sets when the egg is due and what is in it. Once more whenever a boost changes either.</summary>
    public static void Breed(Call call, NestData nest, UnitInfo[] pair)
    {
        var egg = nest.EggStatus!;
        egg.CreatedTime = pair.Select(parent => parent.CanActionTime).Append(call.Now).Max();
        var isSure = _luckyEggs.Contains(egg.Id) || egg.Id == call.Notes.SureEgg;
        var draws = isSure ? MostDraws : 1;
        do Heredity.Breed(egg, pair[0], pair[1], Breeding.MutationRate(call.Player, pair[0], pair[1]), isSure);
        while (--draws > 0 && !Looks.IsNew(call.Player, egg.UnitInfo.Status.Skin));
    }

    /// <summary>The parents of a laid egg rest. Never twice for one egg: their first rest ends after it was laid.</summary>
    public static void Rest(Call call, NestData nest)
    {
        if (nest.EggStatus is not { } egg) return;
        foreach (var parent in call.Player.UnitDatas.Where(unit => egg.IsParent(unit.Id) && unit.CanActionTime <= egg.CreatedTime))
        {
            parent.CanActionTime = egg.CreatedTime.AddSeconds(Breeding.CoolDown(call.Player, parent, nest.NestLevel));
            parent.FeverEffect &= ~(MatingBoosts | MutationBoosts);
            if (call.Player.Fever.IsFever(Define.FeverType.CoolTime)) parent.FeverEffect |= FeverEffectType.Mating_Fever;
            if (Breeding.Vip(call.Player).MatingBoost > 0) parent.FeverEffect |= FeverEffectType.Mating_VIP;
            if (FieldTowers.HelpOf(TribeStructureType.BreedingBuffTower, call.Player) > 0) parent.FeverEffect |= FeverEffectType.Mating_Tower;
        }
    }

    /// <summary>Marks both parents. What makes mating quicker halves what is left of their rest.</summary>
    public static void Boost(Call call, UnitInfo[] pair, FeverEffectType effects)
    {
        foreach (var parent in pair)
        {
            parent.FeverEffect |= effects;
            if ((effects & MatingBoosts) != 0 && parent.CanActionTime > call.Now)
                parent.CanActionTime = call.Now + (parent.CanActionTime - call.Now) / 2;
        }
    }

    /// <summary>Seats a pair. An egg that was not due yet goes with its parents; a laid one stays.</summary>
    public static void Seat(Call call, NestData nest, int first, int second)
    {
        if (nest.Slot1UnitId == first && nest.Slot2UnitId == second) return;
        if (IsLaid(nest, call.Now)) Rest(call, nest);
        else DropEgg(call, nest);
        (nest.Slot1UnitId, nest.Slot2UnitId) = (first, second);
    }

    static void DropEgg(Call call, NestData nest)
    {
        if (nest.EggStatus is not { } egg) return;
        // The third egg of a player has a lesson to teach, so a number that nobody has seen is given again.
        if (egg.Id == call.Player.EggCounter) call.Player.EggCounter--;
        if (egg.Id == call.Notes.SureEgg) call.Notes.PlainEggs = Rules.MostPlainEggs;
        else if (call.Notes.PlainEggs > 0) call.Notes.PlainEggs--;
        nest.EggStatus = null;
    }

    /// <summary>Takes a creature out of its nest, if it sits in one.</summary>
    public static void Leave(Call call, int unit)
    {
        foreach (var nest in call.Player.NestDatas.Where(nest => nest.IsContain(unit)))
            Seat(call, nest, nest.Slot1UnitId == unit ? 0 : nest.Slot1UnitId, nest.Slot2UnitId == unit ? 0 : nest.Slot2UnitId);
    }

    /// <summary>Moves a laid egg into the incubator; null when none lies there.</summary>
    public static EggStatus? Collect(Call call, NestData nest)
    {
        if (!IsLaid(nest, call.Now)) return null;
        var egg = nest.EggStatus!;
        Rest(call, nest);
        nest.EggStatus = null;
        Breeding.Incubate(call.Player, egg);
        call.Player.EggDatas.Add(egg);
        if (Looks.IsNew(call.Player, egg.UnitInfo.Status.Skin)) call.Notes.PlainEggs = 0;
        Counters.Add(call.Player, QuestConditionType.EGG_GET);
        Couple(call, nest);
        return egg;
    }
}
