using SkiaSharp;

namespace Engine.Tests.Drawing;

public class PictureTests
{
    const int Width = 64, Height = 32;

    static readonly SKColor[] Corners = [SKColors.Red, SKColors.Lime, SKColors.Blue, SKColors.White];

    // Returns a photo with red and green above blue and white, and with a tag that says how the camera was rotated.
    static byte[] Photo(byte held)
    {
        using var bitmap = new SKBitmap(Width, Height);
        using var canvas = new SKCanvas(bitmap);
        for (var i = 0; i < 4; i++)
        {
            using var paint = new SKPaint { Color = Corners[i] };
            canvas.DrawRect(i % 2 * Width / 2, i / 2 * Height / 2, Width / 2, Height / 2, paint);
        }
        using var file = bitmap.Encode(SKEncodedImageFormat.Jpeg, 100);
        byte[] note =
        [
            0xFF, 0xE1, 0, 34, .. "Exif\0\0"u8, .. "II*\0"u8, 8, 0, 0, 0, 1, 0, 0x12, 1, 3, 0, 1, 0, 0, 0, held, 0, 0, 0, 0, 0, 0, 0,
        ];
        var jpeg = file.ToArray();
        return [.. jpeg[..2], .. note, .. jpeg[2..]];
    }

    static char ColorAt(Texture picture, float x, float y)
    {
        var pixel = picture.Pixels![(int)(y * picture.Height) * picture.Width + (int)(x * picture.Width)];
        return (pixel & 0x808080) switch { 0x80 => 'R', 0x8000 => 'G', 0x800000 => 'B', 0x808080 => 'W', _ => '?' };
    }

    // Each row holds the expected colours of the picture's four quarters, from left to right and top to bottom.
    [Theory]
    [InlineData(1, "RGBW")]
    [InlineData(2, "GRWB")]
    [InlineData(3, "WBGR")]
    [InlineData(4, "BWRG")]
    [InlineData(5, "RBGW")]
    [InlineData(6, "BRWG")]
    [InlineData(7, "WGBR")]
    [InlineData(8, "GWRB")]
    public void PhotoIsRotatedAccordingToCameraOrientation(byte held, string expected)
    {
        var photo = Picture.ReadPhoto(Photo(held))!;
        Assert.Equal(held < 5 ? (Width, Height) : (Height, Width), (photo.Width, photo.Height));
        Assert.Equal(expected, string.Concat(ColorAt(photo, 0.2f, 0.8f), ColorAt(photo, 0.8f, 0.8f), ColorAt(photo, 0.2f, 0.2f), ColorAt(photo, 0.8f, 0.2f)));
    }

    [Fact]
    public void TooLargePhotoIsScaledDown()
    {
        using var bitmap = new SKBitmap(8192, 16);
        bitmap.Erase(SKColors.Lime);
        using var file = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        var photo = Picture.ReadPhoto(file.ToArray())!;
        Assert.Equal((4096, 8, 'G'), (photo.Width, photo.Height, ColorAt(photo, 0.5f, 0.5f)));
        Assert.Null(Picture.ReadPhoto("no picture"u8.ToArray()));
    }
}
