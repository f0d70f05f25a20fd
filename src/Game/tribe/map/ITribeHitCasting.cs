namespace Game;

/// <summary>Something on the tribe map that answers a tap. Of several under the finger, the one with the highest order does.</summary>
public interface ITribeHitCasting
{
    int CastOrder { get; }
}
