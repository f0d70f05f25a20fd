namespace Game;

/// <summary>The clash of tribes has no numbers of its own.</summary>
public class TribalClashData;
