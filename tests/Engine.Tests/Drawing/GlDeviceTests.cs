using Engine.Sdl;

namespace Engine.Tests.Drawing;

public class GlDeviceTests : EngineTest
{
    readonly SdlWindow _window = new("test", (640, 360), offscreen: true);
    readonly GlDevice _device;

    public GlDeviceTests()
    {
        Screen.Main = _window;
        Graphics.Start(_device = new(_window.Gl, _window));
        Graphics.Quality = DrawQuality.High with { Samples = 1, ShadowMap = 64 };
    }

    public override void Dispose()
    {
        base.Dispose();
        _device.Dispose();
        _window.Dispose();
        Screen.Main = new();
    }

    /// <summary>Colour at a point of the picture, given in hundredths of its width and height.</summary>
    (int Red, int Green, int Blue) At(int x, int y)
    {
        var color = _device.Read(null)[y * _window.Height / 100 * _window.Width + x * _window.Width / 100];
        return ((int)(color & 255), (int)(color >> 8 & 255), (int)(color >> 16 & 255));
    }

    static MeshRenderer Put(Vector3 at, string shader, Vector4 color, float yaw = 0)
    {
        var material = new Material(shader);
        material.Set("_Color", color);
        return new SceneObject(shader) { Transform = { LocalPosition = at, LocalAngles = new(0, yaw, 0) } }
            .Add(new MeshRenderer { Mesh = Shapes.Quad, SharedMaterial = material });
    }

    [Fact]
    public void DownscaledPictureAveragesItsPixels()
    {
        const uint white = 0xFFFFFFFF, black = 0xFF000000, red = 0xFF0000FF, green = 0xFF00FF00, blue = 0xFFFF0000;
        var picture = new Texture(4, 4) { IsSmooth = false };
        picture.SetBlock(0, 0, 4, 4, [white, black, red, red, black, white, red, red, green, green, blue, blue, green, green, blue, blue]);
        picture.Upload();
        var material = new Material("Copy Resample");
        material.Set("_TilingAndOffset", new Vector4(1, 1, 0, 0));
        material.Set("_LoopCount", 2);
        var copy = new RenderTexture(2, 2);
        ImagePasses.Copy(picture, copy, material);
        Assert.Equal([0xFF808080, red, green, blue], copy.Read());
    }

    [Fact]
    public void InterfaceIsClippedBlendedAndGreyedOut()
    {
        _device.Begin();
        var list = new UiDrawList { ToScreen = Matrix4x4.CreateScale(1 / 64f, 1 / 32f, 1) };
        void Add(float left, uint color, Material? material, Vector4 clip)
        {
            foreach (var (x, y) in new[] { (0, -32), (0, 32), (32, 32), (32, -32) })
                list.Vertices[list.VertexCount++] = new(new(left + x, y), default, color);
            list.Runs.Add(new(list.IndexCount, 6, Texture.White, material, clip));
            foreach (var corner in new[] { 0, 1, 2, 0, 2, 3 })
                list.Indices[list.IndexCount++] = list.VertexCount - 4 + corner;
        }
        var all = new Vector4(-64, -32, 64, 32);
        Add(-64, 0xFF0000FF, null, all);
        Add(-32, 0x8000FF00, null, all);
        Add(0, 0xFF0000FF, new("UI Grey"), all);
        Add(32, 0xFF0000FF, null, new(32, 0, 64, 32));
        _device.Draw(list);
        Assert.Equal(4, _device.DrawCalls);
        Assert.Equal((255, 0, 0), At(10, 50));
        Assert.Equal((0, 128, 0), At(35, 50));
        var grey = At(60, 50);
        Assert.True(grey.Red == grey.Green && grey.Red is > 40 and < 90, grey.ToString());
        Assert.Equal(((255, 0, 0), (0, 0, 0)), (At(85, 80), At(85, 20)));
        _device.Draw(list);
        Assert.Equal(8, _device.DrawCalls);
    }

    [Fact]
    public void NearObjectsHideDistantOnesAndBackFacesAreSkipped()
    {
        var camera = new SceneObject("camera").Add(new Camera { IsOrthographic = true, OrthographicSize = 1, Clear = ClearMode.Color, Background = Color.Rgb(0x0000FF) });
        Put(new(-1, 0, 5), "Solid", new(0, 1, 0, 1));
        Put(new(-1, 0, 9), "Solid", new(1, 0, 0, 1));
        Put(new(1, 0, 5), "Solid", new(0, 1, 0, 1), yaw: 180);
        GameLoop.Step();
        var (red, green, _) = At(22, 50);
        Assert.True(green > red * 2, $"{red} {green}");
        Assert.Equal((0, 0, 255), At(78, 50));

        camera.Viewport = new(0.5f, 0, 0.5f, 1);
        GameLoop.Step();
        Assert.Equal((0, 0, 0), At(22, 50));
    }

