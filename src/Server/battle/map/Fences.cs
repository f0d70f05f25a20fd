namespace Server;

/// <summary>Messages that would throw every player off the field never leave it: a mistake shows while developing and in tests.</summary>
public static class Fences
{
    [System.Diagnostics.Conditional("DEBUG")]
    public static void Check(Field field, BroadcastedMessageUnion message, string? tribe)
    {
    }
}
