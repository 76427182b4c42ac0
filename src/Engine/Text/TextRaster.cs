using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Draws whole texts as pixels, for textures that contain a fixed text.</summary>
public static class TextRaster
{
    /// <summary>Width of a text on one line, in pixels.</summary>
    public static float Measure(string text, in TextSettings settings)
    {
        var layout = new TextLayout();
        layout.Lay(text, settings, new(float.PositiveInfinity));
        return layout.Extent.X;
    }

    /// <summary>Draws a text into a box and returns its pixels, beginning with the bottom row. The colours are not premultiplied.</summary>
    public static uint[] Draw(string text, in TextSettings settings, int width, int height, Color color)
    {
        var layout = new TextLayout();
        layout.Lay(text, settings, new(width, height));
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear();
        foreach (ref readonly var glyph in layout.Glyphs)
        {
            var style = layout.StyleOf(glyph);
            var font = GlyphPainter.Prepare(glyph.Face, layout.SizeOf(glyph), style.IsItalic);
            paint.ColorF = (style.Color ?? color) is var c ? new(c.R, c.G, c.B, c.A) : default;
            using var blob = SKTextBlob.Create(MemoryMarshal.AsBytes([glyph.Id]), SKTextEncoding.GlyphId, font);
            canvas.DrawText(blob, glyph.X, height - glyph.Y, paint);
        }
        var pixels = new uint[width * height];
        var row = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
                pixels[(height - 1 - y) * width + x] = Unmultiply(row[y * width + x]);
        }
        return pixels;
    }

    static uint Unmultiply(uint pixel)
    {
        var alpha = pixel >> 24;
        if (alpha is 0 or 255)
            return pixel;
        uint Part(int shift) => Math.Min(255, ((pixel >> shift & 255) * 255 + alpha / 2) / alpha) << shift;
        return Part(0) | Part(8) | Part(16) | alpha << 24;
    }
}
