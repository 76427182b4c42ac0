namespace LocalServer;

/// <summary>A test with a server of its own: in a small world made for tests, or in that of the game.</summary>
public abstract class ServerTest(bool isGame = false, int seed = 1) : IDisposable
{
    protected readonly RunningServer running = new(isGame, seed);

    protected Server Server => running.Server;

    public virtual void Dispose() => running.Dispose();
}
