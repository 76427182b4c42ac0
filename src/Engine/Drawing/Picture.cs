using SkiaSharp;

namespace Engine;

/// <summary>Writes drawn pixels to picture files.</summary>
public static class Picture
{
    /// <summary>Saves rows of pixels, the bottom one first, as a PNG without transparency.</summary>
    public static unsafe void Save(string file, uint[] pixels, int width, int height)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        for (var row = 0; row < height; row++)
            pixels.AsSpan(row * width, width).CopyTo(new((byte*)bitmap.GetPixels() + (height - 1 - row) * bitmap.RowBytes, width));
        using var image = SKImage.FromBitmap(bitmap);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }
}