    [Fact]
    public void MirroredObjectShowsItsFrontFace()
    {
        new SceneObject("camera").Add(new Camera { IsOrthographic = true, OrthographicSize = 1, Clear = ClearMode.Color, Background = Color.Rgb(0x0000FF) });
        Put(new(-1, 0, 5), "Solid", new(0, 1, 0, 1)).Transform.LocalScale = new(-1, 1, 1);
        Put(new(1, 0, 5), "Solid", new(0, 1, 0, 1), yaw: 180).Transform.LocalScale = new(-1, 1, 1);
        GameLoop.Step();
        var (red, green, _) = At(22, 50);
        Assert.True(green > red * 2, $"{red} {green}");
        Assert.Equal((0, 0, 255), At(78, 50));
    }

    [Fact]
    public void ThinDistantRopeIsDrawnWithoutGaps()
    {
        var corners = new List<MeshVertex>();
        for (var i = 0; i < 6; i++)
        {
            var aside = Vector3.Transform(Vector3.UnitZ, Angles.Yaw(i % 3 * 120));
            corners.Add(new(aside * 0.01f + new Vector3(i / 3 * 3, i / 3 * 20 - 10, 80), aside, 0xFF0000FF));
        }
        var mesh = new Mesh("string", [.. corners], [0, 3, 1, 1, 3, 4, 1, 4, 2, 2, 4, 5, 2, 5, 0, 0, 5, 3]);
        Strings.Mark(mesh);
        new SceneObject("camera").Add(new Camera { Clear = ClearMode.Color, Background = Color.Rgb(0) });
        new SceneObject("string").Add(new MeshRenderer { Mesh = mesh, SharedMaterial = new("Cloth") });
        GameLoop.Step();
        var rows = _device.Read(null).Chunk(_window.Width).Select(row => row.Any(pixel => (pixel & 0xFFFFFF) != 0)).ToList();
        Assert.DoesNotContain(false, rows[rows.IndexOf(true)..(rows.LastIndexOf(true) + 1)]);
        Assert.True(rows.LastIndexOf(true) - rows.IndexOf(true) > 50);
    }

    [Fact]
    public void SoftEdgesHaveNoDarkSpecks()
    {
        Graphics.Quality = Graphics.Quality with { Samples = 4 };
        MeshVertex Corner(float x, float y, uint color) => new(new(x, y, 5), -Vector3.UnitZ, color);
        var sail = new Mesh("sail", [Corner(-2, -1, 0xFF0000FF), Corner(2, 1, 0xFF0000FF), Corner(2, -1, 0xFF00FFFF)], [0, 1, 2]);
        new SceneObject("camera").Add(new Camera { IsOrthographic = true, OrthographicSize = 1, Clear = ClearMode.Color, Background = Color.Rgb(0xFF0000) });
        new SceneObject("sail").Add(new MeshRenderer { Mesh = sail, SharedMaterial = new("Solid") });
        GameLoop.Step();
        Assert.True(At(75, 25).Green > 50);
        Assert.InRange(_device.Read(null).Min(pixel => pixel & 255), 225u, 255u);
    }

    [Theory]
    [InlineData("Character")]
    [InlineData("Solid")]
    [InlineData("Backdrop")]
    [InlineData("Ground")]
    [InlineData("Foliage")]
    [InlineData("Water")]
    [InlineData("Effect")]
    [InlineData("Effect Add")]
    [InlineData("Effect Multiply")]
    [InlineData("Shadow Disc")]
    [InlineData("Fade")]
    public void EveryShaderChangesThePicture(string shader)
    {
        Graphics.Quality = Graphics.Quality with { ShadowMap = shader == "Shadow Disc" ? 0 : 64 };
        new SceneObject("camera").Add<Camera>();
        GameLoop.Step();
        var before = At(50, 50);
        Put(new(0, 0, 2), shader, new(0.5f, 0.2f, 0.1f, 0.8f));
        GameLoop.Step();
        Assert.Empty(Logged);
        Assert.NotEqual(before, At(50, 50));
    }

    [Fact]
    public void SkyWaterAndWindDoNotJumpAfterAnHour()
    {
        new SceneObject("camera").Add<Camera>();
        Put(new(-0.6f, -0.5f, 2), "Water", Vector4.One);
        Put(new(0.6f, -0.5f, 2), "Cloth", Vector4.One).Mesh = new("flag", [.. Shapes.Quad.Vertices.Select(corner => corner with { Shine = 1 })], Shapes.Quad.Indices);
        GameLoop.Step(3599.999);
        var before = _device.Read(null);
        GameLoop.Step(0.002);
        Assert.InRange(_device.Read(null).Zip(before).Count(pixels => pixels.First != pixels.Second), 0, before.Length / 100);
    }

    [Fact]
    public void PicturesAreCopiedBlurredAndReadBack()
    {
        var source = new Texture(16, 16);
        source.Pixels.AsSpan().Fill(0xFF204060);
        var target = new RenderTexture(8, 8, hasDepth: false);
        ImagePasses.Copy(source, target);
        Assert.All(target.Read(), p => Assert.Equal(0xFF204060, p));
        ImagePasses.Blur(source, target, tint: Color.Rgb(0x808080));
        Assert.All(target.Read(), p => Assert.Equal(0xFF102030, p));
        ImagePasses.Copy(source, null);
        Assert.All(ImagePasses.CaptureScreen().Read(), p => Assert.Equal(0xFF204060, p));
    }

