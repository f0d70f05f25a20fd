using System.Collections;

namespace Game;

/// <summary>Stops and starts the game's time; the calendar goes on.</summary>
public static class TimeManagerClient
{
    extension(TimeManager clock)
    {
        public static void Pause() => SetPause(true);

        public static void Resume() => SetPause(false);

        /// <summary>Nothing moves until the routine has ended.</summary>
        public IEnumerator SynchronizationAsync(IEnumerator routine)
        {
            SetPause(true);
            yield return routine;
            SetPause(false);
        }
    }

    static void SetPause(bool paused)
    {
        TimeManager.Instance.IsPause = paused;
        Time.Scale = paused ? 0 : 1;
    }
}
