namespace Engine;

/// <summary>Anything a routine can wait for: it goes on in the first frame in which this is false.</summary>
public interface IWaiting
{
    bool IsWaiting { get; }
}

/// <summary>What a routine yields to pause itself. All of it can be kept and used again.</summary>
public abstract class Wait
{
    /// <summary>Until layout is final and the frame is drawn.</summary>
    public static readonly Wait EndOfFrame = new FrameEnd();

    public static Wait Seconds(double seconds) => new Span(seconds, false);

    public static Wait RealSeconds(double seconds) => new Span(seconds, true);

    public static Wait Until(Func<bool> condition) => new Condition(condition);

    public static Wait While(Func<bool> condition) => new Condition(() => !condition());

    internal sealed class Span(double seconds, bool real) : Wait
    {
        internal double Deadline => Clock + seconds;
        internal double Clock => real ? Time.RealNow : Time.Now;
    }

    internal sealed class Condition(Func<bool> test) : Wait
    {
        internal bool IsMet => test();
    }

    internal sealed class FrameEnd : Wait;
}