    /// <summary>While a window with a large 3D picture opens, this picture is smoothed on a texture just before the world on the screen.</summary>
    [Fact]
    public void SmoothedWorldIsUprightBehindWindowWithModel()
    {
        var source = new Texture(_window.Width, _window.Height);
        source.Pixels.AsSpan().Fill(0xFF204060);
        source.Pixels.AsSpan(source.Pixels!.Length / 2).Fill(0xFFFFFFFF);
        var smooth = new Material("Copy Smooth");
        ImagePasses.Copy(source, new RenderTexture(source.Width, source.Height), smooth);
        ImagePasses.Copy(source, null, smooth);
        Assert.Equal(((0x60, 0x40, 0x20), (255, 255, 255)), (At(50, 20), At(50, 80)));
    }

    [Theory]
    [InlineData("GREY", 110, 110)]
    [InlineData("NEGATIVE", 55, 255)]
    [InlineData("SEPIA", 118, 67)]
    [InlineData("MOSAIC", 200, 0)]
    [InlineData("LATTICE", 0, 0)]
    [InlineData("HOLE", 0, 0)]
    [InlineData("SWIRL", 200, 0)]
    [InlineData("RUBBED", 200, 0)]
    [InlineData("DISTORTION", 200, 0)]
    [InlineData("DAMAGE", 200, 0)]
    [InlineData("CRT", 0, 0)]
    [InlineData("MOTION", 200, 0)]
    public void FullScreenFiltersChangePictureAsExpected(string feature, int red, int blue)
    {
        Shaders.Define(feature, new("image", feature));
        var picture = new Texture(4, 4);
        Array.Fill(picture.Pixels!, 0xFF0054C8);
        picture.Upload();
        var material = new Material(feature);
        material.Set("_Fade", 1);
        material.Set("_FillColor", Color.Black);
        material.Set("_AccumOrig", 1);
        material.Set("_Center", new Vector4(-99, -99, 0, 0));
        material.Set("_AllFilter", 1);
        material.Set("_ScreenSize", new Vector4(4, 4, 0, 0));
        var copy = new RenderTexture(4, 4);
        ImagePasses.Copy(picture, copy, material);
        var color = copy.Read()[5];
        Assert.InRange((int)(color & 255), red - 2, red + 2);
        Assert.InRange((int)(color >> 16 & 255), blue - 2, blue + 2);
    }

    [Fact]
    public void PartialRedrawLooksLikeFullRedraw()
    {
        Graphics.Quality = DrawQuality.Plain;
        new SceneObject("camera").Add(new Camera { Clear = ClearMode.Color, Background = Color.Rgb(0x204060), IsResting = true });
        var canvas = new SceneObject("canvas", isUi: true).Add<Canvas>();
        Image Add(string name, float x, Color color)
        {
            var image = new SceneObject(name, canvas.Object, isUi: true).Add<Image>();
            image.Object.Rect.AnchoredPosition = new(x, 0);
            image.Object.Rect.SizeDelta = new(120, 80);
            image.Color = color;
            return image;
        }
        Add("under", -40, new(1, 0, 0, 0.5f));
        var moving = Add("moving", 0, new(0, 1, 0, 0.5f));
        var over = Add("over", 40, new(0, 0, 1, 0.5f));
        over.Material = new("UI");
        for (var i = 0; i < 3; i++)
            GameLoop.Step();

        Action[] changes =
        [
            () => moving.Object.Rect.AnchoredPosition = new(-90, 30),
            () => moving.Color = new(1, 1, 0, 0.5f),
            () => over.Material.Set("_TintColor", new Vector4(0.5f)),
            () => moving.Object.Active = false,
            () => { },
            () => _window.Resize(600, 360),
            () => moving.Object.Active = true,
        ];
        foreach (var change in changes)
        {
            change();
            GameLoop.Step();
            var seen = _device.Read(null);
            // Changes the quality setting, because this makes the device redraw the whole picture.
            Graphics.Quality = Graphics.Quality with { Name = Graphics.Quality.Name + "+" };
            Graphics.DrawFrame();
            Assert.Equal(_device.Read(null), seen);
            GameLoop.Step();
            GameLoop.Step();
        }
    }

    /// <summary>Shaders receive positions in pixels of the screen, even if the 3D world is drawn at a lower resolution.</summary>
    [Fact]
    public void FullScreenFilterPositionsUseScreenPixels()
    {
        Shaders.Define("hole", new("image", "HOLE"));
        var picture = new Texture(4, 4);
        Array.Fill(picture.Pixels!, 0xFFFFFFFF);
        picture.Upload();
        var material = new Material("hole");
        material.Set("_ScreenSize", new Vector4(8, 8, 0, 0));
        material.Set("_Center", new Vector4(7, 7, 0, 0));
        material.Set("_InSize", 1);
        material.Set("_OutSize", 2);
        var copy = new RenderTexture(4, 4);
        ImagePasses.Copy(picture, copy, material);
        Assert.Equal((0xFF000000, 0xFFFFFFFF), (copy.Read()[0], copy.Read()[15]));
    }
}
