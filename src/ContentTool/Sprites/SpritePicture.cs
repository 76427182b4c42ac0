using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;
using Svg.Skia;

namespace ContentTool.Sprites;

/// <summary>
/// A sprite that has been drawn from a vector picture. Its rows run from top to bottom, and its colours are not premultiplied.
/// </summary>
public sealed class SpritePicture(int width, int height)
{
    public int Width => width;
    public int Height => height;
    public uint[] Pixels { get; } = new uint[width * height];

    /// <summary>
    /// Draws an SVG file at each scale, after replacing colours as given in "old>new old>new". Returns an empty list if the file is not a
    /// picture.
    /// </summary>
    public static SpritePicture[] Draw(string file, float[] scales, string colors)
    {
        var text = new StringBuilder(File.ReadAllText(file));
        foreach (var pair in colors.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            text.Replace(pair[..pair.IndexOf('>')], pair[(pair.IndexOf('>') + 1)..]);
        using var svg = new SKSvg();
        return svg.FromSvg(text.ToString()) is { } drawing && !drawing.CullRect.IsEmpty ? Array.ConvertAll(scales, scale => Draw(drawing, scale)) : [];
    }

    static SpritePicture Draw(SKPicture drawing, float scale)
    {
        var picture = new SpritePicture((int)MathF.Ceiling(drawing.CullRect.Width * scale), (int)MathF.Ceiling(drawing.CullRect.Height * scale));
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(scale);
        surface.Canvas.DrawPicture(drawing);
        using var image = surface.Snapshot();
        var straight = info.WithAlphaType(SKAlphaType.Unpremul);
        var pinned = GCHandle.Alloc(picture.Pixels, GCHandleType.Pinned);
        image.ReadPixels(straight, pinned.AddrOfPinnedObject(), straight.RowBytes, 0, 0);
        pinned.Free();
        picture.SpreadColors();
        return picture;
    }

    public static SpritePicture White(int side)
    {
        var picture = new SpritePicture(side, side);
        Array.Fill(picture.Pixels, uint.MaxValue);
        return picture;
    }

    /// <summary>
    /// Gives transparent pixels the colour of their neighbours. Smooth scaling mixes them in, and black ones would leave a dark edge.
    /// </summary>
    void SpreadColors()
    {
        var source = (uint[])Pixels.Clone();
        for (var i = 0; i < source.Length; i++)
        {
            if (source[i] >> 24 != 0)
                continue;
            var x = i % width;
            var y = i / width;
            uint red = 0, green = 0, blue = 0, count = 0;
            for (var near = Math.Max(0, y - 1); near <= Math.Min(height - 1, y + 1); near++)
            {
                for (var beside = Math.Max(0, x - 1); beside <= Math.Min(width - 1, x + 1); beside++)
                {
                    var pixel = source[near * width + beside];
                    if (pixel >> 24 == 0)
                        continue;
                    red = red + (pixel & 255);
                    green = green + (pixel >> 8 & 255);
                    blue = blue + (pixel >> 16 & 255);
                    count = count + 1;
                }
            }
            if (count > 0)
                Pixels[i] = red / count | green / count << 8 | blue / count << 16;
        }
    }
}
