namespace LocalServer;

/// <summary>
/// Base class for tests with a separate server for each test, either with small game data for tests or with the real game data.
/// </summary>
public abstract class ServerTest(bool isGame = false, int seed = 1) : IDisposable
{
    protected readonly RunningServer running = new(isGame, seed);

    protected Server Server => running.Server;

    public virtual void Dispose() => running.Dispose();
}
