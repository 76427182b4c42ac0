/// <summary>Lets the main camera follow the own player.</summary>
[HookOrder(Late = 10)]
public sealed partial class PlayerCamera : Component
{
    const float lookAtAdjustHeight = 1.8f;
    const float rotateXIni = 23;

    public static PlayerCamera inst { get; private set; } = null!;

    public float Distance { get; private set; } = 13;

    /// <summary>Looks at the player's back again.</summary>
    public void ResetRotation()
    {
        if (!Camera.Main.Exists())
            return;
        Camera.Main.Transform.Rotation = Angles.ToRotation(new(rotateXIni, Transform.WorldAngles.Y, 0));
        MoveImmediate();
    }

    public void MoveImmediate()
    {
        if (!Camera.Main.Exists())
            return;
        var camera = Camera.Main.Transform;
        camera.Position = Transform.Position + new Vector3(0, lookAtAdjustHeight, 0) - camera.Forward * Distance;
    }

    /// <summary>Takes over the camera setting of a field. No field has one yet.</summary>
    public void CheckFixedCameraMode(int fieldNumber)
    {
    }

    protected override void OnCreate() => inst = this;

    protected override void OnLateUpdate() => MoveImmediate();
}
