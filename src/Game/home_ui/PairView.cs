namespace Game;

/// <summary>What the card of a nest and the list of all nests tell alike about a pair.</summary>
static class PairView
{
    /// <summary>The server counts the rest from the moment in which the egg was due, before the game has heard of it.</summary>
    internal static int CoolDown(Nest nest, UnitInfo info)
    {
        var seconds = info.GetRemainingCoolDown();
        return seconds == 0 && nest.GetNestData().EggStatus is { } egg && egg.IsParent(info.Id) && egg.CreatedTime <= TimeManager.CurrentTime
            ? info.GetRemainingCoolDownPreview(egg.CreatedTime, nest.GetNestLevel()) : seconds;
    }

    internal static void ShowTime(Image gauge, Label text, int seconds, int need)
    {
        text.Text = Util.ToTimerTextFormat(seconds);
        gauge.Fill = 1 - (float)seconds / need;
        // Who is ready has a heart instead of a row of noughts.
        text.Enabled = seconds > 0;
        gauge.Object.Parent!.Part("Ready").Active = seconds <= 0;
    }

    internal static Color GaugeColor(Nest nest, UnitInfo info) =>
        Define.TimerFillGaugeColors[(info.IsPheromone || info.IsMatingBoost) && !IsSpent(nest, info) ? 1 : 0];

    internal static void ShowBoosts(Nest nest, UnitInfo info, Image mating, Image mutation, Image pheromone, Image vip, Image tower)
    {
        var isSpent = IsSpent(nest, info);
        mating.Object.Active = !isSpent && (info.IsMatingBoost || info.IsPheromone);
        mutation.Object.Active = !isSpent && (info.IsMutationBoost || info.IsPheromone);
        pheromone.Object.Active = !isSpent && info.IsPheromone;
        vip.Object.Active = info.IsVip;
        tower.Object.Active = info.IsTower;
        if (info.IsPheromone) pheromone.Sprite = Pictures.Load<Sprite>(PheromoneSprite(info.FeverEffect));
    }

    static string PheromoneSprite(FeverEffectType effect) =>
        (effect.HasFlag(FeverEffectType.Mating_Pheromone), effect.HasFlag(FeverEffectType.Mutation_Pheromone)) switch
        {
            (true, true) => "Pheromone_Fever_Full",
            (true, false) => "Pheromone_Fever_Cooltime",
            _ => "Pheromone_Fever_Mutation",
        };

    /// <summary>The boosts of a parent whose egg is on its way have gone into that egg.</summary>
    static bool IsSpent(Nest nest, UnitInfo unit) => nest.GetNestData().EggStatus is { } egg && egg.IsParent(unit.Id)
        && (nest.IsLove || !nest.IsEmptyEgg) && unit.CanActionTime <= egg.CreatedTime;

    internal static bool HasMutationBoost(Nest nest, UnitInfo unit) => nest.GetNestData().EggStatus != null && !IsSpent(nest, unit)
        && (unit.IsMutationBoost || unit.FeverEffect.HasFlag(FeverEffectType.Mutation_Pheromone));

    internal static Color MutationColor(int rate) => Define.MutationEffectColors[rate switch { 2 => 0, 3 => 1, 6 => 3, > 6 => 4, _ => 2 }];
}
