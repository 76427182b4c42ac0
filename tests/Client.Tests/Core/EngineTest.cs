// The engine's state is the process's: such tests run one after another, each from a clean start.
[Collection("engine")]
public abstract class EngineTest : IDisposable
{
    protected EngineTest() => GameLoop.Reset();

    public virtual void Dispose()
    {
        GameLoop.Reset();
        GC.SuppressFinalize(this);
    }
}
