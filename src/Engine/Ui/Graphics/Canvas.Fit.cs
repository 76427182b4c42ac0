/*
 * Matches the canvas to the window: Fit sets scale and size first, then FillView or the middle of
 * the window yields the position, rotation and scale that Place writes.
 */
namespace Engine;

public sealed partial class Canvas
{
    /// <summary>Takes the window's size and, with a camera, the place that fills its view.</summary>
    public void Fit()
    {
        Vector2 pixels = new(Screen.Main.Width, Screen.Main.Height);
        var scale = Get<CanvasScaler>()?.PixelsPerUnit ?? 1;
        if (scale != PixelsPerUnit)
        {
            PixelsPerUnit = scale;
            TextChanges.RenewMeshes();
        }
        var rect = Rect;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0.5f);
        rect.SizeDelta = pixels / PixelsPerUnit;
        if (Camera is { } camera)
            FillView(camera, pixels);
        else
            Place(new(pixels / 2, 0), Quaternion.Identity, PixelsPerUnit);
    }

    /// <summary>
    /// Spans the view by three screen corners at PlaneDistance. The scale divides its world width
    /// by Size.X, so SizeDelta must be set before: 16 world units across 1920 canvas units give
    /// 1/120.
    /// </summary>
    void FillView(Camera camera, Vector2 pixels)
    {
        var corner = camera.ScreenToWorld(new(0, 0, PlaneDistance));
        var x = camera.ScreenToWorld(new(pixels.X, 0, PlaneDistance)) - corner;
        var y = camera.ScreenToWorld(new(0, pixels.Y, PlaneDistance)) - corner;
        Place(corner + (x + y) / 2, camera.Transform.Rotation, x.Length() / Size.X);
    }

    void Place(Vector3 position, Quaternion rotation, float scale)
    {
        var rect = Rect;
        if (Vector3.DistanceSquared(rect.Position, position) > 1e-10f)
            rect.Position = position;
        // A quaternion and its negative are the same rotation, hence the absolute dot product.
        if (Math.Abs(Quaternion.Dot(rect.LocalRotation, rotation)) < 0.9999999f)
            rect.LocalRotation = rotation;
        if (rect.LocalScale.X != scale)
            rect.LocalScale = new(scale);
    }
}
