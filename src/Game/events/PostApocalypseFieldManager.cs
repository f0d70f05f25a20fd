namespace Game;

/// <summary>The wasteland's ground.</summary>
public class PostApocalypseFieldManager : Component;
