/// <summary>Other players see a character walk smoothly, even over a poor connection.</summary>
public sealed class SeenWalkTests : FieldJourney
{
    static readonly (KeyCode[] keys, double seconds)[] Way =
    [
        ([KeyCode.S], 2.5), ([KeyCode.S, KeyCode.D], 1.2), ([KeyCode.D], 1.5), ([], 1), ([KeyCode.W], 1.5), ([KeyCode.W, KeyCode.Space], 0.1), ([KeyCode.W], 2.5),
        ([KeyCode.W, KeyCode.E], 0.1), ([KeyCode.W], 1), ([KeyCode.A], 0.4), ([], 1.5),
    ];

    readonly List<(double time, RequestPacket report)> _reports = [];
    SlowLine? _line;

    [Fact]
    public void OtherPlayersMoveSmoothlyOverPoorConnection()
    {
        EnterField();
        Until(() => Vector3.Distance(OnServer!.Position, Own.Transform.Position) < 0.01f, "the first report");
        var start = Clock.Now;
        var place = Own.Transform.Position;
        Server.Requests.Swallows = (_, request) =>
        {
            if (request is MoveDetailRequestPacket or JumpRequestPacket or RollingRequestPacket)
                _reports.Add((Clock.Now - start, request));
            return false;
        };
        foreach (var (keys, seconds) in Way)
            Walk(keys, seconds);
        Server.Requests.Swallows = (_, _) => false;

        // Another player walks the same route over a poor connection.
        _line = new(Server.GamePort);
        var guest = new Guest(Server, "Suli", (condition, what) => Until(condition, what), _line.Port);
        guest.Send(new MoveDetailRequestPacket(place, default));
        Until(() => SceneManager.opcManager.opcList is [{ IsModelRender: true } one]
            && Vector3.Distance(one.avatarObject!.Transform.Position, place) < 0.2f, "another player");
        var other = SceneManager.opcManager.opcList[0];
        var last = other.avatarObject!.Transform.Position;
        var speed = Vector3.Zero;
        var way = 0f;
        var highest = 0f;
        var sent = 0;
        start = Clock.Now;
        for (var end = start + Way.Sum(part => part.seconds) + 1; Clock.Now < end;)
        {
            while (sent < _reports.Count && _reports[sent].time <= Clock.Now - start)
                guest.Send(_reports[sent++].report);
            Step();
            var now = (other.avatarObject!.Transform.Position - last) with { Y = 0 } / (float)Clock.Delta;
            Assert.True((now - speed).Length() < 1.2f, $"from {speed} to {now} in one frame");
            Assert.True(Vector3.Dot(now, speed) > -0.1f, $"back from {speed} to {now}");
            last = other.avatarObject.Transform.Position;
            speed = now;
            way = way + now.Length() * (float)Clock.Delta;
            highest = Math.Max(highest, last.Y - (CommonUtilBase.GetGroundHeight(last, 10) ?? last.Y));
        }
        Assert.InRange(way, 35, 65);
        Assert.InRange(highest, 1.5f, 2.5f);
        Assert.InRange(Vector3.Distance(last, Own.Transform.Position), 0, 0.2f);
    }

    protected override void Serve(double seconds)
    {
        _line?.Step();
        base.Serve(seconds);
        _line?.Step();
    }

    public override void Dispose()
    {
        _line?.Dispose();
        base.Dispose();
    }

    void Walk(KeyCode[] keys, double seconds)
    {
        foreach (var key in keys)
            Input.SetKey(key, true);
        for (var end = Clock.Now + seconds; Clock.Now < end;)
            Step();
        foreach (var key in keys)
            Input.SetKey(key, false);
    }
}
