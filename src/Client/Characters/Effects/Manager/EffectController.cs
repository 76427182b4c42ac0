/// <summary>One effect in the field: when it is seen, whom it follows and whose end ends it.</summary>
[HookOrder(Late = -100)]
public sealed class EffectController : Component
{
    /// <summary>Seconds from its making until it is seen, and how long it then stays.</summary>
    public float startTime, stayTime = 1;
    public double stayStartTime;

    /// <summary>What it follows, and how it lies from there.</summary>
    public SceneObject? bind_target;
    public Quaternion bind_rotation = Quaternion.Identity;
    public Vector3 bind_offset;

    /// <summary>Whether it goes when its time is over. Otherwise the code that made it takes it away.</summary>
    public bool autoDestroy = true;

    public FieldPlayerController? targetController;
    public bool isConditionEffect;

    /// <summary>Whether it also turns with what it follows.</summary>
    public bool m_is_bind_rotation = true;

    public List<Animator> aniomations => field ??= Object.GetAllBelow<Animator>();
    public List<ParticleSystem> particles => field ??= Object.GetAllBelow<ParticleSystem>();

    public void Show() => Object.Active = true;

    /// <summary>Lets it follow an object at a distance.</summary>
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

    /// <summary>Lets everything in it run faster or slower.</summary>
    public void SetSpeed(float speed)
    {
        foreach (var state in aniomations.SelectMany(animator => animator.States))
            state.Speed = speed;
        foreach (var system in particles)
            system.SimulationSpeed *= speed;
    }

    // After everybody has moved, or it would hang one frame behind.
    protected override void OnLateUpdate()
    {
        Follow();
        if (targetController.Exists() ? targetController.isDead || isConditionEffect && !targetController.IsCondtion() : isConditionEffect)
            Object.Destroy();
    }

    void Follow()
    {
        // A new model has bones of its own.
        if (isConditionEffect && bind_target is { IsDestroyed: true, Name: var bone } && targetController.Exists())
            bind_target = targetController.getBone(bone)?.Object ?? targetController.Object;
        if (!bind_target.Exists())
            return;
        Transform.Position = bind_target.Transform.Position + bind_offset;
        if (m_is_bind_rotation)
            Transform.Rotation = bind_target.Transform.Rotation * bind_rotation;
    }
}
