namespace Engine.Tests;

public sealed class CapsuleControllerTests : EngineTest
{
    const int Size = 41;
    static readonly Vector3 Fall = new(0, -0.1f, 0);

    readonly CapsuleController _body;

    /// <summary>Level ground, with a slope from z = 20 on.</summary>
    public CapsuleControllerTests()
    {
        _body = new SceneObject("body").Add<CapsuleController>();
        AddGround(1);
    }

    [Theory]
    [InlineData(0.29f, 14f, 0.29f)]
    [InlineData(0.35f, 9.8f, 0f)]
    [InlineData(3f, 9.5f, 0f)]
    public void StepsAreClimbedAndWallsAreNot(float height, float x, float y)
    {
        AddBox(new(15, height / 2, 10), new(10, height, 20));
        Go(new(8, 0, 10), new(0.06f, 0, 0), 100);
        Assert.InRange(_body.Transform.Position.X, x - 0.15f, x + 0.01f);
        Assert.Equal(y, _body.Transform.Position.Y, 3);
        Assert.Equal((true, height > 0.3f), (_body.IsGrounded, _body.IsBlocked));
    }

    [Fact]
    public void BodiesSlideAlongWallsAndStopInCorners()
    {
        AddBox(new(15, 2, 10), new(10, 4, 20));
        AddBox(new(5, 2, 16), new(20, 4, 4));
        Go(new(8, 0, 10), new(0.1f, 0, 0.05f), 50);
        Assert.Equal((9.5f, 12.5f), (MathF.Round(_body.Transform.Position.X, 2), MathF.Round(_body.Transform.Position.Z, 2)));
        Go(_body.Transform.Position, new(0.1f, 0, 0.05f), 200);
        Assert.Equal((9.5f, 13.5f), (MathF.Round(_body.Transform.Position.X, 2), MathF.Round(_body.Transform.Position.Z, 2)));
    }

    [Fact]
    public void CharacterDoesNotGetStuckOnWallSeams()
    {
        // Builds a fence of two pieces. The end of the second piece faces the walking character.
        new SceneObject("fence") { Layer = Layers.Find("Ground") }.Add<MeshCollider>().Set(
            [new(12, -1, 0), new(12, 3, 0), new(12, -1, 10), new(12, 3, 10), new(12, -1, 20), new(12, 3, 20), new(12.2f, -1, 10), new(12.2f, 3, 10)],
            [0, 3, 1, 0, 2, 3, 2, 5, 3, 2, 4, 5, 6, 2, 3, 6, 3, 7]);
        Go(new(11.5f, 0, 8), Vector3.Zero, 1);
        for (var z = 8f; z < 12; z += 0.07f)
        {
            Assert.Equal(z, _body.Transform.Position.Z, 3);
            _body.Move(new Vector3(0.04f, 0, 0.07f) + Fall);
        }
        Assert.Equal(11.5f, _body.Transform.Position.X, 3);
    }

    [Fact]
    public void BodyWalksOutOfNarrowCrackButNotIntoIt()
    {
        AddBox(new(8, 2, 10), new(3.8f, 4, 4));
        AddBox(new(12.1f, 2, 10), new(3.8f, 4, 4));
        Go(new(10, 3, 10), Vector3.Zero, 40);
        Go(_body.Transform.Position, new(0.02f, 0, 0.1f), 60);
        Assert.InRange(_body.Transform.Position.Z, 12.5f, 17);
        Go(new(10.05f, 0, 6), new(0, 0, 0.1f), 60);
        Assert.InRange(_body.Transform.Position.Z, 6, 8);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(1.7f, true)]
    [InlineData(4, false)]
    public void GentleSlopesAreClimbedAndSteepOnesAreNot(float rise, bool isClimbed)
    {
        AddGround(rise);
        Go(new(10, 0, 18), new(0, 0, 0.2f), 25);
        var at = _body.Transform.Position;
        Assert.Equal(isClimbed, at.Z > 22.5f);
        Assert.Equal(MathF.Max(0, at.Z - 20) * rise, at.Y, 2);
        // A standing character does not slide down the slope.
        Go(at, Vector3.Zero, 20);
        Assert.Equal((at.Z, true), (_body.Transform.Position.Z, _body.IsGrounded));
    }

