namespace Game;

/// <summary>Claims of everything that waits on a level pass.</summary>
public static partial class Util
{
    public static void ShowClaimAllPass(LevelPassType levelPassType)
    {
        if (Me.CheckAndShowNewsletterLimit()) return;
        var items = LevelPasses.Of(Me, levelPassType) is { } pass ? LevelPasses.Waiting(pass, LevelPasses.DataOf(levelPassType)) : [];
        if (items.Count == 0) UI.ShowTextNotify("event_minigame_pass_noclaim");
        else ClaimAll_Popup.Ask(items, () => Api.ClaimAllLevelPass(levelPassType, eventId: 0), (claimed, _) => claimed.ForEach(UI.StartClaimEffect));
    }
}
