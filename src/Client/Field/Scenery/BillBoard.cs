/// <summary>Keeps an object upright and turned towards the camera.</summary>
public sealed class BillBoard : Component
{
    /// <summary>Camera that the object faces; null means the main camera.</summary>
    [Bound] public Camera? cameraToLookAt;

    protected override void OnUpdate()
    {
        if ((cameraToLookAt.Exists() ? cameraToLookAt : Camera.Main) is { } camera
            && (camera.Transform.Position - Transform.Position) with { Y = 0 } is var way && way != Vector3.Zero)
            Transform.Rotation = Angles.Look(way);
    }
}
