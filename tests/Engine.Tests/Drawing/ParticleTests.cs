namespace Engine.Tests.Drawing;

public class ParticleTests : EngineTest
{
    static ParticleSystem Make(Action<ParticleSystem>? change = null)
    {
        var system = new ParticleSystem { Rate = 10, Life = 0.5f, Duration = 1, Loops = false, Angle = 0, StartSpeed = 2, PlaysAutomatically = false };
        change?.Invoke(system);
        return new SceneObject("system").Add(system);
    }

    static void Run(double seconds)
    {
        for (var i = 0; i < (int)Math.Round(seconds * 50); i++)
            GameLoop.Step(0.02);
    }

    [Fact]
    public void ParticlesAreEmittedMoveAndExpire()
    {
        var system = Make();
        Run(0.2);
        Assert.False(system.IsAlive());
        system.Play();
        Run(0.32);
        Assert.Equal(3, system.Count);
        Assert.All(system.Particles.ToArray(), p => Assert.Equal(p.Age * 2, p.Position.Z, 0.001f));
        Run(0.78);
        Assert.False(system.IsPlaying);
        Assert.True(system.IsAlive());
        Run(0.5);
        Assert.False(system.IsAlive());
    }

    [Fact]
    public void ParticleSystemPausesSpeedsUpStopsAndClears()
    {
        var system = Make(s => (s.Loops, s.Life, s.SimulationSpeed) = (true, 100, 2));
        system.Play();
        Run(1.02);
        Assert.Equal(20, system.Count);
        system.Pause();
        Run(1);
        Assert.Equal(20, system.Count);
        system.Play();
        system.Stop();
        Run(1);
        Assert.Equal(20, system.Count);
        system.Clear();
        Assert.False(system.IsAlive());
    }

    [Fact]
    public void ParticleCountNeverExceedsLimit()
    {
        var system = Make(s => (s.Burst, s.Most, s.Rate, s.Life) = (500, 30, 1000, 9));
        system.Play();
        Run(0.5);
        Assert.Equal(30, system.Count);
    }

    [Fact]
    public void DelayedParticlesStartAtCurrentPosition()
    {
        var system = Make(s => (s.Rate, s.Burst, s.Delay, s.StartSpeed) = (0, 3, 0.1f, 0));
        system.Play();
        system.Transform.Position = new(5, 0, 0);
        Run(0.06);
        Assert.Equal(0, system.Count);
        Run(0.06);
        Assert.Equal([5f, 5, 5], system.Particles.ToArray().Select(p => p.Position.X));
    }

    [Fact]
    public void ParticlesStartOnRimOfHorizontalCircle()
    {
        var system = Make(s => (s.Burst, s.Radius, s.StartsOnRim, s.StartSpeed, s.Life) = (20, 2, true, 0, 9));
        system.Play();
        Run(0.02);
        Assert.All(system.Particles.ToArray(), p => Assert.Equal((2, 0), (MathF.Round(p.Position.Length(), 3), p.Position.Y)));
    }

    [Theory]
    [InlineData(0.1f, 0.1f)]
    [InlineData(-1f, 0.08f)]
    [InlineData(3f, null)]
    public void GroundEffectFollowsSlopeButStaysFlatOnBridge(float above, float? seenAbove)
    {
        const float slope = 0.5f;
        var device = new SeenDevice();
        Graphics.Start(device);
        new SceneObject("camera") { Transform = { LocalPosition = new(0, 2, -8) } }.Add<Camera>();
        var heights = new MapHeights(new(-8, -8), 8, 3, [.. Enumerable.Range(0, 9).Select(i => (i % 3 - 1) * 8 * slope)]);
        new SceneObject("ground").Add(new GroundCollider { Heights = heights });
        var system = Make(s => (s.Rate, s.Burst, s.StartSpeed, s.StartSize, s.Life, s.FacesCamera, s.FollowsGround, s.Mesh, s.SharedMaterial)
            = (0, 1, 0, 4, 9, false, true, Shapes.Floor, new("Effect")));
        system.Transform.Position = new(0, above, 0);
        system.Play();
        Run(0.04);

        var cloth = Assert.Single(device.Batches).Mesh;
        Assert.All(cloth.Vertices[..cloth.VertexCount], corner =>
            Assert.Equal(seenAbove is { } height ? corner.Position.X * slope + height : above, corner.Position.Y, 0.001f));
    }
}
