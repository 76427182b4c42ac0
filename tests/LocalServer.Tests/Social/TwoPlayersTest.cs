namespace LocalServer;

/// <summary>Two players in one field, who see each other.</summary>
public abstract class TwoPlayersTest : IDisposable
{
    protected readonly RunningServer running = new();
    protected readonly Peer rowan;
    protected readonly int rowanNo, suliNo;
    protected Peer suli;

    protected TwoPlayersTest()
    {
        (rowan, suli) = (Peer.SignedIn(running), Peer.SignedIn(running));
        (rowanNo, suliNo) = (rowan.Create("Rowan"), suli.Create("Suli"));
        rowan.Enter(rowanNo);
        suli.Enter(suliNo);
    }

    public void Dispose()
    {
        rowan.Dispose();
        suli.Dispose();
        running.Dispose();
    }
}
