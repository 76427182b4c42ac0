/*
 * Copies the area of a texture that a sprite covers into a new texture.
 */
namespace KilnEngineExtension.Sprite;

public static class Extension
{
    public static Texture ToRawImage(this Engine.Sprite sprite)
    {
        var source = sprite.Texture;
        if (source.Pixels is null)
            throw new InvalidOperationException($"Sprite '{sprite.Name}' cannot be copied: its texture '{source.Name}' keeps no pixels.");

        var x = (int)sprite.Corner.X;
        var y = (int)sprite.Corner.Y;
        var image = new Texture((int)sprite.Size.X, (int)sprite.Size.Y, sprite.Name);
        // Rows of the area are not adjacent in the source. With a width of 100 and the corner at
        // (10, 20), they start at 2010, 2110 and so on.
        for (var row = 0; row < image.Height; row++)
            image.SetBlock(0, row, image.Width, 1, source.Pixels.AsSpan((y + row) * source.Width + x, image.Width));
        image.Upload();
        return image;
    }
}
