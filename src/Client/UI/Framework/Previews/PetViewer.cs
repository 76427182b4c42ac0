/*
 * Loads a pet's model asynchronously and shows it on its own stage, with camera values converted
 * from the pet's table entry. PreviewStart runs PreviewStartTask on the shared coroutine manager;
 * the task removes the old model, sets up the camera, loads the asset and then adapts the view to
 * the model. The task block lets only one load run at a time, and the model and its animator are
 * cleared together.
 */
using System.Collections;

namespace GELM.Preview;

/// <summary>Preview of a pet. The size comes from the pet's table entry.</summary>
public class PetViewer() : BaseViewer(new()
{
    enableLight = false, enableMove = false, defaultCameraPos = new(0, 1.3f, -3), defaultModelAngle = new(0, 200, 0),
    defaultZoomValue = 1, cameraZoomInMax = 0.5f, cameraZoomOutMax = 2,
})
{
    // Factors that convert the camera values in the table entries of pets, which were written for another scale.
    const float CAMERA_SCALE_FIX = 1f / 600, CAMERA_SIZE_FIX = 1f / 3, ZOOMIN_COEFFICIENT = 0.5f, ZOOMOUT_COEFFICIENT = 2;

    readonly TaskBlockGroup taskBlock = new();

    protected override string spacePath => "GELM/Preview/PetViewer";

    public Animator? animCom { get; private set; }

    public virtual void EmptyPreviewStart()
    {
        DestroyModel();
        ShowStage();
    }

    public virtual TaskHandle PreviewStart(int petNo) => PreviewStart(GlobalResources.instance.petsData.Find(petNo));

    /// <summary>Loads and shows a pet. The coroutine does not belong to the window, so it continues if the window is hidden.</summary>
    public virtual TaskHandle PreviewStart(PetsElement? petsElement) => CoroutineManager.Shared.StartTask(PreviewStartTask(petsElement));

    public void PreviewEnd() => DestroyModel();

    protected virtual IEnumerator PreviewStartTask(PetsElement? pet)
    {
        // Without this wait, two overlapping loads could each add a model, and only the later one
        // would be remembered and destroyed.
        while (taskBlock.isBlocking)
            yield return null;
        using var block = taskBlock.Block();
        // The viewer may have been destroyed during the wait, since the coroutine does not stop
        // with it. The same check follows the loading.
        if (!this.Exists())
            yield break;
        DestroyModel();
        // A null pet just leaves the stage without a model.
        if (pet is null)
            yield break;
        // Without a table row, the current settings stay, including those of a pet shown earlier.
        if (GlobalResources.instance.previewSettingData.Find(pet.preview_setting) is { } row)
            Take(row);
        ShowStage();

        SceneObject? loaded = null;
        var suffix = SceneManager.inst.Exists() ? SceneManager.inst.graphicConfig.LowPetSuffix : "";
        yield return AssetBundleManager.instance.LoadAssetBundleObject((_, asset) => loaded = asset as SceneObject, pet.FullModelPath + suffix);
        if (loaded is null || !this.Exists())
            yield break;
        // ShowWhole also stores the clone in previewModelObj, which the following steps use.
        ShowWhole(loaded.Clone(space.modelRoot.Object));
        animCom = previewModelObj!.GetBelow<Animator>();
        CommonApiBase.SetLayer(previewModelObj.Transform, MorvikLayerMask.inst.PREVIEW);
        ShaderChange();
    }

    protected virtual void ShaderChange() => AvatarUtil.SetPreviewShader(previewModelObj!);

    protected override void OnDestroy()
    {
        DestroyModel();
        base.OnDestroy();
    }

    void Take(PreviewSettingElement row)
    {
        previewSetting.Take(row);
        // An orthographic view_size of 600 gives 600 * 0.01 / 3 = 2, with zoom limits of 1 and 4.
        // For a perspective camera the value is used unscaled.
        var size = row.is_orthographic ? row.view_size * 0.01f * CAMERA_SIZE_FIX : row.view_size;
        previewSetting.enableZoom = true;
        previewSetting.defaultCameraPos = row.camera_position * CAMERA_SCALE_FIX;
        previewSetting.defaultZoomValue = size;
        previewSetting.cameraZoomInMax = size * ZOOMIN_COEFFICIENT;
        previewSetting.cameraZoomOutMax = size * ZOOMOUT_COEFFICIENT;
    }

    void ShowStage()
    {
        space.SetPreviewSetting(previewSetting);
        space.ResetPreviewSpace();
    }

    void DestroyModel()
    {
        if (previewModelObj.Exists())
        {
            // Must come before Destroy, while the model still exists.
            AvatarUtil.UnloadAvatar(previewModelObj);
            previewModelObj.Destroy();
        }
        previewModelObj = null;
        animCom = null;
    }
}
