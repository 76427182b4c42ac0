namespace LocalServer;

/// <summary>Base of tests with a server of their own, either with a small world made for tests or with that of the game.</summary>
public abstract class ServerTest(bool isGame = false, int seed = 1) : IDisposable
{
    protected readonly RunningServer running = new(isGame, seed);

    protected Server Server => running.Server;

    public virtual void Dispose() => running.Dispose();
}
