using SkiaSharp;

namespace Engine;

/// <summary>Reads image files, and writes drawn pixels as PNG files.</summary>
public static class Picture
{
    const int LargestSide = 4096, MostPixels = 100_000_000;

    static readonly Dictionary<string, WeakReference<Texture>> Found = [];

    /// <summary>Whether the bytes begin like an image file that the game can show.</summary>
    public static bool IsPicture(byte[] file)
    {
        using var codec = Open(file);
        return codec is not null;
    }

    /// <summary>
    /// Reads a PNG, JPEG or WebP file. Returns null if the bytes are damaged or in another format, or if the image is larger than a texture
    /// can be.
    /// </summary>
    public static Texture? Read(byte[] file, string name = "")
    {
        using var codec = Open(file);
        return codec is not null && ReadPixels(codec) is { } pixels ? new(codec.Info.Width, pixels, name) : null;
    }

    /// <summary>
    /// Returns the texture for an image that is installed with the program. All users share it. It is decoded on a background thread, and
    /// only the drawing device keeps its pixels.
    /// </summary>
    public static Texture? Find(string path)
    {
        if (Found.TryGetValue(path, out var known) && known.TryGetTarget(out var shared) && !shared.IsDestroyed)
            return shared;
        using var codec = Open();
        if (codec is null)
            return null;
        var picture = new TexturePage(codec.Info.Width, codec.Info.Height, path, Unpack);
        picture.Prepare();
        Found[path] = new(picture);
        return picture;

        SKCodec? Open() => ProgramFiles.Read(path) is { } file ? Picture.Open(file) : null;

        uint[] Unpack()
        {
            using var packed = Open();
            return packed is null ? [] : ReadPixels(packed, SKAlphaType.Premul) ?? [];
        }
    }

    static SKCodec? Open(byte[] file)
    {
        var codec = SKCodec.Create(new SKMemoryStream(file));
        if (codec is null || codec.Info.Width <= LargestSide && codec.Info.Height <= LargestSide)
            return codec;
        codec.Dispose();
        return null;
    }

    /// <summary>Returns the pixels of an opened image file, beginning with the bottom row; null if the file is damaged.</summary>
    internal static unsafe uint[]? ReadPixels(SKCodec codec, SKAlphaType alpha = SKAlphaType.Unpremul)
    {
        var width = codec.Info.Width;
        var height = codec.Info.Height;
        var pixels = new uint[width * height];
        fixed (uint* first = pixels)
        {
            var result = codec.GetPixels(new(width, height, SKColorType.Rgba8888, alpha), (nint)first);
            if (result is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                return null;
        }
        var row = new uint[width];
        for (int y = 0, last = height - 1; y < last; y++, last--)
        {
            var upper = pixels.AsSpan(y * width, width);
            var lower = pixels.AsSpan(last * width, width);
            upper.CopyTo(row);
            lower.CopyTo(upper);
            row.CopyTo(lower);
        }
        return pixels;
    }

    /// <summary>
    /// Reads a photo, turns it upright and, if needed, scales it down to the greatest size of a texture. Returns null if the bytes are not
    /// an image, or if the image is larger than any camera can take.
    /// </summary>
    public static unsafe Texture? ReadPhoto(byte[] file, string name = "")
    {
        using var codec = SKCodec.Create(new SKMemoryStream(file));
        if (codec is null)
            return null;
        var scale = Math.Min(1, LargestSide / (float)Math.Max(codec.Info.Width, codec.Info.Height));
        // Scales the image down while it is decoded, which saves memory. Most formats support this.
        var read = codec.GetScaledDimensions(scale);
        if ((long)read.Width * read.Height > MostPixels)
            return null;
        using var photo = new SKBitmap(new SKImageInfo(read.Width, read.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        if (codec.GetPixels(photo.Info, photo.GetPixels()) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
            return null;

        var (width, height) = (Math.Max(1, (int)(codec.Info.Width * scale)), Math.Max(1, (int)(codec.Info.Height * scale)));
        var isOnItsSide = codec.EncodedOrigin >= SKEncodedOrigin.LeftTop;
        var upright = new SKImageInfo(isOnItsSide ? height : width, isOnItsSide ? width : height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(upright);
        // Turns the image upside down, because textures begin with the bottom row.
        surface.Canvas.Translate(0, upright.Height);
        surface.Canvas.Scale(1, -1);
        surface.Canvas.Concat(codec.EncodedOrigin switch
        {
            SKEncodedOrigin.TopRight => new(-1, 0, width, 0, 1, 0, 0, 0, 1),
            SKEncodedOrigin.BottomRight => new(-1, 0, width, 0, -1, height, 0, 0, 1),
            SKEncodedOrigin.BottomLeft => new(1, 0, 0, 0, -1, height, 0, 0, 1),
            SKEncodedOrigin.LeftTop => new(0, 1, 0, 1, 0, 0, 0, 0, 1),
            SKEncodedOrigin.RightTop => new(0, -1, height, 1, 0, 0, 0, 0, 1),
            SKEncodedOrigin.RightBottom => new(0, -1, height, -1, 0, width, 0, 0, 1),
            SKEncodedOrigin.LeftBottom => new(0, 1, 0, -1, 0, width, 0, 0, 1),
            _ => SKMatrix.Identity,
        });
        using var image = SKImage.FromBitmap(photo);
        surface.Canvas.DrawImage(image, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        var pixels = new uint[upright.Width * upright.Height];
        fixed (uint* first = pixels)
            surface.ReadPixels(upright.WithAlphaType(SKAlphaType.Unpremul), (nint)first, upright.RowBytes, 0, 0);
        return new(upright.Width, pixels, name);
    }

    /// <summary>Saves rows of pixels, beginning with the bottom one, as a PNG file without transparency.</summary>
    public static void Save(string file, uint[] pixels, int width, int height)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, Write(pixels, width, height, SKAlphaType.Opaque));
    }

    /// <summary>Converts a texture to the bytes of a PNG file.</summary>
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
