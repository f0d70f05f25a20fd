namespace Game;

/// <summary>What a young creature takes from its parents, and what is new in it.</summary>
public static class Heredity
{
    /// <summary>A step in hit points weighs as much as one in the other stats, and counts tenfold.</summary>
    const int HpStep = 10;

    /// <summary>The first glow above those of plain mutations: a new look.</summary>
    const int NewLookGlow = 3;

    const int GoldenGlow = 5;
    const int AppearanceTypes = 3;

    /// <summary>A mutation makes a creature stronger by so many levels at most.</summary>
    public const int StrongestMutation = 3;

    static ConstantsData Rules => DataRepository.Instance.ConstantsData;

    static bool Chance(int percent) => Random.Shared.Next(100) < percent;

    static int Lot(int one, int other) => Chance(50) ? one : other;

    /// <summary>Draws the embryo of an egg.</summary>
    /// <param name="rate">The multiplier of the mutation chance.</param>
    /// <param name="isSure">It mutates whatever the chance, and everybody can see it: nobody raises white creatures for ever.</param>
    public static void Breed(EggStatus egg, UnitInfo first, UnitInfo second, int rate, bool isSure)
    {
        var (one, other) = (first.Status, second.Status);
        var best = Chance(Rules.BestEggRate) ? DrawBest() : Define.EggType.NORMAL;
        egg.SpecialEgg = best;
        egg.UnitInfo = new UnitInfo
        {
            Status = new Status
            {
                Hp = Inherit(one.Hp, other.Hp, IsBest(best, Define.StatType.HP)),
                Damage = Inherit(one.Damage, other.Damage, IsBest(best, Define.StatType.Damage)),
                Speed = Inherit(one.Speed, other.Speed, IsBest(best, Define.StatType.Speed)),
                Skin = Mix(one.Skin, other.Skin),
            },
        };
        var mutation = new Mutation(isSure ? 100 : Rules.MutationRate * rate);
        if (isSure && mutation.AppearanceType < 0) mutation.AppearanceType = Random.Shared.Next(AppearanceTypes);
        Mutate(egg, mutation, isSure);
    }

    static Define.EggType DrawBest() =>
        (Define.EggType)Random.Shared.Next((int)Define.EggType.BEST_HP, (int)Define.EggType.BEST_ALL + 1);

    /// <summary>Whether an egg of that kind takes the better value of both parents for certain.</summary>
    public static bool IsBest(Define.EggType egg, Define.StatType stat) => stat switch
    {
        Define.StatType.HP => egg is Define.EggType.BEST_HP or Define.EggType.BEST_HP_DAMAGE or Define.EggType.BEST_HP_SPEED or Define.EggType.BEST_ALL,
        Define.StatType.Damage => egg is Define.EggType.BEST_DAMAGE or Define.EggType.BEST_HP_DAMAGE or Define.EggType.BEST_DAMAGE_SPEED
            or Define.EggType.BEST_ALL,
        _ => egg is Define.EggType.BEST_SPEED or Define.EggType.BEST_HP_SPEED or Define.EggType.BEST_DAMAGE_SPEED or Define.EggType.BEST_ALL,
    };

    static int Inherit(int one, int other, bool isBest) =>
        isBest || Chance(Rules.BetterValueRate) ? Math.Max(one, other) : Math.Min(one, other);

    /// <summary>Each part comes from one parent; a pattern brings its colour.</summary>
    static Skin Mix(Skin one, Skin other)
    {
        var pattern = Chance(50) ? one : other;
        return new Skin
        {
            PatternNum = pattern.PatternNum,
            PatternColorNum = pattern.PatternColorNum,
            BodyColorNum = Lot(one.BodyColorNum, other.BodyColorNum),
            BellyColorNum = Lot(one.BellyColorNum, other.BellyColorNum),
            Skin_0 = Lot(one.Skin_0, other.Skin_0),
            Skin_1 = Lot(one.Skin_1, other.Skin_1),
            Skin_2 = Lot(one.Skin_2, other.Skin_2),
        };
    }

    static void Mutate(EggStatus egg, Mutation mutation, bool isStriking = false)
    {
        egg.Mutation = mutation;
        egg.GlowLevel = mutation.StatValue - 1;
        if (mutation.StatValue == 0) return;

        Raise(egg.UnitInfo.Status, mutation);
        if (mutation.AppearanceType < 0) return;
        egg.GlowLevel = NewLookGlow;
        Looks.Mutate(egg.UnitInfo.Status.Skin, mutation.AppearanceType, isStriking: isStriking);
    }

    static void Raise(Status status, Mutation mutation)
    {
        switch ((Define.StatType)mutation.StatType)
        {
            case Define.StatType.HP: status.Hp += mutation.StatValue * HpStep; break;
            case Define.StatType.Damage: status.Damage += mutation.StatValue; break;
            default: status.Speed += mutation.StatValue; break;
        }
    }

    /// <summary>Others may take the best of both parents too, but none of them glows like this.</summary>
    public static bool IsGolden(EggStatus egg) => egg.GlowLevel == GoldenGlow;

    /// <summary>The egg that a golden pheromone brings: the best of both, and the strongest mutation.</summary>
    public static void BreedGolden(EggStatus egg, UnitInfo first, UnitInfo second)
    {
        var (one, other) = (first.Status, second.Status);
        egg.SpecialEgg = Define.EggType.BEST_ALL;
        egg.UnitInfo = new UnitInfo
        {
            Status = new Status
            {
                Hp = Math.Max(one.Hp, other.Hp),
                Damage = Math.Max(one.Damage, other.Damage),
                Speed = Math.Max(one.Speed, other.Speed),
                Skin = Mix(one.Skin, other.Skin),
            },
        };
        egg.Mutation = new Mutation(0) { StatType = Random.Shared.Next(3), StatValue = StrongestMutation };
        Raise(egg.UnitInfo.Status, egg.Mutation);
        egg.GlowLevel = GoldenGlow;
    }
}
