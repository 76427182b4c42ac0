/// <summary>Keeps its object turned towards a camera: the main camera, or the camera of a preview or of the interface.</summary>
[EffectPart]
public sealed class BillBoardObject : Component
{
    /// <summary>Whether the object turns only about its vertical axis.</summary>
    [Bound] public bool m_yRotation;

    public Camera? targetCamera;

    public Camera? TargetCamera
    {
        get => targetCamera.Exists() ? targetCamera : Camera.Main;
        set => targetCamera = value;
    }

    protected override void OnLateUpdate()
    {
        if (TargetCamera is not { } camera)
            return;
        var eye = camera.Transform.Position;
        Transform.LookAt(m_yRotation ? eye with { Y = Transform.Position.Y } : eye);
    }
}
