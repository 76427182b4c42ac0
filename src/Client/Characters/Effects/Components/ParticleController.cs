/// <summary>Manages all particle systems among its object's children, and removes the object when the last particle is gone.</summary>
[EffectPart]
public sealed class ParticleController : Component
{
    const int NestLimit = 10;

    [Bound] public float ParticleScale = 1;
    [Bound] public bool AutoDestroy;

    public ParticleSystem[] ParticleSystemTable { get; private set; } = [];

    /// <summary>Scales the width of the trails behind moving parts of the effect.</summary>
    public void ScaleTrailRenderers(float factor)
    {
        foreach (var trail in Object.GetAllBelow<Trail>())
        {
            trail.StartWidth = trail.StartWidth * factor;
            trail.EndWidth = trail.EndWidth * factor;
        }
    }

    protected override void OnCreate()
    {
        var found = new List<ParticleSystem>();
        Collect(Object, found, 0);
        ParticleSystemTable = [.. found];
    }

    protected override void OnUpdate()
    {
        if (AutoDestroy && !Array.Exists(ParticleSystemTable, system => system.Exists() && system.IsAlive()))
            Object.Destroy();
    }

    // Particle systems that are children of another system belong to it, so they are not collected.
    static void Collect(SceneObject thing, List<ParticleSystem> found, int level)
    {
        if (level >= NestLimit)
            return;
        foreach (var child in thing.Children)
        {
            if (child.Get<ParticleSystem>() is { } system)
                found.Add(system);
            else
                Collect(child, found, level + 1);
        }
    }
}
