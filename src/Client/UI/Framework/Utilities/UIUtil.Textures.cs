using System.Diagnostics.CodeAnalysis;

public static partial class UIUtil
{
    public static void ResizeTexture(Texture texture, int width, int height) => texture.Resample(width, height);

    public static Texture CopyTexture(Texture texture)
    {
        var copy = new Texture(texture.Width, texture.Height, texture.Name);
        copy.SetBlock(0, 0, texture.Width, texture.Height, texture.Pixels ?? (texture as RenderTexture)?.Read());
        copy.Upload();
        return copy;
    }

    [return: NotNullIfNotNull(nameof(texture))]
    public static Engine.Sprite? GenerateSprite(Texture? texture) =>
        texture is null ? null : new(texture, texture.Name, 0, 0, texture.Width, texture.Height);

    /// <summary>
    /// Reads a PNG picture. Returns null if the data is invalid, which is possible because pictures come from servers and other players.
    /// </summary>
    public static Texture? ReadPNG(byte[]? pngData) => pngData is null ? null : Picture.Read(pngData);
}
