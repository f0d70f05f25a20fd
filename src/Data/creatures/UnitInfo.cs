namespace Game;

/// <summary>One creature, as the server keeps it.</summary>
public class UnitInfo
{
    public int Id { get; set; }
}
