using Engine;

namespace Game.Tests;

/// <summary>A fresh loop without a window for each test. An unexpected error line fails it.</summary>
[Collection("One loop")]
public abstract class GameTest : IDisposable
{
    readonly string _folder = Path.Combine(Path.GetTempPath(), $"zorvik-test-{Guid.NewGuid():N}");

    protected List<string> Errors { get; } = [];

    protected GameTest()
    {
        Environment.SetEnvironmentVariable("ZORVIK_DATA", _folder);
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
        if (Directory.Exists(_folder)) Directory.Delete(_folder, true);
        Assert.Empty(Errors);
        GC.SuppressFinalize(this);
    }
}

[CollectionDefinition("One loop", DisableParallelization = true)]
public class OneLoop;
