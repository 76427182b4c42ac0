// The player turns the camera with a drag or a stick, and it keeps turning while the finger or the stick is held. With a mouse, the camera
// turns only while the mouse moves.
public partial class PlayerCamera
{
    const float rotateInputMaxDist = 0.2f;
    const float rotateInputThresholdH = 0.01f;

    /// <summary>Deflection of the stick, or length of a drag on the screen, from which on the camera turns at full speed.</summary>
    public const float FullTurn = rotateInputMaxDist + rotateInputThresholdH;

    const float DragSpeed = 0.3f;

    /// <summary>
    /// Degrees by which the camera turns when the mouse moves from one edge of the screen to the other, before the player's speed setting
    /// is applied.
    /// </summary>
    const float MouseTurn = 150;

    Vector2 prevDragValue;
    bool wasMouse;
    Vector3? _quarterViewAngle;

    static ControlConfig control => SceneManager.inst.controlConfig;

    /// <summary>Whether the camera's turn depends on the speed of a drag instead of its length.</summary>
    static bool cameraType => control.cameraControlType == ControlConfig.CameraControlType.Type2;

    /// <summary>Whether the player has chosen a camera with a fixed viewing angle.</summary>
    static bool quarterView => control.cameraControlType == ControlConfig.CameraControlType.Type3;

    static float rotateSpeedOption => control.cameraSensitivity * 0.01f * 0.8f + 0.2f;
    static float rotateSpeedH => cameraType ? rotateSpeedOption * 100 + 200 : 200;
    static float rotateSpeedV => cameraType ? 100 : 200;
    static float rotateInputThresholdV => cameraType ? 0.01f : 0.05f;

    Vector3 quarterViewAngle => _quarterViewAngle ??= Constants.quarterViewAngle;

    static bool isMouseHeld => Input.IsHeld(KeyCode.Mouse0) || Input.IsHeld(KeyCode.Mouse1) || Input.IsHeld(KeyCode.Mouse2);

    void Turn(Vector2 input, float frameTime)
    {
        var camera = Camera.Main!.Transform;
        var (h, v) = Split(input, frameTime);
        var isMouse = (isMouseHeld || wasMouse) && input != Vector2.Zero;
        var way = input - prevDragValue;
        prevDragValue = input;
        wasMouse = isMouseHeld;
        if (quarterView)
        {
            inSkillMode = false;
            movePlayerForward = false;
            camera.Rotation = Angles.ToRotation(quarterViewAngle);
            return;
        }
        var (yaw, rise) = isMouse
            ? (way.X * MouseTurn * rotateSpeedOption, way.Y * MouseTurn * rotateSpeedOption * Screen.Main.Height / Screen.Main.Width)
            : (Rate(h, rotateInputThresholdH, rotateSpeedH) * frameTime, Rate(v, rotateInputThresholdV, rotateSpeedV) * frameTime);
        if (isMouse || MathF.Abs(h) > rotateInputThresholdH)
        {
            inSkillMode = false;
            movePlayerForward = false;
            ownTurn = 0;
            turnedAt = Clock.Now;
        }
        else if (frameTime > 0)
            yaw = TurnByItself(camera, frameTime);
        var pitch = camera.LocalAngles.X;
        pitch = (pitch > 180 ? pitch - 360 : pitch) - rise;
        if (!isViewerCameraMode)
            pitch = isFixedCameraMode ? Limit(pitch, fixedRotateXMin, fixedRotateXMax) : Limit(pitch, rotateXMin, rotateXMax);
        camera.Rotation = Angles.ToRotation(new(pitch, camera.WorldAngles.Y + yaw, 0));
    }

    (float h, float v) Split(Vector2 input, float frameTime)
    {
        if (!cameraType)
            return MathF.Abs(input.Y) < MathF.Abs(input.X) ? (input.X, 0) : (0, input.Y);
        var moved = input == Vector2.Zero || frameTime <= 0 ? Vector2.Zero : (input - prevDragValue) * DragSpeed / frameTime;
        return (moved.X, moved.Y);
    }

    // Speed of the turn for a push of the stick or a drag, in degrees per second.
    static float Rate(float input, float threshold, float speed)
    {
        if (MathF.Abs(input) <= threshold)
            return 0;
        var pushed = Math.Clamp(input - MathF.Sign(input) * threshold, -rotateInputMaxDist, rotateInputMaxDist);
        return rotateSpeedOption * speed * pushed / rotateInputMaxDist;
    }

    static float Limit(float pitch, float least, float most) => Math.Max(Math.Min(pitch, most), least);
}
