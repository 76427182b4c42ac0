/*
 * Checks MapsStep, which bakes a map from lines of text into a scene with meshes for the eye and a
 * ground with heights, places and blocking surfaces. Bake writes the text to a temporary content
 * folder, runs the step and reads the scene back. The tests then compare the parts of the scene
 * with each other and with the numbers in the text. Plumb measures the height of a triangle mesh
 * at a point, for visible ground as well as for blocking surfaces.
 */
using ContentTool.Maps;
using ContentTool.Tests.Models;

namespace ContentTool.Tests.Maps;

public sealed class MapsStepTests : IDisposable
{
    /// <summary>
    /// Tests rely on these numbers, for example on the bounds from (-9, -7) to (8, 9), the barrel
    /// at (4, 5) and the crate at (1, 6). Some append lines, which must start with a line break
    /// because the text ends without one.
    /// </summary>
    const string Map = """
        hills 6
        square 4 2 3 8
        road 0 -8  6 9
        bounds -9 -7 8 9
        view -9 -7 8 9
        entrance 0 1 2 90
        spawn dewbell -5 4 3 2
        barrel 4 5
        crate 1 6 30
        rock -3 -3 1
        """;

    readonly ContentFolder _content = new();

    public void Dispose() => _content.Dispose();

    MapScene Bake(string text)
    {
        _content.Write("maps/map/a.map", text);
        Assert.True(_content.Build(new MapsStep()), _content.Log);
        using var reader = _content.Open("assets/map/a.map");
        return MapScene.Read(reader);
    }

    /// <summary>Height of the highest triangle that faces up at a point; null if there is none.</summary>
    static float? Plumb(float x, float z, IReadOnlyList<Vector3> corners, ReadOnlySpan<int> indices)
    {
        float? highest = null;
        for (var i = 0; i < indices.Length; i += 3)
        {
            var a = corners[indices[i]];
            var b = corners[indices[i + 1]];
            var c = corners[indices[i + 2]];
            var normal = Vector3.Cross(b - a, c - a);
            // Skips triangles that face down or stand upright. This also keeps the division by
            // normal.Y below from dividing by zero.
            if (normal.Y <= 1e-6f)
                continue;
            // Tells on which side of an edge the point lies, seen from above. For a triangle that
            // faces up, all three values are positive inside. The small negative limit also
            // accepts points on an edge, so none fall between two neighbouring triangles.
            float Side(Vector3 from, Vector3 to) => (to.Z - from.Z) * (x - from.X) - (to.X - from.X) * (z - from.Z);
            if (Side(a, b) < -1e-4f || Side(b, c) < -1e-4f || Side(c, a) < -1e-4f)
                continue;
            // The plane through the triangle, solved for its height at the point.
            var height = a.Y - (normal.X * (x - a.X) + normal.Z * (z - a.Z)) / normal.Y;
            highest = MathF.Max(highest ?? height, height);
        }
        return highest;
    }

    [Fact]
    public void WalkableGroundMatchesVisibleGroundWithoutHoles()
    {
        var map = Bake(Map);
        var seen = map.Things.Where(t => t.Shader == "Ground").Select(t => (Mesh: map.Meshes[t.Mesh], t.Position)).ToList();
        var random = new Random(1);
        for (var i = 0; i < 200; i++)
        {
            // The random points cover exactly the bounds of the map: X from -9 to 8 and Z from -7
            // to 9.
            var x = -9 + 17 * random.NextSingle();
            var z = -7 + 16 * random.NextSingle();
            var height = map.Ground.Heights.At(x, z);
            Assert.NotNull(height);
            // Plumb works in the coordinates of the mesh, so the position of the object is
            // subtracted. Only the first level is measured, as the other indices belong to
            // simplified versions of the same ground.
            Assert.Contains(seen, s => Plumb(x - s.Position.X, z - s.Position.Z, Array.ConvertAll(s.Mesh.Vertices, v => v.Position),
                s.Mesh.Indices.AsSpan(0, s.Mesh.Levels[0].IndexCount)) is { } eye
                && MathF.Abs(eye - height.Value) < 0.002f);
        }
        // Outside the map there is no height, and a position that is not a number gives null as
        // well.
        Assert.Null(map.Ground.Heights.At(60, 0));
        Assert.Null(map.Ground.Heights.At(float.NaN, 0));
    }

