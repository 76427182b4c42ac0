namespace Engine;

/// <summary>Adds a glow around the brightest parts of a camera's image.</summary>
public sealed class Bloom : Component, IImageEffect
{
    readonly Material _bright = new("Copy Bright"), _blur = new("Copy Blur"), _add = new("Copy Add");

    /// <summary>Brightness, 0 to 1, above which a part of the image glows.</summary>
    [Bound] public float Threshold = 0.86f;

    [Bound] public float Intensity = 0.35f;

    public void Apply(RenderTexture source, RenderTexture target)
    {
        var device = Graphics.Device!;
        var a = RenderTexture.Borrow(source.Width / 4, source.Height / 4);
        var b = RenderTexture.Borrow(source.Width / 4, source.Height / 4);
        _bright.Set("_Threshold", Threshold);
        device.Copy(source, a, _bright);
        for (var pass = 0; pass < 4; pass++)
        {
            _blur.Set("_Spread", pass + 0.5f);
            device.Copy(a, b, _blur);
            (a, b) = (b, a);
        }
        _add.Set("_Color", Intensity);
        device.Copy(a, target, _add);
        RenderTexture.Return(a);
        RenderTexture.Return(b);
    }
}
