namespace GELM.Preview;

/// <summary>Scenery of a preview stage, such as the ground below the character.</summary>
public sealed class PreviewScenery : Component
{
    [Bound] string modelPath = "";

    protected override void OnCreate() => AssetBundleManager.instance.LoadAssetBundleObject((_, asset) =>
    {
        if (!this.Exists() || asset is not SceneObject model)
            return;
        var own = model.Clone(Object);
        if (PreviewSpace.needsDaylight)
            AvatarUtil.SetPreviewShader(own);
        CommonApiBase.SetLayer(Transform, MorvikLayerMask.inst.PREVIEW);
    }, modelPath);
}
