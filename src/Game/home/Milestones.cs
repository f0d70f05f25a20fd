namespace Game;

/// <summary>How far the player has come for something in the world. Who has not come that far is told what is missing.</summary>
static class Milestones
{
    public static bool HasReached(UserPlayPhase phase)
    {
        if (Me.PlayPhase >= phase) return true;
        UI.ShowHatchesNeeded(User.HatchesFor(phase));
        return false;
    }

    public static bool HasTribe()
    {
        if (Me.PlayPhase == UserPlayPhase.AFTER_LEVEL50_TRIBE) return true;
        UI.ShowToast($"{Words.GetText("need_bestlevel")}<br>{Words.Embed($"Lv{TribeData.LeastLevel}").In(Tones.BadOnDark)}");
        return false;
    }
}
