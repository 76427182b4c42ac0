using System.Collections;

namespace GELM.Preview;

/// <summary>Draws the face of a look once, so that it costs no more than a picture.</summary>
public static class FacePicture
{
    const double Posed = 0.1;

    /// <summary>The caller destroys the picture in the end.</summary>
    /// <param name="height">Its middle, in metres above the ground.</param>
    /// <param name="reach">How much is seen above and below that.</param>
    /// <param name="background">Without one, what lies behind the picture is seen around the face.</param>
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
