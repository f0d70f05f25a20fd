namespace Server;

/// <summary>What is stored here is beyond this version of the game.</summary>
public sealed class NewerDataException(string message) : IOException(message);