    [Fact]
    public void MapKnowsFloorMaterialAtEachPosition()
    {
        var ground = Bake(Map + "\npaving 4 2 2 3").Ground.Heights;
        // The first point is on the road: at Z = -5.5 the line from (0, -8) to (6, 9) is at X =
        // 0.88. The second is on the added paving, the third away from both.
        Assert.Equal((MapFloor.Earth, MapFloor.Stone, MapFloor.Grass), (ground.FloorAt(0.9f, -5.5f), ground.FloorAt(6.4f, 2), ground.FloorAt(-7, 6)));
    }

    [Fact]
    public void ServerCanReadMapGroundWithoutMeshes()
    {
        var map = Bake(Map);
        using var reader = _content.Open("assets/map/a.map");
        // Reads the same file with MapGround alone. Its heights must equal those of the complete
        // scene.
        var ground = MapGround.Read(reader);
        var entrance = ground.Find("entrance", "0")!;
        Assert.Equal((1, 2, 90), (entrance.Position.X, entrance.Position.Z, entrance.Yaw));
        // The text gives only X, Z and a yaw for the entrance. Its height comes from the ground.
        Assert.Equal(ground.Heights.At(1, 2)!.Value, entrance.Position.Y, 0.05f);
        Assert.Equal(new(3, 0, 2), ground.Find("spawn").Single().Size);
        Assert.Equal(map.Ground.Heights.Values, ground.Heights.Values);
    }

    [Fact]
    public void MapObjectsAndBordersBlockMovement()
    {
        var surfaces = Bake(Map).Ground.Things;
        var solid = surfaces.Single(surface => surface.Layer == "Ground");
        // The highest surface at the barrel's position is its lid, not the ground below.
        var lid = Plumb(4, 5, solid.Corners, solid.Indices);
        Assert.InRange(lid!.Value, 0.7f, 0.9f);
        // Whether a wall stops a movement. Walls only stop movements that come from the side to which they face.
        bool IsStopped(Vector3 from, Vector3 way, float within) => surfaces.Any(things => Enumerable.Range(0, things.Indices.Length / 3).Any(i =>
        {
            var a = things.Corners[things.Indices[i * 3]];
            var b = things.Corners[things.Indices[i * 3 + 1]];
            var c = things.Corners[things.Indices[i * 3 + 2]];
            var normal = Vector3.Cross(b - a, c - a);
            // Negative if the movement goes against the side to which the triangle faces.
            var steep = Vector3.Dot(normal, way);
            // The point where the movement meets the plane of the triangle. The -1 only avoids a
            // division by zero or a wrong direction, as the result counts only for a negative
            // value of steep.
            var at = from + way * (steep < 0 ? Vector3.Dot(normal, a - from) / steep : -1);
            // The hit must be ahead and nearer than the limit; as the direction has length 1, the
            // dot product is the distance. The three cross products check that the point is inside
            // the triangle.
            return steep < 0 && Vector3.Dot(at - from, way) is > 0 and var distance && distance < within && Vector3.Dot(Vector3.Cross(b - a, at - a), normal) >= 0
                && Vector3.Dot(Vector3.Cross(c - b, at - b), normal) >= 0 && Vector3.Dot(Vector3.Cross(a - c, at - c), normal) >= 0;
        }));
        Assert.All([Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ], way =>
        {
            // Starts inside the bounds, high above the barrel and crate, so the borders have to
            // stop the movement on all four sides.
            Assert.True(IsStopped(new(-7, 8, 7), way, 30));
            // Starts one unit before the centre of the barrel and must be stopped before reaching
            // it. The next line does the same with the crate.
            Assert.True(IsStopped(new Vector3(4, 0.5f, 5) - way, way, 1));
            Assert.True(IsStopped(new Vector3(1, 0.4f, 6) - way, way, 1));
        });
    }

