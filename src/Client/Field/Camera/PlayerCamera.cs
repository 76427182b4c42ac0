/// <summary>Main camera of a map. It follows the player's own character and can turn around it.</summary>
[HookOrder(Late = 10)]
public sealed partial class PlayerCamera : Component
{
    const float lookAtAdjustHeight = 1.8f, lookAtAdjustHorizontal = 0.3f;
    const float rotateXIni = 23, RotateXArrival = 12, rotateXMin = -10, rotateXMax = 45;
    const float moveDelay = 10, FarAway = 15;

    SceneObject? _targetTransform;
    SceneObject? eventTargetTransform;
    Vector3 camLookAt;

    static Camera? mainCamera => Scenes.Find("Main Camera")?.Get<Camera>();

    public static PlayerCamera inst { get; private set; } = null!;

    /// <summary>Whether the camera flies freely, without any limits.</summary>
    public bool isViewerCameraMode;

    /// <summary>Whether the camera's distance from the player is unlimited.</summary>
    public bool isDebugCamMode;

    public bool isFixedCameraMode;

    /// <summary>Whether the player may change the distance although the map has a fixed camera.</summary>
    public bool isFixedCameraDistanceMove;

    /// <summary>Keeps the target of the player's attacks in view.</summary>
    public TargetCameraWork TargetCameraWork { get; private set; } = null!;

    Transform target => (eventTargetTransform.Exists() ? eventTargetTransform : _targetTransform.Exists() ? _targetTransform : Object).Transform;

    static Vector3 LookAtAdjustHorizontal => Camera.Main!.Transform.Right.Normalised() * lookAtAdjustHorizontal;

    Vector3 Goal => target.Position + new Vector3(0, lookAtAdjustHeight, 0) + LookAtAdjustHorizontal;

    /// <summary>Turns the camera back to the usual view of the player's back.</summary>
    public void ResetRotation() => Reposition(Angles.ToRotation(new(rotateXIni, Transform.WorldAngles.Y, 0)));

    /// <summary>Points the camera ahead instead of at the ground, so that players who arrive on a map see where to go.</summary>
    public void LookAhead() => Reposition(Angles.ToRotation(new(RotateXArrival, Transform.WorldAngles.Y, 0)));

    public void Reposition(Quaternion rotation)
    {
        if (!Camera.Main.Exists())
            return;
        Camera.Main.Transform.Rotation = rotation;
        MoveImmediate();
    }

    /// <summary>Moves the camera to its position at once, without a smooth transition.</summary>
    public void MoveImmediate()
    {
        if (!Camera.Main.Exists())
            return;
        camLookAt = Goal;
        Place();
        isUpdatedPrevEffect = false;
        StayInSight(isAtOnce: true);
    }

    /// <summary>Makes the camera follow another object; null means the player's character.</summary>
    public void SetTarget(SceneObject? t) => _targetTransform = t;

    /// <summary>Makes the camera follow an object for a while, with priority over its usual target.</summary>
    public void SetEventTarget(SceneObject? t) => eventTargetTransform = t;

    protected override void OnCreate()
    {
        if (!inst.Exists())
            inst = this;
        cameraEffectController = Object.GetOrAdd<CameraEffectController>();
        TargetCameraWork = Scenes.Find("GameSystem")?.Get<TargetCameraWork>() ?? Object.GetOrAdd<TargetCameraWork>();
    }

    // The main camera is off outside of maps, because there is nothing to see.
    protected override void OnEnable() => mainCamera?.Enabled = true;

    protected override void OnDisable()
    {
        cameraEffectController.CleanEffect();
        mainCamera?.Enabled = false;
    }

    protected override void OnLateUpdate()
    {
        if (!Camera.Main.Exists())
            return;
        var frameTime = Math.Min((float)Clock.Delta, PlayerController.LongestStep);
        RemoveEffects();
        var turn = Take(TouchButtonManager.StyckTipe.Styck1);
        var zoom = Take(TouchButtonManager.StyckTipe.Styck2).Y;
        if (TouchButtonManager.On((int)TouchButtonManager.ButtonType.CameraReset))
            MoveForward();
        if (cameraEffectController.IsPlayingSkillEffect)
        {
            turn = Vector2.Zero;
            zoom = 0;
        }
        Zoom(zoom);
        Turn(turn, frameTime);
        // A character cannot walk that far in one frame. It was moved elsewhere, so the camera jumps there.
        var isElsewhere = Vector3.Distance(Goal, camLookAt) > FarAway;
        camLookAt += (Goal - camLookAt) * (isElsewhere ? 1 : Math.Clamp(frameTime * moveDelay, 0, 1));
        Place();
        ShowEffects();
        StayInSight(isAtOnce: isElsewhere || cameraEffectController.IsZooming);
    }

    void Place()
    {
        var camera = Camera.Main!.Transform;
        camera.Position = camLookAt - camera.Forward * distance;
    }

    static Vector2 Take(TouchButtonManager.StyckTipe slot)
    {
        var value = TouchButtonManager.GetAnalogData((int)slot);
        TouchButtonManager.AnalogRefresh((int)slot);
        return value;
    }
}
