/*
 * Turns one glyph, described by a key, into white pixels whose alpha is the glyph's coverage.
 * Paint measures the glyph with a font from Prepare, lets Reserve enlarge the shared buffers,
 * draws into the alpha bitmap and copies the result out. Font, paints, bitmap and pixel array are
 * reused, so calls must not overlap, and the returned span holds its image only until the next
 * Paint.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Draws the images of single glyphs, in white.</summary>
static class GlyphPainter
{
    const float Slant = -0.2f;

    static readonly SKPaint Fill = new() { IsAntialias = true, Color = SKColors.White };
    static readonly SKPaint Stroke = new() { IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };
    static SKBitmap _canvas = new(new SKImageInfo(64, 64, SKColorType.Alpha8, SKAlphaType.Premul));
    static uint[] _pixels = new uint[64 * 64];

    /// <summary>
    /// Returns the pixels of a glyph, beginning with the bottom row. The offset is that of the image's lower left corner from the glyph's
    /// origin.
    /// </summary>
    public static ReadOnlySpan<uint> Paint(in GlyphKey key, out Vector2 offset, out int width, out int height)
    {
        ReadOnlySpan<ushort> glyph = [key.Id];
        var font = Prepare(key.Face, key.Size / 4f, key.IsSlanted);
        var paint = key.Outline > 0 ? Stroke : Fill;
        // The key's outline is in quarter pixels, and half of a stroke lies inside the edge: 8
        // means 2 pixels outside, so a stroke of 4. This must precede measuring, because the
        // bounds include the stroke.
        Stroke.StrokeWidth = key.Outline / 2f;
        font.MeasureText(glyph, out var bounds, paint);
        if (bounds.IsEmpty)
        {
            offset = default;
            width = 0;
            height = 0;
            return default;
        }
        var shift = key.Shift / 4f;
        var left = (int)MathF.Floor(bounds.Left) - 1;
        var top = (int)MathF.Floor(bounds.Top) - 1;
        width = (int)MathF.Ceiling(bounds.Right + shift) + 1 - left;
        height = (int)MathF.Ceiling(bounds.Bottom) + 1 - top;
        // Skia's y axis points down, the offset's up: with top -11 and height 14, the image ends 3
        // below the baseline, giving -3.
        offset = new(left, -(top + height));
        Reserve(width, height);
        using (var canvas = new SKCanvas(_canvas))
        using (var blob = SKTextBlob.Create(MemoryMarshal.AsBytes(glyph), SKTextEncoding.GlyphId, font))
        {
            canvas.Clear();
            canvas.DrawText(blob, shift - left, -top, paint);
        }
        var alphas = _canvas.GetPixelSpan();
        for (var y = 0; y < height; y++)
        {
            // The bitmap can be wider than the glyph, so its rows are RowBytes apart, while the
            // result is packed by width.
            var row = alphas.Slice((height - 1 - y) * _canvas.RowBytes, width);
            for (var x = 0; x < width; x++)
                _pixels[y * width + x] = (uint)row[x] << 24 | 0xFFFFFF;
        }
        return _pixels.AsSpan(0, width * height);
    }

    /// <summary>Returns a font face as an object of the drawing library, with a size in pixels.</summary>
    public static SKFont Prepare(byte face, float size, bool isSlanted)
    {
        var font = Fonts.Get(face).Drawer;
        font.Size = size;
        font.SkewX = isSlanted ? Slant : 0;
        return font;
    }

    static void Reserve(int width, int height)
    {
        if (width <= _canvas.Width && height <= _canvas.Height)
            return;
        // Neither side ever shrinks: a 100 x 20 glyph turns 64 x 64 into 100 x 64.
        var wide = Math.Max(width, _canvas.Width);
        var high = Math.Max(height, _canvas.Height);
        _canvas.Dispose();
        _canvas = new(new SKImageInfo(wide, high, SKColorType.Alpha8, SKAlphaType.Premul));
        _pixels = new uint[wide * high];
    }
}
