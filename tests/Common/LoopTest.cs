using Engine;

namespace Tests;

/// <summary>A fresh loop without a window for each test. An unexpected error line fails it.</summary>
public abstract class LoopTest : IDisposable
{
    static readonly string GameAssets = Assets.Root;

    protected readonly List<string> Errors = [];

    /// <summary>Stands in for the player's own folder.</summary>
    protected readonly string DataFolder = Path.Combine(TemporaryFolder.Make(), "player");

    protected LoopTest()
    {
        Environment.SetEnvironmentVariable("ZORVIK_DATA", DataFolder);
        Restart();
    }

    /// <summary>Begins anew, as the next process of the same player would.</summary>
    protected void Restart()
    {
        Loop.Reset();
        Log.Written += line =>
        {
            if (line.Kind == LogKind.Error) Errors.Add(line.Text);
        };
        Loop.Start();
    }

    public virtual void Dispose()
    {
        Loop.Reset();
        if (Assets.Root != GameAssets) Assets.Root = GameAssets;
        if (Directory.Exists(DataFolder)) Directory.Delete(DataFolder, true);
        Assert.True(Errors.Count == 0, string.Join("\n", Errors));
        GC.SuppressFinalize(this);
    }

    /// <summary>Puts a file among the assets, which are then only those that the test has written.</summary>
    protected string WriteAsset(string name, string text = "")
    {
        var file = Path.Combine(DataFolder, "assets", name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        Assets.Root = Path.Combine(DataFolder, "assets");
        return file;
    }

    /// <summary>A component whose behaviour a test writes where it needs it.</summary>
    protected sealed class Probe : Component
    {
        public Action Updated = () => { }, Disabled = () => { }, Destroyed = () => { };

        protected internal override void OnUpdate() => Updated();
        protected internal override void OnDisable() => Disabled();
        protected internal override void OnDestroy() => Destroyed();
    }
}
