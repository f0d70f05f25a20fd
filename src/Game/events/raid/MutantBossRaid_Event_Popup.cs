namespace Game;

/// <summary>The event around the raid on the mutant boss.</summary>
public class MutantBossRaid_Event_Popup : UI_Popup;
