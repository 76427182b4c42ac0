namespace LocalServer;

/// <summary>Base class for tests with two players on the same map who see each other.</summary>
public abstract class TwoPlayersTest : ServerTest
{
    protected readonly Peer rowan;
    protected readonly int rowanNo, suliNo;
    protected Peer suli;

    protected TwoPlayersTest()
    {
        rowan = Peer.SignedIn(running);
        suli = Peer.SignedIn(running);
        rowanNo = rowan.Create("Rowan");
        suliNo = suli.Create("Suli");
        rowan.Enter(rowanNo);
        suli.Enter(suliNo);
    }
}
