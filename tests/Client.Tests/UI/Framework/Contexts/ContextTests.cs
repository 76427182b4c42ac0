/*
 * Tests contexts that run as components of one shared object, and a component that fits a camera's
 * viewport to two markers. A context's component disappears from the shared object when it
 * finishes, so the component list shows what is still running.
 */
using System.Collections;
using Engine.Tests.Ui;

public class ContextTests : UiTest
{
    sealed class Quick : UiContext;

    sealed class Slow : UiContext
    {
        protected override IEnumerator ExecuteContext()
        {
            yield return new Seconds(1);
        }
    }

    [Fact]
    public void InterfaceTasksRunInParallelAndContinueAcrossScenes()
    {
        var quick = UiContext.StartContext<Quick>();
        var slow = UiContext.StartContext<Slow>();
        Step();
        Assert.Equal((true, false), (quick.IsDone, slow.IsDone));
        // The finished context has already removed its component; the one left belongs to the slow
        // context.
        Assert.Single(UiContext.uiContextObject.Components);
        Scenes.Define("another", () => { });
        Scenes.Load("another");
        Step(70);
        Assert.True(slow.Succeeded);
        Assert.Empty(UiContext.uiContextObject.Components);
    }

    [Theory]
    [InlineData(960, 0, 0, 0.5, 1, 2)]
    [InlineData(1920, 540, 0.5, 1, 0.5, 1)]
    public void CameraViewportFollowsItsTwoCornerMarkers(float right, float bottom, float y, float width, float height, float size)
    {
        var viewport = new SceneObject("view").Add<UIViewport>();
        var camera = viewport.Object.Add<Camera>();
        viewport.Object.Active = false;
        viewport.CanvasCamera = new SceneObject("canvas camera").Add<Camera>();
        viewport.FullSize = 2;
        viewport.CanvasCamera.IsOrthographic = true;
        viewport.CanvasCamera.OrthographicSize = 540;
        viewport.TopLeft = Mark(0, 1080);
        viewport.Object.Active = true;
        Step();
        // With only one marker set, the camera keeps the whole screen.
        Assert.Equal(Viewport.Whole, camera.Viewport);
        viewport.BottomRight = Mark(right, bottom);
        Step();
        // For the marker at (1920, 540), the width is 1920 / 1920 = 1, the height (1080 - 540) /
        // 1080 = 0.5, and the orthographic size FullSize * height = 2 * 0.5 = 1.
        Assert.Equal((0, y, width, height), (Round(camera.Viewport.X), Round(camera.Viewport.Y), Round(camera.Viewport.Width), Round(camera.Viewport.Height)));
        Assert.Equal(size, camera.OrthographicSize, 0.001f);

        static float Round(float value) => MathF.Round(value, 4);

        // Converts a point counted from the bottom left of a 1920 by 1080 screen to world units
        // around the centre: (0, 1080) becomes (-960, 540).
        static Transform Mark(float x, float y) => new SceneObject("mark") { Transform = { Position = new(x - 960, y - 540, 10) } }.Transform;
    }
}
