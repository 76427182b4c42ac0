using System.Collections;

namespace GELM.Preview;

// Brings a model by its path.
public class PreviewStarterAssetBundle : IPreviewStarter
{
    private string m_resource_path = "";
    private bool m_change_preview_shader = true;

    public string resource_path { set => m_resource_path = value; }

    // Furniture looks as it does in its room.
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
            AvatarUtil.SetPreviewShader(model);
        dst(model);
    }
}
