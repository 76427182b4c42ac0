using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Reads picture files and writes drawn pixels to them.</summary>
public static class Picture
{
    /// <summary>The picture in a PNG, JPEG or WebP file, or none when the bytes are no such file or it is larger than textures may be.</summary>
    public static Texture? Read(byte[] file, string name = "")
    {
        const int largestSide = 4096;
        using var codec = SKCodec.Create(new SKMemoryStream(file));
        if (codec is null || codec.Info.Width > largestSide || codec.Info.Height > largestSide)
            return null;
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(info);
        if (codec.GetPixels(info, bitmap.GetPixels()) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
            return null;
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var texture = new Texture(info.Width, info.Height, name);
        for (var y = 0; y < info.Height; y++)
            texture.SetBlock(0, info.Height - 1 - y, info.Width, 1, pixels.Slice(y * info.Width, info.Width));
        texture.Upload();
        return texture;
    }

    /// <summary>Saves rows of pixels, the bottom one first, as a PNG without transparency.</summary>
    public static void Save(string file, uint[] pixels, int width, int height)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, Write(pixels, width, height, SKAlphaType.Opaque));
    }

    /// <summary>The bytes of a PNG file with this picture.</summary>
    public static byte[] Write(Texture picture) => Write(picture.Pixels!, picture.Width, picture.Height, SKAlphaType.Unpremul);

    static unsafe byte[] Write(uint[] pixels, int width, int height, SKAlphaType alpha)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, alpha));
        for (var row = 0; row < height; row++)
            pixels.AsSpan(row * width, width).CopyTo(new((byte*)bitmap.GetPixels() + (height - 1 - row) * bitmap.RowBytes, width));
        using var image = SKImage.FromBitmap(bitmap);
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
