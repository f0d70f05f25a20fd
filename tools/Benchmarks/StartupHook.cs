/// <summary>What the runtime calls, by this name, in a process that is told to take this program along.</summary>
static class StartupHook
{
    public static void Initialize() => Benchmarks.Visits.Begin();
}
