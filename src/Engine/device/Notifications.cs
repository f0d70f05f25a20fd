namespace Engine;

public static partial class Device
{
    /// <summary>Local notifications. They appear while the game runs.</summary>
    public static class Notifications
    {
        static readonly Dictionary<int, Planned> Waiting = [];
        static int _last;

        public readonly record struct Planned(string Title, string Text, DateTimeOffset At);

        /// <summary>Hears of each one when its time has come.</summary>
        public static event Action<Planned>? Shown;

        public static IReadOnlyCollection<Planned> All => Waiting.Values;

        public static int Schedule(string title, string text, double seconds)
        {
            Waiting[++_last] = new Planned(title, text, UtcNow.AddSeconds(seconds));
            return _last;
        }

        public static void Cancel(int id) => Waiting.Remove(id);

        public static void CancelAll() => Waiting.Clear();

        internal static void Step()
        {
            if (Waiting.Count == 0) return;
            var now = UtcNow;
            foreach (var (id, planned) in Waiting.Where(p => p.Value.At <= now).OrderBy(p => p.Value.At).ToArray())
            {
                Waiting.Remove(id);
                Guard.Run(() => Shown?.Invoke(planned));
            }
        }

        internal static void Reset()
        {
            Waiting.Clear();
            Shown = null;
            _last = 0;
        }
    }
}