    [Fact]
    public void EffectOfMapObjectRotatesAndScalesWithObject()
    {
        _content.Write("models/parts/scenery/torch.clay", "part bowl cell .1\nball 0 1 0 .4 .4 .4 col ffffff\neffect map/flame 1 2 0");
        var ground = Bake(Map + "\nmodel torch 2 3 90 2").Ground;
        var flame = ground.Find("effect", "map/flame")!.Position;
        // The flame is at (1, 2, 0) in the model. Scaled by 2 it is at (2, 4, 0), and the turn by
        // 90 degrees points its X part along Z: from (2, 3) this leads to X = 2 and Z = 5, 4 above
        // the ground.
        Assert.Equal(new Vector3(2, ground.Heights.At(2, 3)!.Value + 4, 5), flame, (a, b) => Vector3.Distance(a, b) < 0.1f);
    }

    /// <summary>
    /// The message follows directly after the file name. A missing 'bounds' belongs to no line, so
    /// that message has no number.
    /// </summary>
    [Theory]
    [InlineData("hills 2", ": error: 'bounds' is missing: where can one walk?")]
    [InlineData("bounds 0 0 4 4\ntree palm 1 1", "(2): error: There is no tree 'palm', only")]
    [InlineData("bounds 0 0 4 4\nuse parts/b", "(2): error: There is no map maps/parts/b.map to use here.")]
    [InlineData("bounds 0 0 4 4\nportal a 1 1 0\nportal a 2 2 0", "(3): error: There is a place 'portal a' already.")]
    [InlineData("bounds 0 0 4 4\nsound a 1 1 2", "(2): error: There is no sounds/a.score.")]
    [InlineData("bounds 0 0 4 4\nlight noon", "(2): error: The light is day, dusk, night or cave.")]
    [InlineData("bounds 0 0 4 4 5", "(1): error: '5' is too much here.")]
    [InlineData("bounds 0 0 4 4\ncastle 1 1", "(2): error: Nobody understands 'castle'.")]
    public void MapErrorsReportFileAndLine(string text, string message)
    {
        _content.Write("maps/map/a.map", text);
        Assert.False(_content.Build(new MapsStep()));
        Assert.Contains("maps/map/a.map" + message, _content.Log);
    }

    [Fact]
    public void ModelIsSharedByMapsAndItsErrorFailsAllOfThem()
    {
        const string model = "models/parts/scenery/bench.clay";
        _content.Write(model, "part seat cell .05\nbox 0 .5 0 .8 .1 .3 .02\nseat 0 .5 0");
        foreach (var name in (string[])["a", "b"])
            _content.Write($"maps/map/{name}.map", "bounds 0 0 4 4\nmodel bench 1 1\nmodel bench 2 3 90 2");
        Assert.True(_content.Build(new MapsStep()), _content.Log);
        MapScene[] maps = [.. new[] { "a", "b" }.Select(name =>
        {
            using var reader = _content.Open($"assets/map/{name}.map");
            return MapScene.Read(reader);
        })];
        // Each map has the bench twice, but Single requires that both objects use one mesh.
        var benches = maps.Select(map => map.Meshes.Single(mesh => mesh.Name == "bench")).ToArray();
        Assert.Equal(benches[0].Vertices, benches[1].Vertices);
        // The line "seat" in the model becomes a place called "chair" for each of the two benches.
        Assert.All(maps, map => Assert.Equal(2, map.Ground.Find("chair").Count()));

        // Only the model changes, to one with an unknown word. This must fail the build and leave
        // no files in .baked/maps for either map.
        _content.Write(model, "part seat cell .05\nbox 0 .5 0 .8 .1 .3 .02\nsofa");
        Assert.False(_content.Build(new MapsStep()));
        Assert.Empty(Directory.GetFiles(Path.Combine(_content.Baked, ".baked/maps")));
    }
}
