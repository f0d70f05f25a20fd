namespace Engine.Tests;

/// <summary>A fresh loop for each test. An unexpected error line fails it.</summary>
[Collection("One loop")]
public abstract class EngineTest : IDisposable
{
    protected readonly List<string> Errors = [];

    protected EngineTest()
    {
        Loop.Reset();
        Loop.Start();
        Log.Written += line =>
        {
            if (line.Kind == LogKind.Error) Errors.Add(line.Text);
        };
    }

    public void Dispose()
    {
        Loop.Reset();
        Assert.Empty(Errors);
        GC.SuppressFinalize(this);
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

[CollectionDefinition("One loop", DisableParallelization = true)]
public class OneLoop;
