namespace Engine.Tests.Drawing;

public class CameraTests : EngineTest
{
    static Camera Make(bool isOrthographic = false, Viewport? part = null)
    {
        var camera = new SceneObject("camera") { Tag = Camera.MainTag, Transform = { LocalPosition = new(3, 2, -5), LocalAngles = new(10, 35, 0) } }.Add<Camera>();
        camera.IsOrthographic = isOrthographic;
        camera.Viewport = part ?? Viewport.Whole;
        return camera;
    }

    [Theory]
    [InlineData(0, 0, 10, 640, 360)]
    [InlineData(1, 0, 10, 676, 360)]
    [InlineData(0, 1, 10, 640, 396)]
    [InlineData(0, 0, -10, 640, 360)]
    public void ScreenPositionsMatchWorldDirections(float x, float y, float z, float column, float row)
    {
        var camera = new SceneObject("camera").Add(new Camera { FieldOfView = 90 });
        var seen = camera.WorldToScreen(new(x, y, z));
        Assert.True(Vector3.Distance(new(column, row, z), seen) < 0.01f, seen.ToString());
    }

    [Theory]
    [InlineData(false, 0, 0, 1, 1)]
    [InlineData(true, 0, 0, 1, 1)]
    [InlineData(false, 0.5f, 0.25f, 0.5f, 0.5f)]
    [InlineData(true, 0.5f, 0.25f, 0.5f, 0.5f)]
    public void ScreenPositionConvertsBackToWorldPosition(bool isOrthographic, float x, float y, float width, float height)
    {
        var camera = Make(isOrthographic, new(x, y, width, height));
        var point = camera.Transform.ToWorld(new(1.5f, -0.7f, 12));
        var pixel = camera.WorldToScreen(point);
        Assert.True(Vector3.Distance(point, camera.ScreenToWorld(pixel)) < 0.01f);
        var (origin, direction) = camera.ScreenToRay(new(pixel.X, pixel.Y));
        Assert.True(Vector3.Cross(point - origin, direction).Length() < 0.01f);
        Assert.Equal(1, direction.Length(), 0.0001f);
    }

    [Fact]
    public void MainCameraIsNullWhenMissingOrDisabled()
    {
        Assert.Null(Camera.Main);
        var camera = Make();
        Assert.Same(camera, Camera.Main);
        camera.Enabled = false;
        Assert.Null(Camera.Main);
    }

    [Fact]
    public void FrustumContainsOnlyVisibleArea()
    {
        var camera = Make();
        var frustum = new Frustum(camera.View * camera.Projection);
        bool Sees(float x, float y, float z, float radius = 0.1f) => frustum.Touches(camera.Transform.ToWorld(new(x, y, z)), radius);
        Assert.True(Sees(0, 0, 10));
        Assert.False(Sees(0, 0, -10));
        Assert.False(Sees(0, 8, 10));
        Assert.True(Sees(0, 8, 10, radius: 5));
        Assert.False(Sees(0, 0, 500));
    }
}
