namespace Game;

/// <summary>Whoever has bought one boost is offered the other one with pheromone on top: of the same length, and only for a while.</summary>
public static class CombiOffers
{
    /// <summary>What was bought when the mutation boost is offered, and when the other one is.</summary>
    public const int CoolTimeBought = 1, MutationBought = 2;

    /// <summary>By length: what opens the offer, how long it stands, and how much of the boost is left when it ends.</summary>
    static readonly (string CoolTime, string Mutation, int Window, int Left)[] Openers =
    [
        ("zorvik_1dayfever_cooltime", "zorvik_1dayfever_mutationrate", 14400, 72000),
        ("zorvik_7day_fever_cooltime", "zorvik_7day_fever_mutationrate", 86400, 518400),
        ("zorvik_everlastfever_cooltime_new", "zorvik_everlastfever_mutationrate_new", 86400, 0),
    ];

    /// <summary>What follows the purchase of a boost, if anything.</summary>
    public static FeverCombiData? After(string product)
    {
        foreach (var (length, opener) in Openers.Index())
        {
            if (opener.CoolTime == product) return new(CoolTimeBought, length);
            if (opener.Mutation == product) return new(MutationBought, length);
        }
        return null;
    }

    public static string OpenerOf(FeverCombiData offer) =>
        Util.SafeGet(Openers, offer.DayLength) is var opener && offer.FeverType == CoolTimeBought ? opener.CoolTime : opener.Mutation;

    public static int GetCombiTotalTime(FeverCombiData offer) => Util.SafeGet(Openers, offer.DayLength).Window;

    /// <summary>Seconds that it still stands, below nothing when it is over.</summary>
    public static int GetCombiTime(FeverCombiData offer)
    {
        var product = OpenerOf(offer);
        if (Me.IapRewardDatas.Find(mail => mail.Key == product) is { PurchasedAt: { } at })
            return GetCombiTotalTime(offer) + (int)(at - TimeManager.CurrentTime).TotalSeconds;
        var isCoolTime = offer.FeverType == CoolTimeBought;
        if (Util.SafeGet(Openers, offer.DayLength).Left is > 0 and var left) return (isCoolTime ? Services.Fever.Cool_Time : Services.Fever.MR_Time) - left;
        var begun = isCoolTime ? Me.Fever.UntilCoolTime : Me.Fever.UntilMutationRate;
        return (int)Math.Clamp((begun - TimeManager.CurrentTime).TotalSeconds + GetCombiTotalTime(offer), int.MinValue, int.MaxValue);
    }
}
