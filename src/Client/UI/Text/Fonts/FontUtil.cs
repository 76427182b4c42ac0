/// <summary>Draws texts into parts of a texture.</summary>
public static class FontUtil
{
    /// <summary>
    /// The limit applies to each side, not to the area. Only RenderToTextureWindows uses it, and it
    /// cuts the size down before the text is drawn.
    /// </summary>
    const int MostPixels = 256;

    public static IFontService Service { get; set; } = new SystemFontService();

    public static bool SetMonoSpaceFontAndroid(bool isMonoSpaseFont) => Service.SetMonoSpaceFont(isMonoSpaseFont);

    public static float MeasureText(string text, int fontSize, int defSize, string? fontName, bool isDefaultFont, Font? extendFont) =>
        Service.MeasureText(text, fontSize, isDefaultFont);

    public static bool IsThaiChar(int ch) => ch is >= 0x0E00 and <= 0x0E7F;

    /// <summary>
    /// Draws a text into a texture without uploading the texture to the graphics card. A caller with many texts can upload it once at the
    /// end.
    /// </summary>
    public static void RenderToTextureAndroid(Texture target, int dst_x, int dst_y, int dst_w, int dst_h, int fontSize, string text, bool isDefaultFont)
    {
        if (dst_w > 0 && dst_h > 0)
            Write(Service.CreateTextRaster(dst_w, dst_h, fontSize, text, isDefaultFont), text, target, dst_x, dst_y, dst_w, dst_h);
    }

    public static void RenderToTextureWindows(
        Texture target, int dst_x, int dst_y, int dst_w, int dst_h,
        Font? font, int fontSize, string text, LanguageType languageType)
    {
        dst_w = Math.Min(dst_w, MostPixels);
        dst_h = Math.Min(dst_h, MostPixels);
        if (dst_w < 1 || dst_h < 1)
            return;
        // A given font becomes the default font of a service made for this call alone, which is
        // why isDefaultFont is true below. The shared Service keeps its own fonts.
        var service = font is null ? Service : new SystemFontService(font);
        Write(service.CreateTextRaster(dst_w, dst_h, fontSize, text, isDefaultFont: true), text, target, dst_x, dst_y, dst_w, dst_h);
        target.Upload();
    }

    static void Write(int[] raster, string text, Texture target, int x, int y, int width, int height)
    {
        // This is checked before the target is changed. A raster that is too long passes, and its
        // surplus is ignored.
        if (raster.Length < width * height)
            throw new InvalidDataException($"The picture of '{text}' has {raster.Length} pixels in place of {width} x {height}.");
        var pixels = new uint[width * height];
        for (var row = 0; row < height; row++)
        {
            // The raster begins with the top row, the block with the bottom one. At height 3, row
            // 0 is therefore read from raster row 2.
            for (var column = 0; column < width; column++)
                pixels[row * width + column] = SwapRedAndBlue((uint)raster[(height - 1 - row) * width + column]);
        }
        target.SetBlock(x, y, width, height, pixels);
    }

    /// <summary>
    /// Alpha and green stay in place, so 0xFF112233 becomes 0xFF332211. A second call restores the
    /// pixel, which is why SystemFontService can use it for the opposite direction.
    /// </summary>
    internal static uint SwapRedAndBlue(uint pixel) => pixel & 0xFF00FF00 | pixel >> 16 & 0xFF | (pixel & 0xFF) << 16;
}
