/// <summary>Turns to the camera, and stays upright.</summary>
public sealed class BillBoard : Component
{
    /// <summary>Whom it faces; the main camera when none is named.</summary>
    [Bound] public Camera? cameraToLookAt;

    protected override void OnUpdate()
    {
        if ((cameraToLookAt.Exists() ? cameraToLookAt : Camera.Main) is { } camera
            && (camera.Transform.Position - Transform.Position) with { Y = 0 } is var way && way != Vector3.Zero)
            Transform.Rotation = Angles.Look(way);
    }
}
