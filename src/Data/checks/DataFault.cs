namespace Game;

/// <summary>Something wrong in the design data: where, and why it matters.</summary>
public record DataFault(string File, string Key, string Reason)
{
    public override string ToString() => $"{File}: {Key}: {Reason}";
}
