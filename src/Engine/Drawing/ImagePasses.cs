namespace Engine;

/// <summary>A component on a camera that changes the camera's finished image.</summary>
public interface IImageEffect
{
    /// <summary>Draws the changed image on the target, which already holds the same image as the source.</summary>
    void Apply(RenderTexture source, RenderTexture target);
}

/// <summary>Operations on whole images, such as copying and blurring.</summary>
public static class ImagePasses
{
    static readonly Material BlurPass = new("Copy Blur"), TintPass = new("Copy Tint");

    /// <summary>
    /// Draws an image on a texture, or on the screen, with a material. If there is no source, the screen's current image is used.
    /// </summary>
    public static void Copy(Texture? source, RenderTexture? target, Material? material = null) => Graphics.Device?.Copy(source, target, material);

    /// <summary>Draws a blurred and tinted copy of an image on a texture, or on the screen.</summary>
    public static void Blur(Texture source, RenderTexture? target, int passes = 3, float spread = 0.6f, Color? tint = null)
    {
        if (Graphics.Device is not { } device)
            return;
        var small = RenderTexture.Borrow(source.Width / 4, source.Height / 4);
        BlurPass.Set("_Spread", 1);
        device.Copy(source, small, BlurPass);
        for (var i = 0; i < passes; i++)
        {
            var next = RenderTexture.Borrow(small.Width, small.Height);
            BlurPass.Set("_Spread", spread * i + 0.5f);
            device.Copy(small, next, BlurPass);
            RenderTexture.Return(small);
            small = next;
        }
        TintPass.Set("_Color", tint ?? Color.White);
        device.Copy(small, target, TintPass);
        RenderTexture.Return(small);
    }

    /// <summary>Returns a copy of the screen, blurred and tinted. To be called at the end of a frame.</summary>
    public static RenderTexture CaptureScreen(int blurPasses = 0, Color? tint = null)
    {
        var (width, height) = Graphics.Device?.Size ?? (Screen.Main.Width, Screen.Main.Height);
        var picture = new RenderTexture(width, height, "capture", hasDepth: false);
        Copy(null, picture);
        if (blurPasses > 0 || tint is not null)
            Blur(picture, picture, blurPasses, tint: tint);
        return picture;
    }

    internal static void Run(Camera camera, RenderTexture picture)
    {
        for (var i = 0; i < camera.Object.Components.Count; i++)
        {
            if (camera.Object.Components[i] is not (IImageEffect effect and Component { IsActive: true }))
                continue;
            var before = RenderTexture.Borrow(picture.Width, picture.Height);
            Graphics.Device!.Copy(picture, before);
            effect.Apply(before, picture);
            RenderTexture.Return(before);
        }
    }
}
