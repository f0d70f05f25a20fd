namespace Engine;

/// <summary>
/// Groups of assets that could come later than the program. On a desktop all of them are installed;
/// <see cref="FeignedSize"/> pretends that they are not, so that the way there can be played.
/// </summary>
public static class Bundles
{
    static readonly HashSet<string> Fetched = [];

    /// <summary>Bytes that each group seems to miss.</summary>
    public static long FeignedSize { get; set; }

    /// <summary>Makes the next download fail, as a lost connection would.</summary>
    public static bool FeignsFailure { get; set; }

    /// <summary>What is still missing of these groups together.</summary>
    public static Task<long> SizeAsync(IReadOnlyList<string> labels) =>
        Task.FromResult(labels.Count(label => !Fetched.Contains(label)) * FeignedSize);

    public static BundleDownload Download(string label) => new(!FeignsFailure, () => Fetched.Add(label));

    internal static void Reset()
    {
        Fetched.Clear();
        FeignedSize = 0;
        FeignsFailure = false;
    }
}

/// <summary>A download under way.</summary>
public sealed class BundleDownload : IWaiting
{
    const double Seconds = 1;

    readonly double _start = Time.RealNow;
    readonly bool _succeeds;
    readonly Action _arrived;

    internal BundleDownload(bool succeeds, Action arrived) => (_succeeds, _arrived) = (succeeds, arrived);

    public float Progress => (float)Math.Min(1, (Time.RealNow - _start) / Seconds);

    public bool IsSuccess { get; private set; }

    public bool IsWaiting
    {
        get
        {
            if (Progress < 1) return true;
            if (_succeeds && !IsSuccess)
            {
                IsSuccess = true;
                _arrived();
            }
            return false;
        }
    }
}
