/// <summary>Manages all effects on the map: loads their templates, and creates, starts and removes the effects.</summary>
public sealed partial class EffectManager : SingletonBehaviour<EffectManager>
{
    /// <summary>Factor for the number of particles at the highest quality level.</summary>
    const float Richness = 1.7f;

    /// <summary>
    /// Particle systems with at most this many particles, such as rings and flashes, get no additional ones at the highest quality level.
    /// </summary>
    const int Alone = 4;

    readonly LinkedList<EffectController> spownEffectList = [];
    SceneObject? _spownEffectRoot;

    SceneObject spownEffectRoot => _spownEffectRoot.Exists() ? _spownEffectRoot : _spownEffectRoot = new SceneObject("SpownEffectRoot", Object);

    /// <summary>Removes an effect before its time is over.</summary>
    public void RemoveEffect(EffectController? controller)
    {
        if (!controller.Exists())
            return;
        controller.Object.Destroy();
        spownEffectList.Remove(controller);
    }

    /// <summary>Removes all effects when the map changes. Some of their templates stay in memory.</summary>
    public void Reset()
    {
        templates.Trim(effectPrehabCacheMax);
        foreach (var effect in spownEffectList)
        {
            if (effect.Exists())
                effect.Object.Destroy();
        }
        spownEffectList.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sysEffectPrehabTable.Clear();
    }

    protected override void OnUpdate()
    {
        for (var node = spownEffectList.First; node is not null;)
        {
            var at = node;
            var effect = node.Value;
            node = node.Next;
            var age = Clock.Now - effect.stayStartTime - effect.startTime;
            if (!effect.Exists())
                spownEffectList.Remove(at);
            else if (effect.autoDestroy && age > effect.stayTime)
            {
                effect.Object.Destroy();
                spownEffectList.Remove(at);
            }
            else if (age >= 0)
                effect.Show();
        }
        templates.Trim(effectPrehabCacheMax);
    }

    EffectController AddSpownEffect(SceneObject instance)
    {
        instance.Active = false;
        instance.SetParent(spownEffectRoot, keepWorld: false);
        if (!SceneManager.inst.graphicConfig.UseEffectLowQuality)
            Enrich(instance);
        var controller = instance.GetOrAdd<EffectController>();
        controller.stayStartTime = Clock.Now;
        spownEffectList.AddLast(controller);
        return controller;
    }

    static void Enrich(SceneObject effect)
    {
        foreach (var sparks in effect.GetAllBelow<ParticleSystem>())
        {
            if (sparks.Burst > Alone)
                sparks.Burst = (int)(sparks.Burst * Richness);
            if (sparks.Rate.Max * sparks.Life.Max > Alone)
                sparks.Rate *= Richness;
            sparks.Most = (int)(sparks.Most * Richness);
        }
    }
}
