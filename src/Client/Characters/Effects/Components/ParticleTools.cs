/// <summary>Scales size and speed of its object's particles by the same factor.</summary>
[EffectPart]
public sealed class ParticleScale : Component
{
    [Bound] public float particleScale = 1;

    protected override void OnStart()
    {
        if (Get<ParticleSystem>() is not { } system)
            return;
        system.StartSize *= particleScale;
        system.StartSpeed *= particleScale;
        system.Spin *= particleScale;
    }
}

/// <summary>Gradually reduces the number of particles that its object emits, down to none.</summary>
[EffectPart]
public sealed class rampDownParticle : Component
{
    [Bound] public float delayTime, delayPlusTime, rampDownTime = 1;
    ParticleSystem? ps;
    Spread origEmission;

    protected override void OnStart()
    {
        ps = Get<ParticleSystem>();
        if (ps is null)
            return;
        origEmission = ps.Rate;
        ps.PlaysAutomatically = false;
    }

    protected override void OnUpdate()
    {
        if (ps is null)
            return;
        var delta = (float)Clock.GameDelta;
        if (delayTime + delayPlusTime > 0)
            delayTime -= delta;
        ps.PlaysAutomatically |= delayTime <= 0;
        if (delayTime + delayPlusTime > 0)
            return;
        ps.Rate = origEmission * rampDownTime;
        rampDownTime = Math.Max(rampDownTime - delta, 0);
    }
}

/// <summary>Turns each particle of its object in the direction in which it flies.</summary>
[EffectPart]
public sealed class EmissionRotationAdjustment : Component
{
    ParticleSystem? ps;

    protected override void OnCreate()
    {
        ps = Get<ParticleSystem>();
        if (ps is null)
            Enabled = false;
        else
            ps.StartRoll = 0;
    }

    protected override void OnUpdate()
    {
        foreach (ref var particle in ps!.Particles)
            particle.Angles = Angles.ToDegrees(Angles.Between(Vector3.UnitY, particle.Velocity));
    }
}

/// <summary>Emits particles from the surface of a character's body.</summary>
[EffectPart]
public sealed class SkinnedMeshShape : Component
{
    [Bound] public ParticleSystem[] _particles = [];

    public ParticleSystem[] particles => _particles;

    public void SetSkinnedMeshRenderer(MeshRenderer? renderer) => SetMeshRenderer(renderer);

    public void SetMeshRenderer(MeshRenderer? renderer)
    {
        if (!renderer.Exists())
            return;
        foreach (var system in _particles)
        {
            if (system.Exists())
                system.Source = renderer;
        }
    }
}
