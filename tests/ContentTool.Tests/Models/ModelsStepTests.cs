/*
 * Bakes small clay models from text and checks the meshes, bones, colours and levels that come
 * out, as well as the error messages and which files a second build rewrites. Most tests call
 * Bake, which writes the text as models/a/a.clay, runs the build with a ModelsStep and reads the
 * baked model back, so they cover the whole way from source to file. Tests about errors, or about
 * several models, write the files and start the build themselves. Each test has its own temporary
 * folder, which Dispose deletes.
 */
using ContentTool.Models;

namespace ContentTool.Tests.Models;

public sealed class ModelsStepTests : IDisposable
{
    /// <summary>
    /// Only the left arm is written down; 'mirror' makes the RightArm that some tests look up. The
    /// text ends without a line break, so whatever is appended has to start with an empty line.
    /// </summary>
    const string Body = """
        bone master - 0 0 0
        bone Hips master 0 .3 0
        bone LeftArm Hips .3 .5 0 mirror
        """;

    readonly ContentFolder _content = new();

    public void Dispose() => _content.Dispose();

    /// <summary>
    /// A failed build stops the test here and shows the build log as the reason.
    /// </summary>
    Model Bake(string text)
    {
        _content.Write("models/a/a.clay", text);
        Assert.True(_content.Build(new ModelsStep()), _content.Log);
        return _content.Model("a/a");
    }

    /// <summary>
    /// Red sits in the lowest byte, then green, then blue, so the file colour 102030 comes back as
    /// (16, 32, 48).
    /// </summary>
    static Vector3 ColorOf(MeshVertex vertex) => new(vertex.Color & 255, vertex.Color >> 8 & 255, vertex.Color >> 16 & 255);

    [Fact]
    public void ModelMeshIsClosedAndFacesOutward()
    {
        var mesh = Bake(Body + """

            part body cell .05
            ball Hips 0 .5 0 .3 .2 .3
            """).Meshes.Single();

        var volume = 0.0;
        var edges = new Dictionary<(int, int), int>();
        // Only the first level is walked. The indices of coarser levels describe the same surface
        // again and would add to the volume and repeat edges.
        for (var i = 0; i < (mesh.Levels.Length > 0 ? mesh.Levels[0].IndexCount : mesh.IndexCount); i += 3)
        {
            var a = mesh.Indices[i];
            var b = mesh.Indices[i + 1];
            var c = mesh.Indices[i + 2];
            // Each triangle spans a tetrahedron with the origin, and the signed volumes add up to
            // that of the closed body. Triangles wound the wrong way round would make the sum
            // negative.
            volume += Vector3.Dot(mesh.Vertices[a].Position, Vector3.Cross(mesh.Vertices[b].Position, mesh.Vertices[c].Position)) / 6;
            foreach (var (from, to) in new[] { (a, b), (b, c), (c, a) })
                edges[(from, to)] = edges.GetValueOrDefault((from, to)) + 1;
        }
        // The ball is an ellipsoid with radii 0.3, 0.2 and 0.3, so about 0.0754 is expected. The
        // tolerance leaves room for the flat triangles.
        Assert.Equal(4 / 3.0 * Math.PI * 0.3 * 0.2 * 0.3, volume, 0.004);
        // In a closed surface, two neighbouring triangles run along their common edge in opposite
        // directions. Each directed edge must therefore occur once, and its reverse must exist
        // too; a hole would leave an edge without a partner.
        Assert.All(edges, e => Assert.True(e.Value == 1 && edges.ContainsKey((e.Key.Item2, e.Key.Item1))));
        Assert.All(mesh.Vertices, v => Assert.True(Vector3.Dot(v.Normal, v.Position - new Vector3(0, 0.5f, 0)) > 0));
    }

    [Fact]
    public void SunlightEntersRoomModelOnlyThroughWindows()
    {
        var mesh = Bake("""
            chamber 10 8 3 5
            opening left 0 2 1 2.4
            opening front 0 1.2 0 2
            walls plain ffffff 7a5235 c8574a
            """).Meshes.Single();

        var shade = mesh.Levels[^1];
        (float Along, float Height, bool IsOpen)[] left = [(0, 1.5f, true), (0, 0.5f, false), (2, 1.5f, false), (0, 2.8f, false)];
        // The room is 10 wide, so its left wall lies near X = -5 and is looked at as a plane of Z
        // and height. The places are one inside the window, then one below, one beside and one
        // above it.
        Assert.All(left, place => Assert.Equal(place.IsOpen, !IsClosed(v => v.X < -4.9f, v => new(v.Z, v.Y), new(place.Along, place.Height))));
        Assert.True(IsClosed(v => v.Z < -3.9f, v => new(v.X, v.Y), new(0.1f, 1)));

        // Tells whether a triangle of the last level covers a place on a wall. Triangles with a
        // corner off the wall are left out, because flattening could make them seem to cover it.
        bool IsClosed(Predicate<Vector3> isWall, Func<Vector3, Vector2> flat, Vector2 at)
        {
            for (var i = shade.FirstIndex; i < shade.FirstIndex + shade.IndexCount; i += 3)
            {
                var corners = mesh.Indices.AsSpan(i, 3).ToArray().Select(index => mesh.Vertices[index].Position).ToArray();
                // A place lies inside a triangle if it is on the same side of all three edges.
                // Either sign will do, so the winding does not matter, and a place exactly on an
                // edge counts as covered.
                var sides = corners.Select((corner, n) => Cross(flat(corners[(n + 1) % 3]) - flat(corner), at - flat(corner))).ToArray();
                if (Array.TrueForAll(corners, isWall) && (sides.Min() >= 0 || sides.Max() <= 0))
                    return true;
            }
            return false;
        }
        static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    }

