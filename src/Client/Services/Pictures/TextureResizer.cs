/// <summary>Makes smaller or larger copies of pictures.</summary>
public static class TextureResizer
{
    static readonly Material overSamplingMaterial = new("Copy Resample");

    /// <summary>
    /// Creates a copy in another size. Each pixel is the mean of several samples; loopCount is the number of samples per row and column.
    /// </summary>
    public static Texture Resized(Texture texture, int width, int height, int loopCount)
    {
        overSamplingMaterial.Set("_TilingAndOffset", new Vector4(1, 1, 0, 0));
        overSamplingMaterial.Set("_LoopCount", Math.Max(loopCount, 1));
        var drawn = RenderTexture.Borrow(width, height);
        ImagePasses.Copy(texture, drawn, overSamplingMaterial);
        var copy = new Texture(width, height, texture.Name);
        copy.SetBlock(0, 0, width, height, drawn.Read());
        copy.Upload();
        RenderTexture.Return(drawn);
        return copy;
    }
}
