namespace Game;

/// <summary>A boost for a time.</summary>
public class FeverItem : Item
{
    public Define.FeverType FeverType { get; set; }
    public int Day { get; set; }
    public int Hour { get; set; }
    public int Minute { get; set; }
}
