using System.Collections;

namespace GELM.Preview;

/// <summary>Loads a model for a preview from the asset bundle at a path.</summary>
public class PreviewStarterAssetBundle : IPreviewStarter
{
    string m_resource_path = "";
    bool m_change_preview_shader = true;

    public string resource_path { set => m_resource_path = value; }

    /// <summary>Whether the model gets a special shader for previews. Furniture keeps its normal shader.</summary>
    public bool change_preview_shader { set => m_change_preview_shader = value; }

    public virtual PreviewSettingElement? previewSettingElement { get; set; }

    public virtual IEnumerator PreviewStartTask(Action<SceneObject> dst, ModelViewer viewer, Camera camera)
    {
        SceneObject? loaded = null;
        yield return AssetBundleManager.instance.LoadAssetBundleObject((_, asset) => loaded = asset as SceneObject, m_resource_path);
        if (loaded is null || !viewer.Exists() || viewer.currentPreviewStarter != this)
            yield break;
        var model = loaded.Clone();
        AvatarUtil.SetBillBoardCamera(camera, model);
        CommonApiBase.SetLayer(model.Transform, MorvikLayerMask.inst.PREVIEW);
        if (m_change_preview_shader)
            CommonApi.ChangePreviewShader(model);
        dst(model);
    }
}
