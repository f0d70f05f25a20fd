namespace Game;

/// <summary>One nest.</summary>
public class NestData
{
    public int Id { get; set; }
}
