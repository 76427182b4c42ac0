using System.Collections;
using GELM.Preview;

/// <summary>The face of the own character. It is drawn once for each look, so that it costs no more than a picture.</summary>
public sealed class Portrait : Component
{
    const int Pixels = 232;
    const double Posed = 0.1;

    static readonly PreviewSpace.PreviewSetting face = new()
    {
        defaultCameraPos = new(0, 1.24f, -4), defaultModelAngle = new(0, 205, 0), defaultZoomValue = 0.37f,
    };

    [Bound] RawImage picture = null!;

    SceneObject? _shown;

    protected override void OnUpdate()
    {
        if (PlayerController.inst is not { avatarObject: { } model } || model == _shown || !model.Exists())
            return;
        _shown = model;
        StartTask(Take(PlayerController.inst.avatarDisplay));
    }

    protected override void OnDestroy() => picture.Texture?.Destroy();

    IEnumerator Take(AvatarDisplay look)
    {
        var stage = PreviewSpace.Create("GELM/Preview/AvatarViewer", face);
        var sitter = new SceneObject("Sitter", stage.modelRoot.Object).Add<AvatarPreviewPlayer>();
        var isTaken = false;
        try
        {
            stage.ResetPreviewSpace();
            yield return sitter.DisplayStart(look, stage.previewCamera);
            yield return new Seconds(Posed);
            picture.Texture?.Destroy();
            var texture = new RenderTexture(Pixels, Pixels, "portrait");
            stage.SetRenderTexture(texture);
            (picture.Texture, picture.Enabled, isTaken) = (texture, true, true);
        }
        finally
        {
            // The screen may be hidden before the character has come.
            if (!isTaken)
                _shown = null;
            sitter.DestroyRequest();
            stage.Object.Destroy();
        }
    }
}
