using System.Collections;

namespace Game;

/// <summary>Small timed jobs on a component. They end with it, or by their handle.</summary>
public static class TaskUtil
{
    public class TaskMethod(Component owner)
    {
        Routine? _routine;

        public bool isKill { get; private set; }

        /// <summary>Ends the job; what was pending is not called.</summary>
        public void Kill()
        {
            if (isKill) return;
            isKill = true;
            _routine?.Stop();
        }

        internal void Run(IEnumerator steps) => _routine = owner.StartRoutine(steps);
    }

    public class DelayTaskMethod(Component owner, float time, Action? task) : TaskMethod(owner)
    {
        public float GetDelayTime() => time;

        public void Invoke() => task?.Invoke();
    }

    public class WhileTaskMethod(Component owner, float interval, bool realtime, Action? task) : TaskMethod(owner)
    {
        float intervalTime = interval;

        internal Wait? Pause { get; private set; } = PauseOf(interval, realtime);

        public float GetIntervalTime() => intervalTime;

        public void SetIntervalTime(float interval, bool realtime)
        {
            if (interval == intervalTime) return;
            intervalTime = interval;
            Pause = PauseOf(interval, realtime);
        }

        public void Invoke() => task?.Invoke();
    }

    static Wait? PauseOf(float seconds, bool realtime) =>
        seconds <= 0 ? null : realtime ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds);

    /// <summary>Calls the task once, after the time has passed.</summary>
    public static DelayTaskMethod TaskDelay(Component owner, float time, Action? task, bool realtime = false)
    {
        var job = new DelayTaskMethod(owner, time, task);
        job.Run(Steps());
        return job;

        IEnumerator Steps()
        {
            yield return PauseOf(time, realtime);
            job.Invoke();
        }
    }

    /// <summary>Calls the task again and again for as long as the condition holds. The first time is now, unless a delay is given.</summary>
    public static WhileTaskMethod TaskWhile(Component owner, float interval, float startDelay, Action? task,
        bool realtime = false, Func<bool>? condition = null)
    {
        var job = new WhileTaskMethod(owner, interval, realtime, task);
        job.Run(Steps());
        return job;

        IEnumerator Steps()
        {
            if (startDelay > 0) yield return PauseOf(startDelay, realtime);
            while (true)
            {
                if (condition?.Invoke() == false) job.Kill();
                else job.Invoke();
                if (job.isKill) yield break;
                yield return job.Pause;
            }
        }
    }

    /// <summary>Calls the task in the first frame in which the condition holds.</summary>
    public static TaskMethod TaskWaitUntil(Component owner, Action? task, Func<bool> condition)
    {
        var job = new TaskMethod(owner);
        job.Run(Steps());
        return job;

        IEnumerator Steps()
        {
            yield return Wait.Until(condition);
            task?.Invoke();
        }
    }

    /// <summary>Counts up, with a pause after each number.</summary>
    public static TaskMethod TaskFor(Component owner, float interval, int startValue, int endValue, int iterator, Action<int>? task)
    {
        if (iterator <= 0) throw new ArgumentOutOfRangeException(nameof(iterator), iterator, "Only counting up comes to an end");
        return TaskCollection(owner, interval, Numbers(), (i, _) => task?.Invoke(i));

        IEnumerable<int> Numbers()
        {
            for (var i = startValue; i < endValue; i += iterator) yield return i;
        }
    }

    /// <summary>Walks through a collection, with a pause after each element.</summary>
    public static TaskMethod TaskCollection<T>(Component owner, float interval, IEnumerable<T> collection, Action<T, int>? task)
    {
        var job = new TaskMethod(owner);
        job.Run(Steps());
        return job;

        IEnumerator Steps()
        {
            foreach (var (index, element) in collection.Index())
            {
                task?.Invoke(element, index);
                if (job.isKill) yield break;
                yield return PauseOf(interval, false);
            }
        }
    }
}
