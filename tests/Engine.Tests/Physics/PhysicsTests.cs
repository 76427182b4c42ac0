namespace Engine.Tests;

public sealed class PhysicsTests : EngineTest
{
    static readonly int Ground = Layers.Mask("Ground");

    /// <summary>
    /// Creates a slope that rises along x by one metre every two metres. A wall stands across it and faces towards lower x.
    /// </summary>
    public PhysicsTests()
    {
        var heights = new float[11 * 11];
        for (var i = 0; i < heights.Length; i++)
            heights[i] = i % 11 * 0.5f;
        new MapGround
        {
            Name = "slope",
            Heights = new(Vector2.Zero, 1, 11, heights),
            Things = [new("Ground", [new(6, 0, 0), new(6, 9, 0), new(6, 9, 10), new(6, 0, 10)], [0, 2, 1, 0, 3, 2])],
        }.AddColliders(new SceneObject("map"));
    }

    [Theory]
    [InlineData(2, 9, 5, 0, -1, 0, 8f)]
    [InlineData(2, 9, 5, 0, -1, 0, null, 7f)]
    [InlineData(2, 9, 5, 0, -1, 0, null, 0f)]
    [InlineData(2, 1, 5, 0, -1, 0, null)]
    [InlineData(2, 0, 5, 0, 1, 0, null)]
    [InlineData(12, 9, 5, 0, -1, 0, null)]
    [InlineData(10, 9, 10, 0, -1, 0, 4f)]
    [InlineData(0, 8, 5, 1, 0, 0, 6f)]
    [InlineData(9, 8, 5, -1, 0, 0, null)]
    [InlineData(0, 2, 5, 1, 0, 0, 4f)]
    [InlineData(-3, 2, 5, 1, 0, 0, 7f)]
    [InlineData(5, 5.5f, 12, 0, -1, -1, 4.24f)]
    [InlineData(float.NaN, 9, 5, 0, -1, 0, null)]
    public void RaysHitOnlySurfacesThatFaceThem(float x, float y, float z, float toX, float toY, float toZ, float? distance, float length = 20)
    {
        var hit = Engine.Physics.Ray(new(x, y, z), new(toX, toY, toZ), length, Ground);
        Assert.Equal(distance, hit is { } found ? MathF.Round(found.Distance, 2) : null);
        Assert.Null(Engine.Physics.Ray(new(x, y, z), new(toX, toY, toZ), length, Layers.Mask("Water")));
    }

    [Fact]
    public void GroundRaysMatchVisibleTriangles()
    {
        const int size = 30;
        GameRandom.Seed(3);
        var heights = Enumerable.Range(0, size * size).Select(_ => GameRandom.Range(20f, 24)).ToArray();
        var corners = heights.Select((height, i) => new Vector3(i % size, height, i / size)).ToArray();
        var indices = new List<int>();
        for (var cell = 0; cell < size * (size - 1); cell++)
        {
            var a = cell;
            var b = cell + 1;
            var c = cell + size;
            var d = cell + size + 1;
            if (b % size > 0)
                indices.AddRange(MapHeights.FallsFromLeft(cell % size, cell / size) ? [a, c, b, b, c, d] : [a, c, d, a, d, b]);
        }
        new SceneObject("land") { Layer = Layers.Find("Work") }.Add(new GroundCollider { Heights = new(Vector2.Zero, 1, size, heights) });
        new SceneObject("faces") { Layer = Layers.Find("Background") }.Add<MeshCollider>().Set(corners, [.. indices]);
        var hits = 0;
        for (var i = 0; i < 500; i++)
        {
            var from = new Vector3(GameRandom.Range(-5f, 35), GameRandom.Range(23f, 28), GameRandom.Range(-5f, 35));
            var way = new Vector3(GameRandom.Range(-1f, 1), GameRandom.Range(-0.3f, 0.1f), GameRandom.Range(-1f, 1));
            var hit = Engine.Physics.Ray(from, way, 40, Layers.Mask("Work"));
            Assert.Equal(Engine.Physics.Ray(from, way, 40, Layers.Mask("Background"))?.Distance ?? -1, hit?.Distance ?? -1, 0.001f);
            hits += hit.HasValue ? 1 : 0;
        }
        Assert.InRange(hits, 100, 450);
    }

