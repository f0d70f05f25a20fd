namespace Game;

/// <summary>What the player finds on a battle server.</summary>
public class TribeServerInfo
{
    public string Name { get; set; } = "";
    public bool HasBase { get; set; }
    public bool HasWareHouse { get; set; }
}
