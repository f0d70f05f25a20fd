namespace Engine;

public readonly record struct Notification(string Title, string Text, DateTimeOffset At);

public static partial class Device
{
    /// <summary>
    /// What the player should hear of while the game is not in front. The desktop shows it then; whoever looks at the game
    /// sees for himself.
    /// </summary>
    public static class Notifications
    {
        static readonly SortedDictionary<int, Notification> Waiting = [];
        static int _last;

        /// <summary>Hears of each one that the desktop shows.</summary>
        public static event Action<Notification>? Shown;

        public static IReadOnlyDictionary<int, Notification> Scheduled => Waiting;

        public static int Schedule(string title, string text, double seconds)
        {
            Waiting[++_last] = new Notification(title, text, UtcNow.AddSeconds(seconds));
            return _last;
        }

        public static void Cancel(int id) => Waiting.Remove(id);

        public static void CancelAll() => Waiting.Clear();

        internal static void Step()
        {
            if (Waiting.Count == 0) return;
            var now = UtcNow;
            foreach (var (id, due) in Waiting.Where(p => p.Value.At <= now).OrderBy(p => p.Value.At).ToArray())
            {
                Waiting.Remove(id);
                if (Loop.HasFocus) continue;
                if (Loop.HasWindow) DesktopNotice.Show(due.Title, due.Text);
                Guard.Run(() => Shown?.Invoke(due));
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