    [Fact]
    public void CharacterNeverFallsThroughGroundOrThinWall()
    {
        var wall = new SceneObject("wall") { Layer = Layers.Find("Ground") }.Add<MeshCollider>();
        wall.Set([new(12, -1, 0), new(12, 50, 0), new(12, 50, 40), new(12, -1, 40)], [0, 2, 1, 0, 3, 2]);
        GameRandom.Seed(3);
        _body.Transform.Position = new(6, 3, 10);
        for (var i = 0; i < 3000; i++)
        {
            _body.Move(new(GameRandom.Range(-3f, 4f), GameRandom.Range(-60f, 2f), GameRandom.Range(-4f, 4f)));
            var at = _body.Transform.Position;
            Assert.True(at.X <= 12 && at.Y >= MathF.Max(0, at.Z - 20) - 0.01f, $"at {at} after {i} moves");
            if (at.X < 4 || at.Z is < 5 or > 35)
                _body.Transform.Position = new(6, 3, 10);
        }
        _body.Move(new(float.NaN, 0, 0));
        Assert.True(float.IsFinite(_body.Transform.Position.X));
    }

    [Fact]
    public void ACeilingStopsAJump()
    {
        AddCeiling(2.5f);
        _body.Transform.Position = new(10, 0, 10);
        _body.Move(new(0, 3, 0));
        Assert.Equal((0.7f, false), (MathF.Round(_body.Transform.Position.Y, 2), _body.IsGrounded));
    }

    [Fact]
    public void CharacterPassesIgnoredCollidersAndTriggersReportExit()
    {
        var gate = AddBox(new(12, 1, 10), new(1, 2, 20));
        var area = AddBox(new(6, 1, 10), new(2, 2, 20));
        area.IsTrigger = true;
        var left = new List<string>();
        var touched = new List<Collider>();
        area.Object.Add<ExitSensor>().Left += body => left.Add(body.Name);
        _body.Touched += touched.Add;

        Go(new(6, 0, 10), Vector3.Zero, 1);
        GameLoop.Step();
        Assert.Empty(left);
        Go(_body.Transform.Position, new(0.1f, 0, 0), 70);
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal(["body"], left);
        Assert.Equal(11, _body.Transform.Position.X, 2);
        Assert.Equal([gate], touched.Distinct());

        _body.Touched += thing => _body.Ignore(thing);
        Go(_body.Transform.Position, new(0.1f, 0, 0), 30);
        Assert.Equal(14, _body.Transform.Position.X, 2);
        _body.Ignore(gate, false);
        Go(_body.Transform.Position, new(-0.1f, 0, 0), 1);
        Assert.Equal(13.9f, _body.Transform.Position.X, 2);
    }

    void Go(Vector3 from, Vector3 motion, int times)
    {
        _body.Transform.Position = from;
        for (var i = 0; i < times; i++)
            _body.Move(motion + Fall);
    }

    static void AddGround(float rise)
    {
        if (Scenes.Find("ground") is { } old)
            old.Active = false;
        var heights = Enumerable.Range(0, Size * Size).Select(i => MathF.Max(0, i / Size - 20) * rise);
        new SceneObject("ground") { Layer = Layers.Find("Ground") }.Add(new GroundCollider { Heights = new(Vector2.Zero, 1, Size, [.. heights]) });
    }

    static BoxCollider AddBox(Vector3 at, Vector3 size)
    {
        var box = new SceneObject("box");
        box.Transform.Position = at;
        return box.Add(new BoxCollider { Size = size });
    }

    static void AddCeiling(float height) => new SceneObject("ceiling").Add<MeshCollider>()
        .Set([new(0, height, 0), new(40, height, 0), new(40, height, 40), new(0, height, 40)], [0, 1, 2, 0, 2, 3]);
}
