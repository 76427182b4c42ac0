/*
 * Tests the preview stage by itself and together with a PreviewPanel. Stage creates a space,
 * resets it and enables it, and the tests then call Zoom, Move or Rotate and read the camera,
 * pivot and model transforms. The last test drives the same space through mouse input on a window,
 * where the panel supplies the render texture and passes on the drag.
 */
using GELM.Preview;

public class PreviewSpaceTests : WindowTest
{
    /// <summary>
    /// The tests share this instance, so a test that needs other values creates its own setting.
    /// </summary>
    static readonly PreviewSpace.PreviewSetting Setting = new();

    static PreviewSpace Stage(PreviewSpace.PreviewSetting? setting = null)
    {
        var space = PreviewSpace.Create("GELM/Preview/AvatarViewer", setting ?? Setting);
        space.ResetPreviewSpace();
        space.enablePreview = true;
        return space;
    }

    [Fact]
    public void PreviewSceneUsesFirstFreePosition()
    {
        var first = Stage();
        var second = Stage();
        Assert.Equal((new Vector3(-3000), new Vector3(-2000, -3000, -3000)), (first.Transform.Position, second.Transform.Position));
        // The second space stays at its place, 1000 further along X, while the place of the
        // destroyed one becomes free for the next space.
        first.Object.Destroy();
        Step();
        Assert.Equal(new(-3000), Stage().Transform.Position);
    }

    /// <summary>
    /// Orthographic zoom changes the size and stops at 0.43 or 2.8. Perspective zoom keeps the
    /// field of view at 30 and moves the camera instead, at most 2 nearer or 1 further away as the
    /// setting allows.
    /// </summary>
    [Theory]
    [InlineData(true, 9, 0.43f, 0)]
    [InlineData(true, -9, 2.8f, 0)]
    [InlineData(false, 9, 30, 2)]
    [InlineData(false, -9, 30, -1)]
    public void PreviewZoomStaysWithinLimits(bool orthographic, float speed, float size, float nearer)
    {
        var setting = orthographic ? Setting : new() { orthographic = false, defaultZoomValue = 30, cameraZoomInMax = 2, cameraZoomOutMax = -1 };
        var space = Stage(setting);
        Step();
        space.Zoom(speed);
        space.Move(-9);
        var camera = space.previewCamera;
        Assert.Equal(size, orthographic ? camera.OrthographicSize : camera.FieldOfView);
        Assert.Equal(setting.defaultCameraPos + new Vector3(0, 1, nearer), camera.Transform.LocalPosition);
        // The pivot scales with the visible area. In perspective the camera distance is the root
        // of 26, from sides 1 and 5, so moving 2 nearer gives 1 - 10 / 26, about 0.62, and moving
        // 1 away gives about 1.19.
        Assert.Equal(orthographic ? size / 1.5f : (MathF.Sqrt(26) - nearer * 5 / MathF.Sqrt(26)) / MathF.Sqrt(26), space.cameraPivot.LocalScale.X, 0.05f);
        space.enablePreview = false;
        space.Zoom(-speed);
        Assert.Equal(setting.defaultCameraPos + new Vector3(0, 1, nearer), camera.Transform.LocalPosition);
    }

    [Fact]
    public void PreviewRotationIsIndependentOfFrameRate()
    {
        Assert.Equal(AngleAfter(1 / 60.0), AngleAfter(0.1), 0.01f);

        // Applies the same rotation after a frame of the given length. The longer frame lasts six
        // times as long, so any scaling by frame time would show in the angle.
        static float AngleAfter(double frame)
        {
            var space = Stage();
            GameLoop.Step(frame);
            space.Rotate(0.05f);
            return space.modelRoot.LocalAngles.Y;
        }
    }

    [Fact]
    public void PreviewPanelDisplaysModelAndForwardsDragging()
    {
        var window = new SceneObject("window", Ui.GetLayer(CanvasManager.Layer.SceneUI), isUi: true);
        window.Rect.SizeDelta = new(400, 600);
        window.Add<RawImage>();
        var panel = window.Add<PreviewPanel>();
        var viewer = window.Add<AvatarViewer>();
        var space = viewer.space;
        Assert.False(space.previewCamera.Enabled);
        Step();
        var texture = panel.renderTexture!;
        Assert.Equal((400, 600, texture, true), (texture.Width, texture.Height, space.previewCamera.Target, space.previewCamera.Enabled));

        space.ResetPreviewSpace();
        Input.MoveMouse(new(960, 540));
        Input.SetKey(KeyCode.Mouse0, true);
        Step();
        Input.MoveMouse(new(1000, 540));
        Step(2);
        var turned = space.modelRoot.LocalAngles;
        Assert.NotEqual(viewer.previewSetting.defaultModelAngle, turned);
        Input.MoveMouse(new(1000, 600));
        Step(2);
        // The second drag is purely vertical: it lowers the camera and must leave the model's
        // angles as the horizontal drag left them.
        Assert.Equal((true, turned), (space.previewCamera.Transform.LocalPosition.Y < viewer.previewSetting.defaultCameraPos.Y, space.modelRoot.LocalAngles));
        Input.SetKey(KeyCode.Mouse0, false);

        window.Rect.SizeDelta = new(500, 600);
        Step();
        // A new window size replaces the texture, and the old one must be destroyed.
        Assert.Equal((false, 500), (texture.Exists(), space.previewCamera.Target!.Width));
        panel.Remove();
        Step();
        Assert.False(space.previewCamera.Enabled);
    }
}
