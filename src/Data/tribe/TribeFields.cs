namespace Game;

/// <summary>The fields of a battle server lie side by side and are numbered from 1.</summary>
public static class TribeFields
{
    public const int Count = 25;

    /// <summary>The one in the middle: nobody gets in there.</summary>
    public const int Closed = 13;

    public static bool IsOpen(int field) => field is >= 1 and <= Count and not Closed;

    public static IEnumerable<int> Open => Enumerable.Range(1, Count).Where(IsOpen);
}
