namespace Game;

/// <summary>Leads new players from one lesson to the next.</summary>
public class TutorialManager : Component;
