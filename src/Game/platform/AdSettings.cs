namespace Game;

[Flags]
public enum AdType { Banner = 1, Interstitial = 2, Rewarded = 4, All = 7 }

/// <summary>Three octal digits, each an <see cref="AdType"/>: the first kind to be made stands in front.</summary>
public enum AdInitializationOrder : short
{
    Inter_Reward_Banner = 161,
    Inter_Banner_Reward = 140,
    Reward_Inter_Banner = 273,
    Reward_Banner_Inter = 266,
    Banner_Inter_Reward = 84,
    Banner_Reward_Inter = 98,
}

/// <summary>Which advertisements there are, and how they take turns.</summary>
public class AdSettings
{
    public bool initializeOnLoad { get; set; } = true;

    public bool showBannerOnLoad { get; set; } = true;

    public AdInitializationOrder adInitializationOrder { get; set; } = AdInitializationOrder.Banner_Inter_Reward;

    /// <summary>Seconds of rest after each kind that was made.</summary>
    public float adInitializationDelay { get; set; } = 2;

    /// <summary>Seconds that should lie between two films nobody asked for.</summary>
    public float interstitialInterval { get; set; } = 30;

    public bool resetTimerOnRewarded { get; set; } = true;

    // The place of each kind at the advertising service. Without one there is none of that kind: this game shows only films that players ask for.
    public string AOS_IS_AdUnitID { get; set; } = "";
    public string AOS_RV_AdUnitID { get; set; } = "rewarded";
    public string AOS_BN_AdUnitID { get; set; } = "";

    /// <summary>Players who see nothing that they did not ask for.</summary>
    public Func<bool> IsNoAds { get; set; } = () => false;
}