    [Fact]
    public void LeftSideInModelFileIsLeftInGame()
    {
        var model = Bake(Body + """

            part arms cell .03
            limb LeftArm .3 .5 0 .6 .5 0 .08 .08 col ff0000
            limb RightArm -.3 .5 0 -.6 .5 0 .08 .08 col 0000ff
            """);

        // X changes its sign between file and game: the left arm is written at .3 and ends up at
        // -0.3.
        Assert.Equal(-0.3f, model.Skeleton!.Bones[model.Skeleton.Find("LeftArm")].Position.X);
        Assert.Equal(0.3f, model.Skeleton.Bones[model.Skeleton.Find("RightArm")].Position.X);
        Assert.All(model.Meshes[0].Vertices, v =>
        {
            var isLeft = v.Position.X < 0;
            // The lowest byte of Bones holds the index of a bone in the skeleton.
            Assert.Equal(model.Skeleton.Find(isLeft ? "LeftArm" : "RightArm"), (int)(v.Bones & 255));
            Assert.Equal(isLeft ? new Vector3(255, 0, 0) : new(0, 0, 255), ColorOf(v));
        });
    }

    [Fact]
    public void ReusedModelTakesColoursOfUsingModel()
    {
        _content.Write("models/parts/head.clay", """
            tint skin
            color cloth 102030
            part head cell .05
            ball 0 .5 0 .3 .2 .3 col skin
            part hat cell .05
            ball 0 1.5 0 .3 .2 .3 col cloth
            """);
        var open = Bake("use parts/head");
        // Nothing sets the tint 'skin' here, so it comes out as pure red, while 'cloth' keeps the
        // colour from its own file. The using model below replaces both.
        Assert.Equal([new(255, 0, 0), new(16, 32, 48)], open.Meshes[0].Vertices.Select(ColorOf).Distinct());
        var chosen = Bake("color skin 405060\ncolor cloth 708090\nuse parts/head");
        Assert.Equal([new(64, 80, 96), new(112, 128, 144)], chosen.Meshes[0].Vertices.Select(ColorOf).Distinct());
        // A model below models/parts serves other models only and gets no baked file of its own.
        Assert.False(File.Exists(Path.Combine(_content.Baked, "assets/parts/head.model")));
    }

    [Fact]
    public void HairLiesCloseToTheHeadUnderAHat()
    {
        const string hair = """
            part hair cell .05 hat presses
            ball 0 1.6 0 .4 .4 .4
            part bun cell .05 hat hides
            ball 0 2.2 0 .1 .1 .1
            part tail cell .05 hat shows
            ball 0 .5 0 .1 .1 .1
            """;
        var style = Bake(hair).Meshes;
        Assert.Equal(["hairdel", "hairhat"], style.Select(m => m.Name));
        // Without a hat, the hair (1.2 to 2) and the bun (up to 2.3) are there, but not the tail.
        // With a hat, the tail reaches down to 0.4, the bun is gone and the hair is pressed from 2
        // down to 1.8.
        Assert.Equal([(1.2f, 2.3f), (0.4f, 1.8f)], style.Select(Heights));

        _content.Write("models/parts/hair.clay", hair);
        Assert.Equal((1.2f, 2.3f), Heights(Bake("use parts/hair").Meshes.Single()));
        // A using model gets just one of the two meshes, and the line 'hatted' chooses the one for
        // under a hat.
        Assert.Equal((0.4f, 1.8f), Heights(Bake("use parts/hair\nhatted").Meshes.Single()));

        static (float, float) Heights(Mesh mesh) =>
            (MathF.Round(mesh.Vertices.Min(v => v.Position.Y), 1), MathF.Round(mesh.Vertices.Max(v => v.Position.Y), 1));
    }

