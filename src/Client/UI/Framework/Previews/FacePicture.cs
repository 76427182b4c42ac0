using System.Collections;

namespace GELM.Preview;

/// <summary>Draws a picture of a character's face into a texture. This is cheaper than drawing the model in every frame.</summary>
public static class FacePicture
{
    const double Posed = 0.1;

    /// <summary>Draws the picture. The caller must destroy the texture.</summary>
    /// <param name="height">Height of the picture's centre above the ground, in metres.</param>
    /// <param name="reach">Visible range above and below the centre, in metres.</param>
    /// <param name="background">Background colour; null leaves the background transparent.</param>
    public static IEnumerator Take(Action<RenderTexture> taken, AvatarDisplay look, int pixels, float height, float reach, Color? background = null)
    {
        var stage = PreviewSpace.Create("GELM/Preview/AvatarViewer",
            new() { defaultCameraPos = new(0, height, -4), defaultModelAngle = new(0, 205, 0), defaultZoomValue = reach });
        var sitter = new SceneObject("Sitter", stage.modelRoot.Object).Add<AvatarPreviewPlayer>();
        try
        {
            stage.ResetPreviewSpace();
            stage.previewCamera.Background = background ?? stage.previewCamera.Background;
            yield return sitter.DisplayStart(look, stage.previewCamera);
            yield return new Seconds(Posed);
            var texture = new RenderTexture(pixels, pixels, "face");
            stage.SetRenderTexture(texture);
            taken(texture);
        }
        finally
        {
            sitter.DestroyRequest();
            stage.Object.Destroy();
        }
    }
}
