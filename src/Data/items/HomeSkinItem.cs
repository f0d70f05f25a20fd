namespace Game;

/// <summary>A new look for something at home.</summary>
public class HomeSkinItem : Item
{
    public HomeSkinType homeSkinType { get; set; }
    public int homeSkinId { get; set; }
    public int limitDataDay { get; set; }
}
