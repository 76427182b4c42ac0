/// <summary>An effect on the map: its start and duration, the object that it follows, and the character whose death ends it.</summary>
[HookOrder(Late = -100)]
public sealed class EffectController : Component
{
    /// <summary>Seconds before the effect appears, and seconds for which it is then shown.</summary>
    public float startTime, stayTime = 1;
    public double stayStartTime;

    /// <summary>Object that the effect follows, and the effect's rotation and position relative to it.</summary>
    public SceneObject? bind_target;
    public Quaternion bind_rotation = Quaternion.Identity;
    public Vector3 bind_offset;

    /// <summary>
    /// Whether the effect is removed automatically when its time is over. Otherwise the code that created it must remove it.
    /// </summary>
    public bool autoDestroy = true;

    public FieldPlayerController? targetController;
    public bool isConditionEffect;

    /// <summary>Whether the effect rotates with the object that it follows.</summary>
    public bool m_is_bind_rotation = true;

    public List<Animator> aniomations => field ??= Object.GetAllBelow<Animator>();
    public List<ParticleSystem> particles => field ??= Object.GetAllBelow<ParticleSystem>();

    public void Show() => Object.Active = true;

    /// <summary>Makes the effect follow an object at a distance.</summary>
    public void Bind(SceneObject target, Vector3 offset, Quaternion rotation)
    {
        bind_target = target;
        bind_offset = offset;
        bind_rotation = rotation;
        Follow();
    }

    public void SetTargetController(FieldPlayerController? target) => targetController = target;
    public void SetTargetController(FieldPlayerController? target, bool isCondition)
    {
        targetController = target;
        isConditionEffect = isCondition;
    }

    /// <summary>Sets the playback speed of all animations and particles of the effect.</summary>
    public void SetSpeed(float speed)
    {
        foreach (var state in aniomations.SelectMany(animator => animator.States))
            state.Speed = speed;
        foreach (var system in particles)
            system.SimulationSpeed *= speed;
    }

    // Effects are moved after all characters, because they would otherwise lag one frame behind.
    protected override void OnLateUpdate()
    {
        Follow();
        if (targetController.Exists() ? targetController.isDead || isConditionEffect && !targetController.IsCondtion() : isConditionEffect)
            Object.Destroy();
    }

    void Follow()
    {
        // If the character has a new model, its bones are new as well, so the bone is searched again.
        if (isConditionEffect && bind_target is { IsDestroyed: true, Name: var bone } && targetController.Exists())
            bind_target = targetController.getBone(bone)?.Object ?? targetController.Object;
        if (!bind_target.Exists())
            return;
        Transform.Position = bind_target.Transform.Position + bind_offset;
        if (m_is_bind_rotation)
            Transform.Rotation = bind_target.Transform.Rotation * bind_rotation;
    }
}
