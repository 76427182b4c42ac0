using System.Collections;

namespace GELM.Preview;

/// <summary>Draws the face of a look once, so that it costs no more than a picture.</summary>
public static class FacePicture
{
    const double Posed = 0.1;

    static readonly PreviewSpace.PreviewSetting face = new()
    {
        defaultCameraPos = new(0, 1.24f, -4), defaultModelAngle = new(0, 205, 0), defaultZoomValue = 0.37f,
    };

    /// <summary>Whoever takes the picture destroys it in the end.</summary>
    public static IEnumerator Take(Action<RenderTexture> taken, AvatarDisplay look, int pixels)
    {
        var stage = PreviewSpace.Create("GELM/Preview/AvatarViewer", face);
        var sitter = new SceneObject("Sitter", stage.modelRoot.Object).Add<AvatarPreviewPlayer>();
        try
        {
            stage.ResetPreviewSpace();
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
