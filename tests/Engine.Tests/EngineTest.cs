// What tests share is not the engine alone, but texts and tables as well.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Engine.Tests;

/// <summary>The engine's state is the process's: such tests run one after another, each from a clean start.</summary>
[Collection("engine")]
public abstract class EngineTest : IDisposable
{
    protected readonly List<LogLine> Logged = [];

    protected EngineTest()
    {
        GameLoop.Reset();
        Log.Written += Logged.Add;
    }

    public virtual void Dispose()
    {
        GameLoop.Reset();
        Log.Written -= Logged.Add;
        GC.SuppressFinalize(this);
    }
}
