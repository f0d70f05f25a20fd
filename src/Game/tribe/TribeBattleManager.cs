namespace Game;

/// <summary>Battles on the tribe map.</summary>
public class TribeBattleManager : Component;
