/// <summary>Points the camera at an effect for as long as the effect shows.</summary>
public sealed class CameraEffectAttach : Component
{
    static int effectAttachCounter;

    SceneObject? _target;

    public float fixedDistance { get; set; }
    public float fixedRotateXMin { get; set; }
    public float fixedRotateXMax { get; set; }
    public float fixedDistanceMin { get; set; }
    public float fixedDistanceMax { get; set; }

    /// <summary>The object that the camera looks at: the effect itself unless another one is set.</summary>
    public SceneObject target
    {
        get => _target.Exists() ? _target : Object;
        set => _target = value;
    }

    static PlayerCamera? follower => PlayerCamera.inst.Exists() ? PlayerCamera.inst : null;

    protected override void OnEnable()
    {
        // The first of several effects saves the player's camera distance, and the last one restores it.
        if (effectAttachCounter++ == 0)
            follower?.SaveCurrentDistance();
        follower?.SetEventTarget(target);
        follower?.SetFixedCameraData(fixedDistance, fixedRotateXMin, fixedRotateXMax, fixedDistanceMin, fixedDistanceMax);
    }

    protected override void OnDisable()
    {
        effectAttachCounter = Math.Max(effectAttachCounter - 1, 0);
        if (follower is not { } camera)
            return;
        camera.CheckFixedCameraMode(NetManager.inst.channelFieldNo);
        if (effectAttachCounter == 0)
            camera.LoadSavedDistance();
        camera.SetEventTarget(null);
    }
}
