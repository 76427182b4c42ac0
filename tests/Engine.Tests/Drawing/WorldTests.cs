namespace Engine.Tests.Drawing;

public class WorldTests : EngineTest
{
    readonly SeenDevice _device = new();
    readonly Material _solid = new("Solid");
    readonly Camera _camera;

    public WorldTests()
    {
        Graphics.Start(_device);
        _camera = new SceneObject("camera").Add<Camera>();
    }

    MeshRenderer Put(string name, Vector3 at, Material? material = null, Mesh? mesh = null)
    {
        mesh ??= Shapes.Ball(uint.MaxValue, Vector3.Zero, Vector3.One, 4);
        mesh.Name = name;
        return new SceneObject(name) { Transform = { LocalPosition = at } }.Add(new MeshRenderer { Mesh = mesh, SharedMaterial = material ?? _solid });
    }

    [Fact]
    public void IdenticalObjectsAreDrawnInOneBatch()
    {
        var mesh = Shapes.Ball(uint.MaxValue, Vector3.Zero, Vector3.One, 4);
        for (var i = 0; i < 20; i++)
            Put("ball", new(i - 10, 0, 40), mesh: mesh);
        var own = Put("ball", new(0, 0, 30), mesh: mesh);
        GameLoop.Step();
        Assert.Equal(21, Assert.Single(_device.Batches).Count);

        own.Material!.Set("_Color", new Vector4(1, 0, 0, 1));
        Assert.Equal(" (Instance)", own.SharedMaterial!.Name);
        Assert.Equal(Vector4.One, _solid.Get("_Color"));
        GameLoop.Step();
        Assert.Equal([1, 20], _device.Batches.Select(b => b.Count).Order());
    }

    [Fact]
    public void ObjectsInvisibleToCameraAreNotDrawn()
    {
        _camera.Mask = ~Layers.Mask("Preview");
        Put("behind", new(0, 0, -10));
        Put("beside", new(50, 0, 10));
        Put("hidden", new(0, 0, 10)).Opacity = 0;
        Put("far", new(0, 0, 30)).DrawDistance = 20;
        Put("other layer", new(0, 0, 10)).Object.Layer = Layers.Find("Preview");
        Put("switched off", new(0, 0, 10)).Enabled = false;
        Put("without shader", new(0, 0, 10), new(""));
        var seen = Put("seen", new(0, 0, 15));
        GameLoop.Step();
        Assert.Equal(["seen"], _device.Names);
        Assert.True(seen.IsVisible);
    }

    [Fact]
    public void MinimisedWindowDrawsOnlyFramesThatSomethingReads()
    {
        Put("ball", new(0, 0, 10));
        Screen.Main.IsMinimised = true;
        GameLoop.Step();
        Assert.Empty(_device.Batches);

        var picture = Array.Empty<string>();
        _camera.StartTask(Take());
        GameLoop.Step();
        Assert.Equal(["ball"], picture);
        GameLoop.Step();
        Assert.Empty(_device.Batches);

        System.Collections.IEnumerator Take()
        {
            yield return null;
            yield return EndOfFrame.Wait;
            picture = [.. _device.Names];
        }
    }

    [Fact]
    public void SolidObjectsAreDrawnBeforeTransparentOnes()
    {
        var glass = new Material("Effect");
        Put("near", new(0, 0, 5), glass);
        Put("far", new(0, 0, 20), glass);
        Put("faded", new(0, 0, 10)).Opacity = 0.5f;
        Put("solid", new(0, 0, 8));
        Put("raised", new(0, 0, 30), new("Solid") { Queue = 3105 });
        GameLoop.Step();
        Assert.Equal(["solid", "far", "faded", "near", "raised"], _device.Names);
        Assert.Equal(["faded"], _device.Batches.Where(b => b.IsFaded).Select(b => b.Mesh.Name));
    }

    [Fact]
    public void TrailStillFadesAfterDays()
    {
        var star = new SceneObject("star") { Transform = { LocalPosition = new(0, 0, 10) } };
        star.Add(new Trail { SharedMaterial = new("Effect Add") });
        GameLoop.Step(TimeSpan.FromDays(10).TotalSeconds);
        for (var frame = 0; frame < 60; frame++)
        {
            star.Transform.LocalPosition += new Vector3(0.01f, 0, 0);
            GameLoop.Step();
        }
        Assert.InRange(Assert.Single(_device.Batches).Mesh.VertexCount, 34, 40);
    }

