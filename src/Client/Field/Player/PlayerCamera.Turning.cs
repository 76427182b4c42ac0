/*
 * Turns the main camera from the input that the late update hands to Turn. Split makes a
 * horizontal and a vertical part of it, depending on the control type, and Rate converts each into
 * degrees a second. MoveForward only stores a direction; Turn then works towards it frame by frame
 * until it is reached or the player turns sideways. The quarter view ignores all this and holds
 * one angle.
 */
using Config;

// The player turns the camera with a drag or a stick. It turns as long as the input is held.
public partial class PlayerCamera
{
    const float rotateInputMaxDist = 0.2f;
    const float rotateInputThresholdH = 0.01f;
    const float behindSpeed = 8;

    Vector2 prevDragValue;
    /// <summary>
    /// Taken when MoveForward is called, so the camera's goal stays put if the character turns
    /// meanwhile.
    /// </summary>
    Vector3 targetForward;
    bool movePlayerForward;

    static ControlConfig control => SceneManager.inst.controlConfig;
    static bool cameraType => control.cameraControlType == ControlConfig.CameraControlType.Type2;
    static bool quarterView => control.cameraControlType == ControlConfig.CameraControlType.Type3;
    /// <summary>
    /// A sensitivity of 0 gives 0.2 and 100 gives 1, so the camera can still be turned at the
    /// lowest setting.
    /// </summary>
    static float rotateSpeedOption => control.cameraSensitivity * 0.01f * 0.8f + 0.2f;
    static float rotateSpeedH => cameraType ? rotateSpeedOption * 100 + 200 : 200;
    static float rotateSpeedV => cameraType ? 100 : 200;
    static float rotateInputThresholdV => cameraType ? 0.01f : 0.05f;

    static Vector3 quarterViewAngle
    {
        get
        {
            var constants = GlobalResources.instance.constData;
            return new(constants.GetValue("QuarterViewAngle", 0, 30f), constants.GetValue("QuarterViewAngle", 1, 130f), constants.GetValue("QuarterViewAngle", 2, 0f));
        }
    }

    /// <summary>Turns until it sees the player's back.</summary>
    public void MoveForward() => (movePlayerForward, targetForward) = (true, target.Forward);

    void Turn(Vector2 input, float frameTime)
    {
        var camera = Camera.Main!.Transform;
        if (quarterView)
        {
            movePlayerForward = false;
            camera.Rotation = Angles.ToRotation(quarterViewAngle);
            return;
        }
        var (h, v) = Split(input, frameTime);
        // Stored only after Split, which needs the value of the previous frame to find the change.
        prevDragValue = input;
        var yaw = Rate(h, rotateInputThresholdH, rotateSpeedH);
        if (yaw != 0)
            movePlayerForward = false;
        else if (movePlayerForward)
            yaw = TurnBehind(camera.Forward);
        var pitch = camera.LocalAngles.X;
        // Angles above 180 become negative, so that 350 is clamped as -10 and not as a steep 350.
        pitch = (pitch > 180 ? pitch - 360 : pitch) - Rate(v, rotateInputThresholdV, rotateSpeedV) * frameTime;
        camera.Rotation = Angles.ToRotation(new(
            isFixedCameraMode ? Math.Clamp(pitch, fixedRotateXMin, fixedRotateXMax) : Math.Clamp(pitch, rotateXMin, rotateXMax),
            camera.WorldAngles.Y + yaw * frameTime, 0));
    }

    (float h, float v) Split(Vector2 input, float frameTime)
    {
        // Only the stronger axis counts, so a slightly slanted drag does not tilt the camera. If
        // both are equal, the vertical one wins.
        if (!cameraType)
            return MathF.Abs(input.Y) < MathF.Abs(input.X) ? (input.X, 0) : (0, input.Y);
        // Type2 follows the speed of the input, not its size: from 0.10 to 0.11 in 0.02 seconds
        // gives 0.01 * 0.3 / 0.02 = 0.15. Zero input gives zero, or else letting go would count as
        // a fast move back.
        var moved = input == Vector2.Zero || frameTime <= 0 ? Vector2.Zero : (input - prevDragValue) * 0.3f / frameTime;
        return (moved.X, moved.Y);
    }

    // Degrees a second.
    static float Rate(float input, float threshold, float speed)
    {
        if (MathF.Abs(input) <= threshold)
            return 0;
        // The threshold is subtracted so that turning starts from zero instead of jumping. With
        // input 0.11, threshold 0.01, speed 200 and an option of 1, the result is 200 * 0.1 / 0.2
        // = 100 degrees a second.
        var pushed = Math.Clamp(input - MathF.Sign(input) * threshold, -rotateInputMaxDist, rotateInputMaxDist);
        return rotateSpeedOption * speed * pushed / rotateInputMaxDist;
    }

    float TurnBehind(Vector3 forward)
    {
        // The speed follows the angle still missing: 45 degrees give 360 a second, 10 give 80, so
        // the turn slows down as it nears its end. Below one degree it ends.
        var missing = Angles.Difference(Yaw(forward), Yaw(targetForward));
        movePlayerForward = MathF.Abs(missing) >= 1;
        return movePlayerForward ? missing * behindSpeed : 0;
    }

    static float Yaw(Vector3 direction) => float.RadiansToDegrees(MathF.Atan2(direction.X, direction.Z));
}
