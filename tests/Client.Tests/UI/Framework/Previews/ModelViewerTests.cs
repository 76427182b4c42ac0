/*
 * Opens the item, pet and room viewers in a small window and checks the model, camera and settings
 * they end up with. The constructor builds a Wardrobe, whose model files the viewers load, and
 * registers one preview setting under id 7. Open adds the RawImage and PreviewPanel to the window
 * before the viewer itself. Models load over several frames, so tests that look at a model call
 * Step first.
 */
using GELM.Preview;

public sealed class ModelViewerTests : WindowTest
{
    readonly Wardrobe _wardrobe;

    public ModelViewerTests()
    {
        _wardrobe = new();
        // The pet test expects the camera position 0, 600, -1800 to arrive as 0, 1, -3, that is
        // divided by 600. ModelViewer takes view_size 300 directly as its orthographic size.
        GlobalResources.instance.previewSettingData.Fill(
            new PreviewSettingElement { id = 7, is_orthographic = true, view_size = 300, camera_position = new(0, 600, -1800), DollyInLimit = 3, DollyOutLimit = 3 });
    }

    public override void Dispose()
    {
        // The base class cleans up while the setting and the model files still exist.
        base.Dispose();
        GlobalResources.instance.previewSettingData.Clear();
        _wardrobe.Dispose();
    }

    static T Open<T>(float width = 400) where T : BaseViewer, new()
    {
        var window = new SceneObject("window", Ui.GetLayer(CanvasManager.Layer.SceneUI), isUi: true);
        window.Rect.SizeDelta = new(width, 200);
        window.Add<RawImage>();
        window.Add<PreviewPanel>();
        return window.Add<T>();
    }

    [Fact]
    public void PreviewShowsOnlyLastRequestedModel()
    {
        var viewer = Open<ModelViewer>();
        var first = new SlowStarter();
        var second = new PreviewStarterAssetBundle { resource_path = "item/4", previewSettingElement = GlobalResources.instance.previewSettingData.Find(7) };
        viewer.PreviewStart(first);
        viewer.PreviewStart(second);
        // Five frames last about 0.083 seconds, so the first starter's wait of 0.03 seconds ends
        // while the second model is already requested.
        Step(5);
        // The name is the end of item/4. A late result of the first starter would show up as 5.
        Assert.Equal(("4", MorvikLayerMask.inst.PREVIEW), (viewer.previewModelObj!.Name, viewer.previewModelObj.Layer));
        Assert.Single(viewer.space.modelRoot.Object.Children);
        Assert.Equal((300f, false), (viewer.space.previewCamera.OrthographicSize, viewer.previewSetting.enableZoom));
        viewer.Clear();
        Step();
        Assert.Empty(viewer.space.modelRoot.Object.Children);
    }

    [Fact]
    public void PetPreviewUsesItsConfiguredSize()
    {
        var viewer = Open<PetViewer>();
        viewer.PreviewStart(new PetsElement { model_path = "lint", preview_setting = 7 });
        var task = viewer.PreviewStart(new PetsElement { model_path = "lint", preview_setting = 7 });
        Step(3);
        var setting = viewer.previewSetting;
        Assert.Equal((true, new Vector3(0, 1, -3)), (task.Succeeded, setting.defaultCameraPos));
        Assert.Equal((1f, 0.5f, 2f, true), (setting.defaultZoomValue, setting.cameraZoomInMax, setting.cameraZoomOutMax, setting.enableZoom));
        Assert.Single(viewer.space.modelRoot.Object.Children);
        // A request to a destroyed viewer must still finish its task and must not leave a preview
        // stage behind.
        viewer.Object.Destroy();
        task = viewer.PreviewStart(new PetsElement { model_path = "lint" });
        Step(3);
        Assert.True(task.Succeeded);
        Assert.Null(Scenes.FindComponent<PreviewSpace>());
    }

    [Fact]
    public void WidePetFitsIntoNarrowPreview()
    {
        var viewer = Open<PetViewer>(width: 100);
        viewer.PreviewStart(new PetsElement { model_path = "lint", preview_setting = 7 });
        Step(3);
        var span = viewer.previewModelObj!.GetBelow<MeshRenderer>()!.Mesh!.Radius;
        // Half the visible height times the ratio 100 to 200 gives half the visible width. It has
        // to hold the mesh radius with at most 30 percent to spare.
        Assert.InRange(viewer.space.previewCamera.OrthographicSize * 100 / 200, span, span * 1.3f);
    }

    [Fact]
    public void RoomPreviewUsesConfiguredCamera()
    {
        var viewer = Open<RoomViewer>();
        viewer.PreviewStart(new FurniturePlacementElement { camera_position = new(0, 5, -10), camera_rotate_x = 12 });
        var camera = viewer.space.previewCamera;
        Assert.Equal((new Vector3(0, 5, -10), 60f), (camera.Transform.Position, camera.FieldOfView));
        Assert.Equal(12, camera.Transform.LocalAngles.X, 0.01f);
        Assert.Equal(0, camera.Transform.LocalAngles.Y, 0.01f);
    }

    sealed class SlowStarter : PreviewStarterAssetBundle
    {
        public override System.Collections.IEnumerator PreviewStartTask(Action<SceneObject> dst, ModelViewer viewer, Camera camera)
        {
            yield return new Seconds(0.03);
            // The path is set after the wait and names a model that exists, so this request could
            // really load if it were not replaced.
            resource_path = "item/5";
            yield return base.PreviewStartTask(dst, viewer, camera);
        }
    }
}