    [Fact]
    public void MaterialFadesWithAlphaOfItsColour()
    {
        var material = new Material("Character");
        Assert.Equal((true, false, false), (material.Has("_Color"), material.Has("_CutOff"), new Material("").Has("_Color")));
        Put("body", new(0, 0, 10), material);
        material.Set("_Color", material.Get("_Color") with { W = 0.25f });
        GameLoop.Step();
        var batch = Assert.Single(_device.Batches);
        Assert.True(batch.IsFaded);
        Assert.Equal(new(1, 1, 1, 0.25f), _device.Data[batch.FirstRecord]);
    }

    [Fact]
    public void DistantObjectsUseCoarserDetailLevels()
    {
        var ball = Shapes.Ball(uint.MaxValue, Vector3.Zero, Vector3.One, 4);
        var mesh = new Mesh("ball", ball.Vertices, ball.Indices, new(0, 30, 0), new(30, 12, 10), new(42, 6, 20));
        var renderer = Put("ball", default, mesh: mesh);
        foreach (var (distance, detail, indices) in new[] { (5, 1f, 30), (14, 1f, 12), (25, 1f, 6), (7, 0.5f, 12) })
        {
            renderer.Transform.Position = new(0, 0, distance);
            Graphics.Quality = DrawQuality.High with { Detail = detail };
            GameLoop.Step();
            Assert.Equal(indices, _device.Batches[0].IndexCount);
        }
    }

    [Fact]
    public void ObjectsOutsidePictureStillCastShadows()
    {
        Put("beside", new(-9, 0, 5));
        GameLoop.Step();
        Assert.Empty(_device.Batches);
        Assert.Single(_device.Shadows);
        Graphics.Quality = DrawQuality.Low;
        GameLoop.Step();
        Assert.Empty(_device.Shadows);
    }

