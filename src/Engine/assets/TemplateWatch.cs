namespace Engine;

/// <summary>For the workshop: shows a changed template in the running game as soon as its file is saved.</summary>
public static class TemplateWatch
{
    static readonly List<(Template Template, SceneObject[] Copy)> Copies = [];
    static FileSystemWatcher? _watcher;
    static int _isAsked;

    /// <summary>Copies that are made from now on follow their files.</summary>
    public static void Start()
    {
        if (!Directory.Exists(Assets.Root)) return;
        try
        {
            _watcher = new FileSystemWatcher(Assets.Root, "*.xml") { IncludeSubdirectories = true, EnableRaisingEvents = true };
        }
        catch (IOException failure)
        {
            // The system lets each user watch only so many folders.
            Log.Info($"Saved templates show when the game starts anew: {failure.Message}");
            return;
        }
        _watcher.Changed += (_, _) => Ask();
        _watcher.Created += (_, _) => Ask();
        _watcher.Renamed += (_, _) => Ask();
    }

    internal static void Stop()
    {
        _watcher?.Dispose();
        _watcher = null;
        Copies.Clear();
    }

    internal static void Remember(Template template, SceneObject[] copy)
    {
        if (_watcher == null) return;
        if (Copies.Count == Copies.Capacity) Copies.RemoveAll(c => !c.Copy[0].IsAlive);
        Copies.Add((template, copy));
    }

    /// <summary>An editor saves in several steps, and one answer is enough for all of them.</summary>
    static void Ask()
    {
        if (Interlocked.Exchange(ref _isAsked, 1) == 1) return;
        MainThread.Post(() =>
        {
            _isAsked = 0;
            Reload();
        });
    }

    internal static void Reload()
    {
        Assets.ForgetTemplates();
        Copies.RemoveAll(c => !c.Copy[0].IsAlive);
        for (var i = 0; i < Copies.Count; i++)
        {
            var (earlier, copy) = Copies[i];
            // A file that is broken for the moment leaves everything as it is.
            if (Template.Find(earlier.Name) is not { } now) continue;
            if (now.Update(copy, earlier)) Copies[i] = (now, copy);
            else Log.Info($"{now.Name} has other parts now and shows them when it opens again");
        }
    }
}
