namespace Game;

/// <summary>A boost for a time.</summary>
public class FeverItem : Item
{
    public Define.FeverType FeverType { get; set; }
    public int Day { get; set; }
    public int Hour { get; set; }
    public int Minute { get; set; }

    public override bool IsLike(Item entry) => base.IsLike(entry) && entry is FeverItem fever && Equals(fever);

    public override int Share => 1;

    /// <summary>The same boost for the same time, whatever the amount.</summary>
    public virtual bool Equals(FeverItem? other) =>
        other is not null && (FeverType, Day, Hour, Minute) == (other.FeverType, other.Day, other.Hour, other.Minute);
}
