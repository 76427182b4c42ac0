namespace Engine.Tests.Drawing;

public class MeshTests
{
    static Model Sample()
    {
        var skeleton = new Skeleton(new("master", -1, default), new("Hips", 0, new(0, 0.7f, 0)));
        var corners = Enumerable.Range(0, 3)
            .Select(i => new MeshVertex(new(i, i * i, 1), new(0, -0.6f, 0.8f), MeshVertex.Pack(new(1, 0.5f, 0), 0.25f), -1, 1.5f, new(i, 2))).ToArray();
        corners[1].Bind([1, 0], [3, 1]);
        var motion = new MotionClip("walk", 0.96f, WrapMode.Loop, new MotionTrack("Hips") { Turns = [Quaternion.Identity, Angles.Yaw(90)], Moves = [Vector3.UnitY] });
        return new("sample") { Skeleton = skeleton, Meshes = [new("body", corners, [0, 1, 2], new MeshLevel(0, 3, 0)) { Skeleton = skeleton }], Motions = [motion] };
    }

    static byte[] Bytes(Model model)
    {
        var stream = new MemoryStream();
        model.Write(new(stream));
        return stream.ToArray();
    }

    [Fact]
    public void ModelIsUnchangedAfterSavingAndLoading()
    {
        var model = Model.Read(new(new MemoryStream(Bytes(Sample()))));
        var mesh = Assert.Single(model.Meshes);
        Assert.Same(model.Skeleton, mesh.Skeleton);
        Assert.Equal(Bytes(Sample()), Bytes(model));
        Assert.True(Vector3.Distance(new(0, -0.6f, 0.8f), mesh.Vertices[2].Normal) < 0.01f);
        Assert.Equal((0x0001u, 64u << 8 | 191u), (mesh.Vertices[1].Bones, mesh.Vertices[1].Weights));
        Assert.Equal((-1, 1.5f), (mesh.Vertices[0].Shine, mesh.Vertices[0].Glow));
    }

    [Fact]
    public void DamagedModelFileIsRefused()
    {
        var whole = Bytes(Sample());
        for (var length = 0; length < whole.Length; length++)
        {
            var error = Record.Exception(() => Model.Read(new(new MemoryStream(whole[..length]))));
            Assert.True(error is InvalidDataException or EndOfStreamException, $"{length}: {error}");
        }
        var wild = new Mesh("wild", [default], [0]);
        wild.Indices[0] = 7;
        var stream = new MemoryStream();
        MeshFile.Write(new(stream), wild);
        stream.Position = 0;
        Assert.Throws<InvalidDataException>(() => MeshFile.Read(new(stream)));
    }

    [Fact]
    public void UploadedMeshFreesMemoryButStillBlocksRays()
    {
        // The second triangle is the coarse level of detail.
        MeshVertex[] corners = [.. new Vector3[] { new(9, 0, 0), new(10, 0, 0), new(9, 1, 0), new(0, 0, 0), new(1, 0, 0), new(0, 1, 0) }
            .Select(place => new MeshVertex(place, Vector3.UnitZ, 0))];
        var mesh = new Mesh("wall", corners, [0, 1, 2, 3, 4, 5], new(0, 3, 0), new(3, 3, 20)) { IsFinished = true };
        mesh.HandOver();
        Assert.Empty(mesh.Vertices);
        Assert.True(mesh.Crosses(new(0.2f, 0.2f, -1), new(0.2f, 0.2f, 1)));
        Assert.False(mesh.Crosses(new(9.2f, 0.2f, -1), new(9.2f, 0.2f, 1)));
    }

    [Fact]
    public void WallBlocksLineOfSightExceptThroughWindow()
    {
        const int Size = 20;
        var window = (X: 7, Y: 12);
        var corners = new List<MeshVertex>();
        for (var i = 0; i < Size * Size; i++)
        {
            var at = new Vector3(i % Size, i / Size, 0);
            if ((i % Size, i / Size) != window)
                corners.AddRange(new Vector3[] { new(0, 0, 0), new(1, 0, 0), new(0, 1, 0), new(1, 1, 0), new(0, 1, 0), new(1, 0, 0) }
                    .Select(corner => new MeshVertex(at + corner, Vector3.UnitZ, 0)));
        }
        var wall = new Mesh("wall", [.. corners], [.. Enumerable.Range(0, corners.Count)]);
        for (var i = 0; i < Size * Size; i++)
        {
            var isWall = (i % Size, i / Size) != window;
            var before = new Vector3(i % Size + 0.3f, i / Size + 0.4f, -1);
            var behind = new Vector3(i % Size + 0.6f, i / Size + 0.7f, 2);
            Assert.Equal(isWall, wall.Crosses(before, behind));
            Assert.Equal(isWall, wall.Crosses(behind, before));
            Assert.False(wall.Crosses(before, before with { Z = -0.1f }));
        }
    }

    [Fact]
    public void TextureReportsOnlyChangedPart()
    {
        var texture = new Texture(8, 8);
        texture.SetBlock(2, 3, 2, 1, [1, 2]);
        texture.SetBlock(5, 1, 1, 1, [3]);
        texture.Upload();
        var part = Assert.Single(texture.TakeBlocks(isNew: false));
        Assert.Equal((2, 1, 4, 3), (part.X, part.Y, part.Width, part.Height));
        Assert.Equal([0, 0, 0, 3, 0, 0, 0, 0, 1, 2, 0, 0], part.Pixels);
        texture.Pixels![0] = 9;
        texture.Upload();
        Assert.Equal(64, texture.TakeBlocks(isNew: false)[0].Pixels.Length);
    }
}
