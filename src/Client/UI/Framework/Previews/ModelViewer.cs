namespace GELM.Preview;

/// <summary>Loads the model that a viewer shows.</summary>
public interface IPreviewStarter
{
    System.Collections.IEnumerator PreviewStartTask(Action<SceneObject> dst, ModelViewer viewer, Camera camera);

    PreviewSettingElement? previewSettingElement { get; }
}

/// <summary>Preview of a single model, such as furniture, a guardian or a monster.</summary>
public sealed class ModelViewer() : BaseViewer(new()
{
    defaultCameraPos = new(0, 1.3f, -3), defaultModelAngle = default, defaultZoomValue = 1,
    cameraZoomInMax = 0.5f, cameraZoomOutMax = 2,
})
{
    protected override string spacePath => "GELM/Preview/FurnitureViewer";

    /// <summary>
    /// The loader of the current model. If an earlier loader finishes only after it was replaced, its model is discarded.
    /// </summary>
    public IPreviewStarter? currentPreviewStarter { get; private set; }

    public void PreviewStart(IPreviewStarter starter)
    {
        Clear();
        currentPreviewStarter = starter;
        if (starter.previewSettingElement is { } row)
            previewSetting.Take(row);
        space.SetPreviewSetting(previewSetting);
        space.ResetPreviewSpace();
        CoroutineManager.Shared.StartTask(starter.PreviewStartTask(model =>
        {
            model.SetParent(space.modelRoot.Object, keepWorld: false);
            ShowWhole(model);
        }, this, space.previewCamera));
    }

    public void Clear()
    {
        if (previewModelObj.Exists())
        {
            AvatarUtil.UnloadAvatar(previewModelObj);
            previewModelObj.Destroy();
        }
        previewModelObj = null;
        currentPreviewStarter = null;
    }

    protected override void OnDestroy()
    {
        Clear();
        base.OnDestroy();
    }
}
