/*
 * Variants of the character preview that differ in their stage and in the kind of player component
 * that animates the character. Each overrides CheckPreviewObj, which the base class calls before
 * it displays an appearance, so the right component exists by then.
 */
namespace GELM.Preview;

/// <summary>Preview of a character on the screens where characters are created and chosen.</summary>
public sealed class CharaSelectAvatarViewer() : AvatarViewer(new()
{
    enableZoom = false, enableMove = false, orthographic = false,
    defaultModelAngle = new(0, 195, 0), defaultCameraPos = new(0, 0, -5),
    defaultZoomValue = 45, cameraZoomInMax = 45, cameraZoomOutMax = 45, cameraMoveUpMax = 0, cameraMoveDownMax = 0,
})
{
    protected override string spacePath => "GELM/Preview/AvatarViewerCharaSelect";

    protected override void CheckPreviewObj()
    {
        CheckPreviewObj<StandbyAvatarPreviewPlayer>();
        // Runs on every check, also when the player already exists, and relies on the line above
        // having created it.
        PreviewPlayer!.CastShadow();
    }
}

public sealed class StandbyAvatarViewer : AvatarViewer
{
    protected override void CheckPreviewObj() => CheckPreviewObj<StandbyAvatarPreviewPlayer>();
}

public sealed class SkillAvatarViewer : AvatarViewer
{
    protected override string spacePath => "GELM/Preview/AvatarViewerWithBackGround";

    /// <summary>
    /// Null until the first preview has started, and again after the model is destroyed.
    /// </summary>
    public SkillAvatarPreviewPlayer? skillPreviewObj => PreviewPlayer as SkillAvatarPreviewPlayer;

    public AudioListener? defaultAudioListener { get; set; }

    public bool isAttacking => skillPreviewObj is { isAttacking: true };

    protected override void CheckPreviewObj() => CheckPreviewObj<SkillAvatarPreviewPlayer>();
}