    [Fact]
    public void CombinedMeshColliderMatchesSeparateTriangles()
    {
        GameRandom.Seed(5);
        float Any(float reach) => GameRandom.Range(-reach, reach);
        var corners = new List<Vector3>();
        for (var i = 0; i < 400; i++)
        {
            var at = new Vector3(Any(20), Any(20), Any(20));
            for (var corner = 0; corner < 3; corner++)
                corners.Add(at + new Vector3(Any(6), Any(6), Any(6)));
        }
        MeshCollider Build(string layer, IEnumerable<Vector3> of)
        {
            var collider = new SceneObject("mesh") { Layer = Layers.Find(layer) }.Add<MeshCollider>();
            collider.Set([.. of], [.. Enumerable.Range(0, of.Count())]);
            return collider;
        }
        Build("Work", corners);
        foreach (var triangle in corners.Chunk(3))
            Build("Background", triangle);
        var together = Layers.Mask("Work");
        var alone = Layers.Mask("Background");
        var hits = 0;
        for (var i = 0; i < 300; i++)
        {
            var from = new Vector3(Any(25), Any(25), Any(25));
            var to = new Vector3(Any(1), Any(1), Any(1));
            var hit = Engine.Physics.Ray(from, to, 60, together);
            hits += hit.HasValue ? 1 : 0;
            Assert.Equal(Engine.Physics.Ray(from, to, 60, alone)?.Point, hit?.Point);
            Assert.Equal(Engine.Physics.Touches(from, 2, alone), Engine.Physics.Touches(from, 2, together));
        }
        Assert.InRange(hits, 50, 250);
    }

    [Fact]
    public void CollidersFollowTheirObjects()
    {
        var lift = new SceneObject("lift") { Layer = Layers.Find("MoveFloor") };
        lift.Add<MeshCollider>().Set([new(-1, 0, -1), new(-1, 0, 1), new(1, 0, 1), new(1, 0, -1)], [0, 1, 2, 0, 2, 3]);
        var crate = new SceneObject("crate", lift) { Layer = Layers.Find("MoveFloor") };
        crate.Transform.LocalPosition = new(10, 0, 0);
        crate.Add(new BoxCollider { Size = new(1, 2, 1), Center = new(0, 1, 0), IsTrigger = true });
        var mask = Layers.Mask("MoveFloor");
        Assert.Equal(20, Engine.Physics.Ray(new(0, 20, 0), -Vector3.UnitY, 30, mask)?.Distance);

        lift.Transform.Position = new(50, 3, 0);
        lift.Transform.Rotation = Angles.Yaw(90);
        lift.Transform.LocalScale = new(2);
        Assert.Null(Engine.Physics.Ray(new(0, 20, 0), -Vector3.UnitY, 30, mask));
        Assert.Equal(17, Engine.Physics.Ray(new(51.5f, 20, 1.5f), -Vector3.UnitY, 30, mask)?.Distance);
        // The crate is 20 metres away from the lift, along the lift's rotated x axis, and 4 metres high.
        var hits = new List<RayHit>();
        Engine.Physics.RayAll(new(50, 6, 0), new(0, 0, -1), 30, mask, hits);
        Assert.Equal((crate, 19f, Vector3.UnitZ), (Assert.Single(hits).Collider.Object, MathF.Round(hits[0].Distance, 3), Round(hits[0].Normal)));
        Assert.True(Engine.Physics.Touches(new(50, 7.5f, -20), 0.6f, mask));
        Assert.False(Engine.Physics.Touches(new(50, 7.5f, -20), 0.4f, mask));
        var touched = new List<Collider>();
        Engine.Physics.FindTouched(new(50, 5, -10), 10, mask, touched);
        Assert.Equal([lift, crate], touched.Select(c => c.Object));

        crate.Transform.LocalScale = Vector3.Zero;
        Assert.False(Engine.Physics.Touches(new(50, 3, -20), 0.6f, mask));
    }

    [Fact]
    public void PhysicsQueriesAllocateNoMemory()
    {
        var body = new SceneObject("body").Add<CapsuleController>();
        void Ask()
        {
            body.Transform.Position = new(5, 2.6f, 5);
            body.Move(new(0.5f, -0.1f, 0.1f));
            Engine.Physics.Ray(new(2, 9, 5), -Vector3.UnitY, 20, Ground);
            Engine.Physics.Touches(new(5, 3, 5), 1, Ground);
        }
        Ask();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            Ask();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    static Vector3 Round(Vector3 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3), MathF.Round(v.Z, 3));
}
