namespace Game;

/// <summary>The HUD of the raid on the mutant boss.</summary>
public class UI_GameScene_Mutant : UI_Scene;
