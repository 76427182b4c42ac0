/// <summary>
/// Moving platforms carry the characters that stand on them. The example is a raft of three by three metres that crosses the map.
/// </summary>
public sealed class MovingFloorTests : PlayerTest
{
    const float Speed = 6;

    readonly SceneObject _raft;

    public MovingFloorTests()
    {
        _raft = new("raft") { Layer = Layers.Find("MoveFloor") };
        _raft.Add(new BoxCollider { Size = new(3, 0.4f, 3) });
        _raft.Transform.Position = new(20, 2, 0);
        SceneManager.inst.hasMoveFloor = true;
        own.UpdateMoveFloorController(true);
    }

    void Ride(int rate, double seconds, float turn = 0)
    {
        Clock.TargetFrameRate = rate;
        for (var frame = 0; frame < seconds * rate; frame++)
        {
            _raft.Transform.Position += new Vector3(0, 0, Speed / rate);
            _raft.Transform.LocalRotation = Angles.Yaw(_raft.Transform.WorldAngles.Y + turn / rate);
            GameLoop.Step(1.0 / rate);
        }
    }

    [Theory]
    [InlineData(15)]
    [InlineData(60)]
    [InlineData(240)]
    public void MovingPlatformCarriesPlayerAtItsEdge(int rate)
    {
        own.SetPositionImmediate(new(21.4f, 2.3f, -1.4f), default);
        Play(0.2);
        var place = own.Transform.Position - _raft.Transform.Position;
        Ride(rate, 3);
        // The character follows the raft one frame later, so its position on the raft may differ by the distance covered in a frame.
        Assert.InRange(Vector3.Distance(own.Transform.Position - _raft.Transform.Position, place), 0, Speed / rate + 0.01f);
    }

    [Fact]
    public void TeleportedPlayerLeavesMovingPlatform()
    {
        own.SetPositionImmediate(new(20, 2.3f, 0), default);
        Ride(60, 1);
        own.SetMoveImmediate(Vector3.Zero, default);
        Ride(60, 1);
        Assert.InRange(own.Transform.Position.Length(), 0, 0.5f);
    }

    [Fact]
    public void OtherPlayerJumpingOnMovingPlatformLandsThere()
    {
        var other = SceneManager.opcManager.AddNewOPC(new() { inSeatNumber = 5, inPlayerNo = 5, teamType = GameConstants.TeamType.Pc }, new(20, 2.3f, 0), default, false);
        Ride(60, 1);
        // When another player jumps off the raft, that player's client also reports the raft's speed.
        other.SetJumpFrom(other.Transform.Position, 0, Speed);
        Ride(60, 1.5);
        Assert.InRange(Vector3.Distance(other.Transform.Position, _raft.Transform.Position), 0, 1.5f);
    }

    [Fact]
    public void MovingPlatformTurnsPlayerUntilPlayerLeaves()
    {
        own.SetPositionImmediate(new(20, 2.3f, 0), default);
        Ride(30, 2, turn: 45);
        Assert.Equal(0, Angles.Difference(_raft.Transform.WorldAngles.Y, own.Transform.WorldAngles.Y), 3f);
        Hold(KeyCode.D, 1);
        Play(0.5);
        var place = own.Transform.Position;
        Ride(30, 1);
        Assert.Equal(place, own.Transform.Position);
        Assert.InRange(place.Y, 0, 0.2f);
    }
}