    [Fact]
    public void CoarseModelLevelsKeepShapeAndColours()
    {
        var mesh = Bake(Body + """

            part body cell .02
            ball Hips 0 1 0 .3 .5 .3 col c00000
            limb LeftArm .25 1 0 .7 1 0 .05 .05 col 00c000
            ball Hips 0 1.5 0 .012 .012 .012 col 0000c0
            """).Meshes.Single();

        var levels = mesh.Levels.ToArray();
        Assert.True(levels.Length >= 4 && levels.Zip(levels.Skip(1)).All(l => l.Second.IndexCount < l.First.IndexCount * 0.8f));
        Assert.True(levels[^1].IndexCount < 100 * 3);
        foreach (var level in levels)
        {
            // All levels share the vertices of the mesh; each one owns only a range of the
            // indices.
            var corners = Array.ConvertAll(mesh.Indices[level.FirstIndex..(level.FirstIndex + level.IndexCount)], i => mesh.Vertices[i]);
            var low = corners.Aggregate(Vector3.One, (l, c) => Vector3.Min(l, c.Position));
            var high = corners.Aggregate(Vector3.Zero, (h, c) => Vector3.Max(h, c.Position));
            // The lowest X is the tip of the arm, 0.7 plus its radius of 0.05, with the sign
            // turned. The other limits come from the large ball.
            Assert.True(Vector3.Distance(low, new(-0.75f, 0.5f, -0.3f)) < 0.1f, $"{low}");
            Assert.True(Vector3.Distance(high, new(0.3f, 1.5f, 0.3f)) < 0.1f, $"{high}");
            Assert.Contains(corners, c => ColorOf(c).Y > 150 && c.Position.X < -0.5f);
        }
    }

    /// <summary>
    /// The number in brackets is the line in the clay file. A part without a body is reported at
    /// its own line, not at the shape that cuts, and a model that uses itself is reported without a
    /// line.
    /// </summary>
    [Theory]
    [InlineData("part p\nball 0 0 0 1 1", "(2): error: 'ball' takes 6 numbers, not 5.")]
    [InlineData("bone a - 0 0 0\npart p\nball b 0 0 0 1 1 1", "(3): error: There is no bone 'b'.")]
    [InlineData("bone a b 0 0 0", "(1): error: There is no bone 'b'.")]
    [InlineData("part p\n\nball 0 0 0 1 1 1 col red", "(3): error: 'red' is neither a colour above nor of the form RRGGBB.")]
    [InlineData("part p cell .1\nball 0 0 0 1 .02 1", "(2): error: The shape is 0.04 thick, less than a cell of its part (0.1): it would have holes.")]
    [InlineData("part p\nball 0 0 0 1 1 1\npart q\nball 0 0 0 1 1 1 cut", "(3): error: The part 'q' has no body, only what is cut from one or painted on it.")]
    [InlineData("ball 0 0 0 1 1 1", "(1): error: A shape needs a part above it.")]
    [InlineData("use b/b", "(1): error: There is no model models/b/b.clay.")]
    [InlineData("use a/a", "error: 'a/a' uses itself.")]
    [InlineData("part p cell x", "(1): error: The cell should be a number, not 'x'.")]
    [InlineData("blob 1", "(1): error: Nobody understands 'blob'.")]
    public void ModelErrorsReportFileAndLine(string text, string message)
    {
        _content.Write("models/a/a.clay", text);
        Assert.False(_content.Build(new ModelsStep()));
        Assert.Contains("models/a/a.clay", _content.Log);
        Assert.Contains(message, _content.Log);
    }

    [Fact]
    public void OnlyModelsWithChangedSourcesAreRebuilt()
    {
        const string ball = "part p cell .1\nball 0 0 0 1 1 1";
        _content.Write("models/parts/p.clay", ball).Write("models/a.clay", "use parts/p").Write("models/b.clay", ball).Write("models/c.clay", ball);
        Assert.True(_content.Build(new ModelsStep()), _content.Log);
        // An old file time serves as a mark: a file that is written again loses it.
        var old = new DateTime(2001, 1, 1);
        foreach (var name in new[] { "a", "b" })
            File.SetLastWriteTime(Path.Combine(_content.Baked, $"assets/{name}.model"), old);

        // The source of 'a' itself stays the same and only the part it uses changes, so the build
        // has to follow 'use' to notice. The baked file of the deleted 'c' must disappear as well.
        _content.Write("models/parts/p.clay", ball + " glow 1").Delete("models/c.clay");
        Assert.True(_content.Build(new ModelsStep()), _content.Log);
        Assert.NotEqual(old, File.GetLastWriteTime(Path.Combine(_content.Baked, "assets/a.model")));
        Assert.Equal(old, File.GetLastWriteTime(Path.Combine(_content.Baked, "assets/b.model")));
        Assert.False(File.Exists(Path.Combine(_content.Baked, "assets/c.model")));
    }
}
