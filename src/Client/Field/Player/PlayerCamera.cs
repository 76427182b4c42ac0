/// <summary>Lets the main camera follow the own player and turn about it.</summary>
[HookOrder(Late = 10)]
public sealed partial class PlayerCamera : Component
{
    const float lookAtAdjustHeight = 1.8f, lookAtAdjustHorizontal = 0.3f;
    const float rotateXIni = 23, rotateXMin = -10, rotateXMax = 45;
    /// <summary>
    /// Share of the remaining gap closed per second: a frame of 0.02 seconds closes a fifth of it.
    /// </summary>
    const float moveDelay = 10;

    static Camera? mainCamera => Scenes.Find("Main Camera")?.Get<Camera>();

    SceneObject? _targetTransform;
    SceneObject? eventTargetTransform;
    /// <summary>
    /// The point the camera looks at, which trails behind the target. Only this point is smoothed;
    /// rotation and distance take effect at once.
    /// </summary>
    Vector3 camLookAt;
    float distance;

    public static PlayerCamera inst { get; private set; } = null!;

    public bool isFixedCameraMode;

    /// <summary>The player may come nearer and go back where the distance is fixed, too.</summary>
    public bool isFixedCameraDistanceMove;

    public float Distance => distance;

    /// <summary>
    /// An event's target comes before the normal one, and the component's own object is used if
    /// neither exists. Checked on each read, so a target that is gone is dropped without a call to
    /// SetTarget.
    /// </summary>
    Transform target => (eventTargetTransform.Exists() ? eventTargetTransform : _targetTransform.Exists() ? _targetTransform : Object).Transform;

    static Vector3 LookAtAdjustHorizontal => Camera.Main!.Transform.Right * lookAtAdjustHorizontal;

    /// <summary>Looks at the player's back again.</summary>
    public void ResetRotation() => Reposition(Angles.ToRotation(new(rotateXIni, Transform.WorldAngles.Y, 0)));

    public void Reposition(Quaternion rotation)
    {
        if (!Camera.Main.Exists())
            return;
        // The rotation must be set first, because MoveImmediate uses the camera's right and
        // forward directions.
        Camera.Main.Transform.Rotation = rotation;
        MoveImmediate();
    }

    /// <summary>Stands where it belongs at once, instead of following.</summary>
    public void MoveImmediate()
    {
        if (!Camera.Main.Exists())
            return;
        camLookAt = target.Position + new Vector3(0, lookAtAdjustHeight, 0) + LookAtAdjustHorizontal;
        Place();
    }

    public void SetTarget(SceneObject? t) => _targetTransform = t;
    public void SetEventTarget(SceneObject? t) => eventTargetTransform = t;

    protected override void OnCreate()
    {
        inst = this;
        // Starts as far away as the graphic setting permits.
        distance = distanceMax;
    }

    // Outside of the fields there is nothing to look at.
    protected override void OnEnable() => mainCamera?.Enabled = true;

    protected override void OnDisable() => mainCamera?.Enabled = false;

    protected override void OnLateUpdate()
    {
        if (!Camera.Main.Exists())
            return;
        var frameTime = (float)Clock.Delta;
        // Both slots are taken before anything moves. Turning comes before the goal is computed,
        // since the sideways offset depends on the camera's new right direction.
        var turn = Take(TouchButtonManager.StyckTipe.Styck1);
        Zoom(Take(TouchButtonManager.StyckTipe.Styck2).Y);
        Turn(turn, frameTime);
        var goal = target.Position + new Vector3(0, lookAtAdjustHeight, 0) + LookAtAdjustHorizontal;
        // The clamp makes a frame of 0.1 seconds or longer land exactly on the goal; a factor
        // above 1 would overshoot it.
        camLookAt += (goal - camLookAt) * Math.Clamp(frameTime * moveDelay, 0, 1);
        Place();
    }

    void Place()
    {
        var camera = Camera.Main!.Transform;
        // Stepping back along the view direction keeps camLookAt in the middle of the picture at
        // any distance.
        camera.Position = camLookAt - camera.Forward * distance;
    }

    /// <summary>
    /// Refreshes the slot right after reading it, because FieldControls writes turning and zoom
    /// only when there is input. A value left there would keep moving the camera.
    /// </summary>
    static Vector2 Take(TouchButtonManager.StyckTipe slot)
    {
        var value = TouchButtonManager.GetAnalogData((int)slot);
        TouchButtonManager.AnalogRefresh((int)slot);
        return value;
    }
}