    [Fact]
    public void OnlyNearestLampsGiveLight()
    {
        for (var i = 12; i > 0; i--)
            new SceneObject("lamp") { Transform = { LocalPosition = new(0, 0, i) } }.Add<Light>();
        GameLoop.Step();
        Assert.Equal(ViewLight.MostLamps, _device.Light.Ground.W);
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8], Enumerable.Range(0, ViewLight.MostLamps).Select(i => (int)_device.Light.LampPlaces[i].Z));
    }

    [Fact]
    public void ScatteredMeshesThinOutWithDistance()
    {
        var mesh = Shapes.Ball(uint.MaxValue, Vector3.Zero, Vector3.One, 4);
        var field = new SceneObject("field").Add(new MeshField { Mesh = mesh, SharedMaterial = _solid, DrawDistance = 40 });
        int Seen(float distance)
        {
            field.Places = [.. Enumerable.Range(0, 100).Select(i => new MeshPlace(new(i % 10 * 0.1f, 0, distance), Vector3.UnitY, i, 1, Vector3.One))];
            GameLoop.Step();
            return _device.Batches.Sum(b => b.Count);
        }
        Assert.Equal(100, Seen(5));
        Assert.InRange(Seen(30), 20, 60);
        Assert.Equal(0, Seen(60));
        Assert.Equal(0, Seen(-10));
    }

    [Theory]
    [InlineData(2, 5, 1, null, false)]
    // A stone beside the player's character fades only if it hides the enemy.
    [InlineData(2, 5, 1, 4f, true)]
    [InlineData(2, 5, 1, -4f, false)]
    // Objects also fade if they cover much of the picture, such as a stone that fills a corner of it. A house farther away, next to the
    // character, stays visible.
    [InlineData(1.5f, 4, 1.5f, null, true)]
    [InlineData(6, 8, 5, null, false)]
    // The same house fades if it stands closer to the camera.
    [InlineData(6, 4, 5, null, true)]
    // A high and wide stone right beside the character fades, because it covers much of the picture.
    [InlineData(0.87f, 4, 0.56f, null, true, 9f)]
    public void ObjectFadesWhenHidingEnemyOrMuchOfPicture(float x, float z, float radius, float? foe, bool fades, float height = 1)
    {
        _camera.Sight = new(0, 0, 10);
        _camera.Foe = foe is { } side ? new(side, 0, 10) : null;
        Put("stone", new(x, 0, z)).Transform.LocalScale = new(radius, radius * height, radius);
        for (var i = 0; i < 60; i++)
            GameLoop.Step(0.02);
        Assert.Equal(fades, _device.Data[Assert.Single(_device.Batches).FirstRecord].W < 0.2f);
    }

    [Theory]
    [InlineData("Cloth", 0, 2, 30, true)]
    [InlineData("Crown", 0, 2, 30, true)]
    // Narrow posts fade only if the character stays behind them for some time.
    [InlineData("Solid", 0, 0.1f, 30, false)]
    [InlineData("Solid", 0, 0.1f, 90, true)]
    [InlineData("Solid", 0.13f, 0.1f, 90, true)]
    // Wider posts fade if they hide a third of the character from one side, but not if they end beside the character. Characters never
    // fade.
    [InlineData("Solid", 0.4f, 0.3f, 90, true)]
    [InlineData("Solid", 0.5f, 0.3f, 90, false)]
    [InlineData("Character", 0, 2, 30, false)]
    public void ObjectHidingPlayerFadesWithAllItsParts(string shader, float x, float width, int frames, bool fades)
    {
        _camera.Sight = new(0, 0, 10);
        var thing = Put("thing", new(x, 0, 5), new(shader));
        thing.Transform.LocalScale = new(width, 4, 0.1f);
        var part = Put("part", new(3, 0, 5));
        part.Cover = thing.Cover;
        Put("water", new(-3, 0, 5), new("Water")).Cover = thing.Cover;
        Put("behind", new(0, 0, 20)).Transform.LocalScale = new(4);
        var last = 1f;
        for (var i = 0; i < frames; i++)
        {
            GameLoop.Step(0.02);
            Assert.InRange(last - Left("thing"), 0, 0.15f);
            last = Left("thing");
        }
        Assert.Equal(fades, last < 0.2f);
        Assert.Equal(shader == "Character" ? 1 : last, Left("part"));
        Assert.Equal(Left("part"), Left("water"));
        Assert.Equal(1, Left("behind"));
        Assert.All(_device.Shadows, shadow => Assert.Equal(1, _device.Data[shadow.FirstRecord].W));

        thing.Transform.Position = new(4, 0, 14);
        for (var i = 0; i < 60; i++)
            GameLoop.Step(0.02);
        Assert.Equal(1, Left("thing"));

        float Left(string name) => _device.Data[_device.Batches.Find(batch => batch.Mesh.Name == name).FirstRecord].W;
    }

    [Fact]
    public void CachedShadowsAreRedrawnAfterCameraMoves()
    {
        Graphics.Quality = DrawQuality.Plain with { KeepsShadows = true };
        Put("thing", new(0, 0, 8));
        Put("body", new(1, 0, 8), new("Character"));
        Assert.Equal(["thing"], Shadows());
        var light = _device.Light.ToShadow;
        _camera.Transform.Position += new Vector3(1, 0, 0);
        Assert.Empty(Shadows());
        Assert.Equal(light, _device.Light.ToShadow);
        _camera.Transform.Position += new Vector3(4, 0, 0);
        Assert.Equal(["thing"], Shadows());

        // The automatic quality tries a better setting for some frames.
        Graphics.Quality = DrawQuality.Plain;
        Assert.Equal(["body", "thing"], Shadows().Order());
        Graphics.Quality = DrawQuality.Plain with { KeepsShadows = true };
        Assert.Equal(["thing"], Shadows());

        IEnumerable<string> Shadows()
        {
            GameLoop.Step();
            return _device.Shadows.Select(batch => batch.Mesh.Name);
        }
    }

    [Fact]
    public void RestingCameraReusesPictureUntilWindowIsResized()
    {
        Put("thing", new(0, 0, 8));
        Assert.True(IsDrawn());
        _camera.IsResting = true;
        Assert.Equal([true, false, false], [IsDrawn(), IsDrawn(), IsDrawn()]);
        Screen.Main.Resize(800, 600);
        Assert.Equal([true, false], [IsDrawn(), IsDrawn()]);
        _camera.IsResting = false;
        Assert.Equal([true, true], [IsDrawn(), IsDrawn()]);

        bool IsDrawn()
        {
            GameLoop.Step();
            return _device.Batches.Count > 0;
        }
    }
}
