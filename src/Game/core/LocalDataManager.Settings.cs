namespace Game;

/// <summary>Settings.</summary>
public partial class LocalDataManager
{
    /// <summary>Haptic feedback on.</summary>
    public bool UseHaptic { get => Inverted("UseHaptic"); set => SetInverted("UseHaptic", value); }

    /// <summary>Sound and music on.</summary>
    public bool UseSound { get => Inverted("UseSound"); set => SetInverted("UseSound", value); }

    /// <summary>Particle and seasonal effects on.</summary>
    public bool UseEffect { get => Inverted("UseEffect"); set => SetInverted("UseEffect", value); }

    /// <summary>Chosen display language; -1 = not chosen yet.</summary>
    public int LanguageIndex { get => Int("LanguageIndex", -1); set => Set("LanguageIndex", value); }

    /// <summary>Display mode of on-screen timers.</summary>
    public int IsUTCTimer { get => Int("IS_UTC_TIMER", 0); set => Set("IS_UTC_TIMER", value); }

    /// <summary>Next loading-screen tip.</summary>
    public int LoadingTipIndex { get => Int("LOADING_TIP_INDEX", 0); set => Set("LOADING_TIP_INDEX", value); }
}
