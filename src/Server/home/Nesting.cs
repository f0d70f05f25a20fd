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

    /// <summary>More than live at once.</summary>
    const int MostParents = 2000;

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
        nest.EggStatus = new EggStatus { Id = Number(call), ParentId_1 = pair[0].Id, ParentId_2 = pair[1].Id };
        if (IsDue(call, Stronger(pair).GetLevel())) (call.Notes.SureEgg, call.Notes.PlainEggs, call.Notes.PlainLevels) = (nest.EggStatus.Id, 0, 0);
        Breed(call, nest, pair);
    }

    /// <summary>After so many plain eggs the next one has a new look. Not that of a pair for which weak ones have laid them in a hurry.</summary>
    static bool IsDue(Call call, int level)
    {
        var notes = call.Notes;
        // Levels were not always counted.
        if (notes.PlainLevels == 0) notes.PlainLevels = notes.PlainEggs * level;
        notes.PlainEggs++;
        notes.PlainLevels += level;
        var most = call.Player.UnitCounter < HatchesOfNewcomers ? Rules.MostPlainEggsOfNewcomers : Rules.MostPlainEggs;
        return notes.PlainEggs > most && level <= 2 * notes.PlainLevels / notes.PlainEggs;
    }

    static UnitInfo Stronger(IEnumerable<UnitInfo> pair) => pair.OrderByDescending(unit => unit.GetLevel()).ThenBy(unit => unit.Id).First();

    /// <summary>The third egg of a player has a lesson to teach, so numbers that nobody has seen are given again.</summary>
    static int Number(Call call)
    {
        var unlaid = call.Notes.UnlaidEggs;
        if (unlaid.Count == 0) return ++call.Player.EggCounter;
        var number = unlaid.Min();
        unlaid.Remove(number);
        return number;
    }

    /// <summary>Sets when the egg is due and what is in it. Once more whenever a boost changes either.</summary>
    public static void Breed(Call call, NestData nest, UnitInfo[] pair)
    {
        var egg = nest.EggStatus!;
        egg.CreatedTime = pair.Select(parent => parent.CanActionTime).Append(call.Now).Max();
        var isSure = _luckyEggs.Contains(egg.Id) || egg.Id == call.Notes.SureEgg;
        var (draws, luck) = (isSure ? MostDraws : 1, LuckOf(call, pair));
        do Heredity.Breed(egg, pair[0], pair[1], Breeding.MutationRate(call.Player, pair[0], pair[1]), isSure, luck);
        while (--draws > 0 && !Looks.IsNew(call.Player, egg.UnitInfo.Status.Skin));
    }

    /// <summary>
    /// The game shows what an egg holds before it is laid. It belongs to the stronger parent until that has laid it: neither parting a
    /// pair nor another partner brings a better one.
    /// </summary>
    static Random LuckOf(Call call, UnitInfo[] pair)
    {
        var parent = Stronger(pair).Id;
        return Luck.Of(call, $"egg {parent} {call.Notes.Laid.GetValueOrDefault(parent)}");
    }

    static void CountEgg(Call call, int parent)
    {
        var laid = call.Notes.Laid;
        laid[parent] = laid.GetValueOrDefault(parent) + 1;
        // Whoever was forgotten while still here would lay the same egg for ever.
        if (laid.Count > MostParents) laid.Remove(laid.Keys.Except(call.Player.UnitDatas.Select(unit => unit.Id)).Min());
    }

    /// <summary>The parents of a laid egg rest. Never twice for one egg: their first rest ends after it was laid.</summary>
    public static void Rest(Call call, NestData nest)
    {
        if (nest.EggStatus is not { } egg) return;
        foreach (var parent in call.Player.UnitDatas.Where(unit => egg.IsParent(unit.Id) && unit.CanActionTime <= egg.CreatedTime))
        {
            CountEgg(call, parent.Id);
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
        var notes = call.Notes;
        notes.UnlaidEggs.Add(egg.Id);
        var level = Pair(call.Player, nest) is { } pair ? Stronger(pair).GetLevel() : 0;
        if (egg.Id == notes.SureEgg) (notes.SureEgg, notes.PlainEggs, notes.PlainLevels) = (0, Rules.MostPlainEggs, Rules.MostPlainEggs * level);
        else if (notes.PlainEggs > 0) (notes.PlainEggs, notes.PlainLevels) = (notes.PlainEggs - 1, Math.Max(0, notes.PlainLevels - level));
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
        if (Looks.IsNew(call.Player, egg.UnitInfo.Status.Skin)) (call.Notes.PlainEggs, call.Notes.PlainLevels) = (0, 0);
        Counters.Add(call.Player, QuestConditionType.EGG_GET);
        Couple(call, nest);
        return egg;
    }
}
