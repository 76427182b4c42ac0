/// <summary>
/// Checks how rendered text gets into a texture, how changed font textures are uploaded, and which
/// characters count as Thai. Raster replaces the font service where a test needs exact pixels; the
/// drawing test uses the service already in place. Texture rows are counted from the bottom, so the
/// top of a text has the highest y.
/// </summary>
public class FontTests : GameTest
{
    /// <summary>
    /// Returns the given pixels whatever size is asked for, so a test can also deliver too few.
    /// </summary>
    sealed class Raster(params int[] pixels) : IFontService
    {
        public bool SetMonoSpaceFont(bool isMonoSpaseFont) => false;
        public void LoadFont(string fontName) { }
        public void ReleaseFont() { }
        public bool IsLoadedFont() => false;
        public float MeasureText(string text, int fontSize, bool isDefaultFont) => 0;
        public int[] CreateTextRaster(int width, int height, int fontSize, string text, bool isDefaultFont) => pixels;
    }

    readonly Texture _texture = new(64, 64);

    public override void Dispose()
    {
        // The service is static, so a Raster left in place would reach later tests.
        FontUtil.Service = new SystemFontService();
        base.Dispose();
    }

    uint At(int x, int y) => _texture.Pixels![y * _texture.Width + x];

    [Fact]
    public void RenderedFontPictureStartsWithTopRow()
    {
        // The service gives colours as alpha, red, green, blue, while the texture keeps red in the
        // lowest byte: 0x80FF0000 becomes 0x800000FF. The first two pixels are the top row and
        // land at y = 21.
        FontUtil.Service = new Raster(-1, unchecked((int)0xFF000000), unchecked((int)0x80FF0000), 0);
        FontUtil.RenderToTextureAndroid(_texture, 10, 20, 2, 2, 20, "x", isDefaultFont: true);
        Assert.Equal((0xFFFFFFFF, 0xFF000000, 0x800000FF, 0u), (At(10, 21), At(11, 21), At(10, 20), At(11, 20)));
    }

    [Fact]
    public void TooSmallFontPictureLeavesTextureUnchanged()
    {
        FontUtil.Service = new Raster(-1, -1, -1);
        // An area of 2 x 2 needs four pixels but gets three. The size must be checked before the
        // first pixel is written.
        Assert.Throws<InvalidDataException>(() => FontUtil.RenderToTextureAndroid(_texture, 0, 0, 2, 2, 20, "x", isDefaultFont: true));
        Assert.All(_texture.Pixels!, pixel => Assert.Equal(0u, pixel));
    }

    [Fact]
    public void TextIsDrawnFromTopLeftOfItsArea()
    {
        var version = _texture.Version;
        FontUtil.RenderToTextureWindows(_texture, 8, 8, 40, 40, null, 20, "H", LanguageType.English);
        Assert.True(_texture.Version > version);
        // Counts only pixels that are more than half opaque, so soft edges do not widen the
        // measured letter.
        var drawn = Enumerable.Range(0, 64 * 64).Where(i => _texture.Pixels![i] >> 24 > 128).Select(i => (X: i % 64, Y: i / 64)).ToList();
        Assert.InRange(drawn.Min(p => p.X), 8, 11);
        Assert.InRange(drawn.Max(p => p.X), 18, 24);
        // The area reaches from y = 8 to 48, and the letter must hang near its upper end.
        Assert.InRange(drawn.Max(p => p.Y), 36, 46);
        Assert.InRange(drawn.Min(p => p.Y), 24, 30);
    }

    [Fact]
    public void QueuedFontTextureIsUploadedOnce()
    {
        var gone = new Texture(1, 1);
        DynamicFontController.ApplyFontTexture(_texture);
        DynamicFontController.Init();
        DynamicFontController.Init();
        Assert.Single(Scenes.FindComponents<DynamicFontController>());
        GameLoop.Step();
        // A texture handed over before the controller exists is not uploaded later.
        Assert.Equal(0, _texture.Version);

        DynamicFontController.ApplyFontTexture(_texture);
        DynamicFontController.ApplyFontTexture(gone);
        DynamicFontController.ApplyFontTexture(_texture);
        gone.Destroy();
        GameLoop.Step();
        GameLoop.Step();
        // Queued twice, the texture is uploaded once, and the second frame does not repeat it. The
        // destroyed texture is passed over.
        Assert.Equal(1, _texture.Version);
        Assert.Equal(0, gone.Version);
    }

    /// <summary>
    /// The Thai block runs from U+0E00 to U+0E7F with both ends included.
    /// </summary>
    [Theory]
    [InlineData(0x0DFF, false)]
    [InlineData(0x0E00, true)]
    [InlineData(0x0E7F, true)]
    [InlineData(0x0E80, false)]
    [InlineData(-1, false)]
    public void ThaiCharactersAreRecognised(int character, bool isThai) => Assert.Equal(isThai, FontUtil.IsThaiChar(character));
}
