namespace LocalServer;

/// <summary>Runs alone, because it changes the clock that all servers in the process use.</summary>
[CollectionDefinition(nameof(RequestLimitTests), DisableParallelization = true), Collection(nameof(RequestLimitTests))]
public sealed class RequestLimitTests : ServerTest
{
    double _time;
    int _answered;

    /// <param name="length">Seconds that the server needs for each request.</param>
    /// <param name="inStep">Maximum number of requests that it answers in one step, on both connections together.</param>
    /// <param name="inSecond">Number of requests that it answers in a second, after those of ten seconds at once.</param>
    [Theory]
    [InlineData(0, 3000, 200)]
    [InlineData(0.01, 8, 20)]
    [InlineData(3600, 2, 1)]
    public void ClientThatAsksTooMuchHasToWaitOnAllItsConnections(double length, int inStep, int inSecond)
    {
        using var first = Peer.SignedIn(running);
        using var second = Peer.SignedIn(running, first.Account);
        running.Run(1);
        Clock.Follow(() => _time, Clock.LocalTime);
        Server.Requests.Swallows = (_, _) =>
        {
            _time += length;
            _answered++;
            return false;
        };
        Flood(first, inStep);
        Assert.Equal(10 * inSecond, _answered, tolerance: 1.0);
        Server.Step(1);
        Flood(second, inStep);
        Assert.Equal(11 * inSecond, _answered, tolerance: 1.0);
    }

    [Fact]
    public void ClientThatHasNotSignedInIsAnsweredOnceInEachStep()
    {
        using var stranger = new Peer(running);
        running.Run(1);
        var before = Server.Requests.Count;
        for (var i = 0; i < 100; i++)
            stranger.Send(new UniqIdExistsRequest("nobody"));
        running.Run(3);
        Assert.Equal(3, Server.Requests.Count - before);
    }

    public override void Dispose()
    {
        Clock.Follow(() => 0, Clock.LocalTime);
        base.Dispose();
    }

    // Sends requests until the server answers no more of them, although time stands still.
    void Flood(Peer peer, int inStep)
    {
        for (var i = 0; i < 3000; i++)
        {
            var before = _answered;
            peer.Send(new PingRequestPacket());
            Server.Step(0);
            Assert.InRange(_answered - before, 0, inStep);
        }
    }
}
