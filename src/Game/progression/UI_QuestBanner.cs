namespace Game;

/// <summary>The next quest, in thumb's reach.</summary>
public class UI_QuestBanner : Component
{
    public void RefreshUI() { }
}
