namespace Game;

/// <summary>One rune of the tables.</summary>
public class RuneData
{
    public int RuneId { get; set; }
}
