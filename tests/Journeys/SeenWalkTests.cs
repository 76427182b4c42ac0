/// <summary>What others see of a walk over a poor connection.</summary>
public sealed class SeenWalkTests : FieldJourney
{
    /// <summary>
    /// Keys held down together, and for how long; an empty list is a pause. The parts last 11.1
    /// seconds in all, 8.6 of them with a key down.
    /// </summary>
    static readonly (KeyCode[] keys, double seconds)[] walk =
        [([KeyCode.S], 2.5), ([KeyCode.S, KeyCode.D], 1.2), ([KeyCode.D], 1.5), ([], 1), ([KeyCode.W], 3), ([KeyCode.A], 0.4), ([], 1.5)];

    /// <summary>
    /// A pause adds no entry, since the position stays the same, so the replay needs the times to
    /// stand still as long as the player did.
    /// </summary>
    readonly List<(double time, MoveDetailRequestPacket report)> reports = [];
    SlowLine? line;

    [Fact]
    public void AWalkIsSeenWithoutJerks()
    {
        EnterField();
        Until(() => Vector3.Distance(OnServer!.Position, Own.Transform.Position) < 0.01f, "the first report");
        var (start, place) = (Clock.Now, Own.Transform.Position);
        foreach (var (keys, seconds) in walk)
            Walk(keys, seconds);

        // The same walk once more, as somebody else's.
        line = new(Server.GamePort);
        // Connects through the port of the line, while the player's own connection does not use
        // it.
        var guest = new Guest(Server, "Suli", (condition, what) => Until(condition, what), line.Port);
        guest.Send(new MoveDetailRequestPacket(place, default));
        Until(() => SceneManager.opcManager.opcList is [{ IsModelRender: true } one] && Vector3.Distance(one.avatarObject!.Transform.Position, place) < 0.2f, "another player");
        var other = SceneManager.opcManager.opcList[0];
        var (last, speed, way) = (other.avatarObject!.Transform.Position, Vector3.Zero, 0f);
        // Shifts the recorded times to the replay: a report noted 2 seconds after the start is due
        // 2 seconds from now.
        var (sent, later) = (0, Clock.Now - start);
        for (var end = Clock.Now + walk.Sum(part => part.seconds) + 1; Clock.Now < end;)
        {
            // Several reports can fall due in one frame; they go out in the order in which they
            // were noted.
            while (sent < reports.Count && reports[sent].time + later <= Clock.Now)
                guest.Send(reports[sent++].report);
            Step();
            var now = (other.avatarObject!.Transform.Position - last) with { Y = 0 } / (float)Clock.Delta;
            Assert.True((now - speed).Length() < 1, $"from {speed} to {now} in one frame");
            // The dot product is negative when the movement turns back. Standing still gives zero,
            // which passes.
            Assert.True(Vector3.Dot(now, speed) > -0.1f, $"back from {speed} to {now}");
            (last, speed, way) = (other.avatarObject.Transform.Position, now, way + now.Length() * (float)Clock.Delta);
        }
        Assert.InRange(way, 30, 50);
        // The player has not moved since the recording, so the copy must end up beside the
        // player's character.
        Assert.InRange(Vector3.Distance(last, Own.Transform.Position), 0, 0.2f);
    }

    protected override void Serve(double seconds)
    {
        line?.Step();
        base.Serve(seconds);
        line?.Step();
    }

    public override void Dispose()
    {
        line?.Dispose();
        base.Dispose();
    }

    // Notes what the server hears of it.
    void Walk(KeyCode[] keys, double seconds)
    {
        foreach (var key in keys)
            Input.SetKey(key, true);
        for (var end = Clock.Now + seconds; Clock.Now < end;)
        {
            Step();
            if (reports.Count == 0 || reports[^1].report.pos != OnServer!.Position)
                reports.Add((Clock.Now, new(OnServer!.Position, OnServer.Rotation)));
        }
        // Without this, D from the second part would still be down during the pause.
        foreach (var key in keys)
            Input.SetKey(key, false);
    }
}
