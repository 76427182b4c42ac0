/// <summary>Keeps its object turned towards a camera: the main one, or that of a preview.</summary>
public sealed class BillBoardObject : Component
{
    public Camera? targetCamera { get; set; }

    protected override void OnLateUpdate()
    {
        if ((targetCamera.Exists() ? targetCamera : Camera.Main) is { } camera)
            Transform.Rotation = camera.Transform.Rotation;
    }
}
