using SkiaSharp;

namespace Morvik;

static class Picture
{
    /// <summary>Writes a texture as a PNG file.</summary>
    public static void Save(Texture texture, string path)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var rows = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        // Files begin with the upper row, textures with the lower one.
        for (var row = 0; row < texture.Height; row++)
            texture.Pixels.AsSpan(row * texture.Width, texture.Width).CopyTo(rows[((texture.Height - 1 - row) * texture.Width)..]);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
