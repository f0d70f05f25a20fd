using System.Diagnostics;
using System.Globalization;

namespace Benchmarks;

static class Measure
{
    internal static int Repeats { get; set; } = 15;

    /// <summary>The middle one of several runs, in milliseconds, after one that warms up.</summary>
    internal static double Time(Action run, Action? prepare = null)
    {
        var times = new List<double>();
        for (var i = 0; i <= Repeats; i++)
        {
            prepare?.Invoke();
            var started = Stopwatch.GetTimestamp();
            run();
            if (i > 0) times.Add(Stopwatch.GetElapsedTime(started).TotalMilliseconds);
        }
        times.Sort();
        return times[times.Count / 2];
    }

    internal static void Below(string name, double measured, double target, string unit = "ms") =>
        Print(name, measured, $"< {Number(target)} {unit}", unit, measured < target);

    internal static void Above(string name, double measured, double target, string unit) =>
        Print(name, measured, $"> {Number(target)} {unit}", unit, measured > target);

    static void Print(string name, double measured, string target, string unit, bool ok) =>
        Console.WriteLine($"{name} | {Number(measured)} {unit} | {target} | {(ok ? "ok" : "short")}");

    static string Number(double value) => value.ToString(value < 10 ? "0.###" : "N0", CultureInfo.InvariantCulture);
}
