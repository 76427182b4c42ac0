/// <summary>Knows all particles below its object, and takes the object away when the last one is gone.</summary>
public sealed class ParticleController : Component
{
    const int NestLimit = 10;

    [Bound] public float ParticleScale = 1;
    [Bound] public bool AutoDestroy;

    public ParticleSystem[] ParticleSystemTable { get; private set; } = [];

    /// <summary>Makes the bands that things leave behind broader or narrower.</summary>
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

    // What lies below a system belongs to it.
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
