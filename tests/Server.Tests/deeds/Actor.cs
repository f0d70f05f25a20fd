namespace Server.Tests;

/// <summary>One of those who play at random.</summary>
sealed class Actor(string name)
{
    public string Id { get; set; } = "";
    public string Identity { get; set; } = "";

    /// <summary>Null for whoever is at home.</summary>
    public FieldLine? Line { get; set; }

    public override string ToString() => name;
}
