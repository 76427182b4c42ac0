/// <summary>
/// Checks scenery that changes with time or with its surroundings: synchronised animations, moving
/// platforms, sky light, scrolling textures and fog. Each test builds a small scene in code, sets
/// the clock or steps the game loop, and reads the resulting values. Light probes and fog are kept
/// in the static SceneSettings, so the tests that use them also remove or reset them.
/// </summary>
public sealed class SceneryTests : GameTest
{
    /// <summary>
    /// The time of day alone determines the position in the animation. 12:34:56.789 is 45296.789
    /// seconds after midnight; 75 rounds of 600 seconds take 45000, which leaves 296.789.
    /// </summary>
    [Theory]
    [InlineData(60, 56.789f)]
    [InlineData(600, 296.789f)]
    public void MapAnimationsAreSynchronisedForAllPlayers(float length, float expected) =>
        Assert.Equal(expected, SyncTimeAnimation.GetSyncTime(new(2027, 1, 2, 12, 34, 56, 789), length), 0.001f);

    [Fact]
    public void MovingPlatformTravelsBetweenStopsAndBack()
    {
        var mesh = new Mesh("raft", [new(), new(), new()], [0, 1, 2]);
        // The first rotation value of a place holds the second at which the platform is there. The
        // raft waits at 0 until second 5, reaches 8 at second 10, waits until 15 and is back at
        // 20.
        MapPlace Stop(float x, float second) => new("floor", "raft", new(x, 0, 0), 0, new(second, 0, 0));
        var map = new MapScene(new()
        {
            Name = "pond", Heights = new(default, 1, 2, [0, 0, 0, 0]), Places = [Stop(0, 0), Stop(0, 5), Stop(8, 10), Stop(8, 15), Stop(0, 20)],
        })
        { Meshes = [mesh] };
        var root = new SceneObject("map");
        MapFloors.Create(root, map);
        var clock = root.Get<SyncTimeAnimation>()!;
        var raft = root.FindDeep("raft")!.Transform;
        // Times beyond 20 belong to the next round, so 24 is second 4 and 39.99 is just before the
        // return. At 7.5 the raft is halfway, at 4.
        float[] seen = [.. new[] { 2, 12, 24, 7.5, 39.99 }.Select(second =>
        {
            clock.Seek(new DateTime(2027, 1, 1).AddSeconds(second));
            return raft.Position.X;
        })];
        Assert.Equal([0, 8, 0, 4, 0], seen, (a, b) => MathF.Abs(a - b) < 0.1f);
    }

    [Fact]
    public void CharactersBetweenWallsReceiveLessSkyLight()
    {
        var root = new SceneObject("map");
        var walls = new SceneObject("walls", root) { Layer = Layers.Find("Ground") };
        foreach (var x in (float[])[2, 10])
            walls.Add(new BoxCollider { Center = new(x, 5, 6), Size = new(1, 10, 12) });
        SceneLightProbes.Create(root, new() { Name = "alley", Heights = new(default, 30, 2, [0, 0, 0, 0]) });
        GameLoop.Step();
        Assert.InRange(SceneSettings.LightProbes!.At(new(6, 0, 6)), 0.3f, 0.8f);
        Assert.Equal(1, SceneSettings.LightProbes.At(new(27, 0, 27)));
        // A position outside the map counts as fully lit, like open ground.
        Assert.Equal(1, SceneSettings.LightProbes.At(new(-50, 0, 6)));
        root.DestroyNow();
        Assert.Null(SceneSettings.LightProbes);
    }

    [Fact]
    public void TexturesScrollOnceOrContinuously()
    {
        var once = new Material("Solid");
        var always = new Material("Solid");
        new SceneObject("water").Add(new TweenUV
        {
            m_DataList = [new() { targetMat = once, to = new(2, 0), style = TweenUV.Style.Once }, new() { targetMat = always, to = new(0, 4) }],
        });
        // Each step moves the endless texture by a quarter of its way, except the first, which
        // only starts it. After five steps one round is complete and the offset is 0 again, while
        // the other texture stays at its end.
        for (var i = 0; i < 5; i++)
            GameLoop.Step(0.25);
        Assert.Equal((new Vector2(2, 0), new Vector2(0, 0)), (once.GetPlacement().Offset, always.GetPlacement().Offset));
        GameLoop.Step(0.25);
        Assert.Equal((new Vector2(2, 0), new Vector2(0, 1)), (once.GetPlacement().Offset, always.GetPlacement().Offset));
    }

    [Fact]
    public void FogChangesGraduallyAndRepeats()
    {
        SceneSettings.FogEnd = 100;
        new SceneObject("sky").Add(new SceneRenderChangeSettings
        {
            isLoop = true, renderSetting = [new() { fogEndDistance = 200, changeTime = 2 }, new() { fogEndDistance = 50 }],
        });
        List<float> seen = [];
        for (var frame = 1; frame <= 150; frame++)
        {
            GameLoop.Step(0.02);
            // At 1 s the fog is halfway from 100 to 200. Shortly after 2 s the second setting,
            // which has no change time, applies at once. At 3 s the repeated first setting is
            // halfway from 50 to 200, at 125.
            if (frame is 50 or 102 or 150)
                seen.Add(SceneSettings.FogEnd);
        }
        // The reset comes before the comparison, so that a failure does not leave the changed fog
        // behind.
        SceneSettings.Reset();
        Assert.Equal([150, 50, 125], seen, (a, b) => MathF.Abs(a - b) < 4);
    }
}
