public class FontTests : GameTest
{
    sealed class Raster(params int[] pixels) : IFontService
    {
        public bool SetMonoSpaceFont(bool isMonoSpaseFont) => false;
        public void LoadFont(string fontName) { }
        public void ReleaseFont() { }
        public bool IsLoadedFont() => false;
        public float MeasureText(string text, int fontSize, bool isDefaultFont) => 0;
        public int[] CreateTextRaster(int width, int height, int fontSize, string text, bool isDefaultFont) => pixels;
    }

    readonly Texture texture = new(64, 64);

    public override void Dispose()
    {
        FontUtil.Service = new SystemFontService();
        base.Dispose();
    }

    uint At(int x, int y) => texture.Pixels![y * texture.Width + x];

    [Fact]
    public void TheFirstRowOfAPictureIsTheHighestOfItsBlock()
    {
        FontUtil.Service = new Raster(-1, unchecked((int)0xFF000000), unchecked((int)0x80FF0000), 0);
        FontUtil.RenderToTextureAndroid(texture, 10, 20, 2, 2, 20, "x", isDefaultFont: true);
        Assert.Equal((0xFFFFFFFF, 0xFF000000, 0x800000FF, 0u), (At(10, 21), At(11, 21), At(10, 20), At(11, 20)));
    }

    [Fact]
    public void APictureThatIsTooSmallLeavesTheTextureAlone()
    {
        FontUtil.Service = new Raster(-1, -1, -1);
        Assert.Throws<InvalidDataException>(() => FontUtil.RenderToTextureAndroid(texture, 0, 0, 2, 2, 20, "x", isDefaultFont: true));
        Assert.All(texture.Pixels!, pixel => Assert.Equal(0u, pixel));
    }

    [Fact]
    public void ATextIsDrawnFromTheUpperLeftOfItsBlockAndShown()
    {
        var version = texture.Version;
        FontUtil.RenderToTextureWindows(texture, 8, 8, 40, 40, null, 20, "H", LanguageType.English);
        Assert.True(texture.Version > version);
        var drawn = Enumerable.Range(0, 64 * 64).Where(i => texture.Pixels![i] >> 24 > 128).Select(i => (X: i % 64, Y: i / 64)).ToList();
        Assert.InRange(drawn.Min(p => p.X), 8, 11);
        Assert.InRange(drawn.Max(p => p.X), 18, 24);
        Assert.InRange(drawn.Max(p => p.Y), 36, 46);
        Assert.InRange(drawn.Min(p => p.Y), 24, 30);
    }

    [Fact]
    public void AQueuedTextureIsUploadedOnceAtTheNextUpdate()
    {
        var gone = new Texture(1, 1);
        DynamicFontController.ApplyFontTexture(texture);
        DynamicFontController.Init();
        DynamicFontController.Init();
        Assert.Single(Scenes.FindComponents<DynamicFontController>());
        GameLoop.Step();
        Assert.Equal(0, texture.Version);

        DynamicFontController.ApplyFontTexture(texture);
        DynamicFontController.ApplyFontTexture(gone);
        DynamicFontController.ApplyFontTexture(texture);
        gone.Destroy();
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal(1, texture.Version);
        Assert.Equal(0, gone.Version);
    }

    [Theory]
    [InlineData(0x0DFF, false)]
    [InlineData(0x0E00, true)]
    [InlineData(0x0E7F, true)]
    [InlineData(0x0E80, false)]
    [InlineData(-1, false)]
    public void TheThaiBlockIsKnown(int character, bool isThai) => Assert.Equal(isThai, FontUtil.IsThaiChar(character));
}
