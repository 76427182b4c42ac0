using System.Collections;

/// <summary>Activates an object and all its children after some seconds.</summary>
[EffectPart]
public sealed class activateWithDelay : Component
{
    [Bound] public SceneObject? activateThis;
    [Bound] public float delay = 2;
    float delayTime;

    protected override void OnUpdate()
    {
        delayTime += (float)Clock.GameDelta;
        if (delayTime > delay && activateThis.Exists())
            Activate(activateThis);
    }

    static void Activate(SceneObject thing)
    {
        thing.Active = true;
        foreach (var child in thing.Children)
            Activate(child);
    }
}

/// <summary>Deactivates an object at first, and activates it after some seconds.</summary>
[EffectPart]
public sealed class DelayStartObject : Component
{
    [Bound] public SceneObject? TargetObject;
    [Bound] public float DelayTime;
    float elapsedTime;

    protected override void OnStart()
    {
        elapsedTime = 0;
        if (TargetObject.Exists())
            TargetObject.Active = false;
    }

    protected override void OnFixedStep()
    {
        if (!TargetObject.Exists())
            return;
        if (!TargetObject.Active && DelayTime > elapsedTime)
            elapsedTime += (float)Clock.FixedDelta;
        else
            TargetObject.Active = true;
    }
}

/// <summary>Starts its object's particles after some seconds.</summary>
[EffectPart]
public sealed class ParticleStartTime : Component
{
    [Bound] public float m_waitTime_Second;

    protected override void OnEnable() => StartTask(Play());

    IEnumerator Play()
    {
        yield return new Seconds(m_waitTime_Second);
        Get<ParticleSystem>()?.Play();
    }
}

/// <summary>Stores named points in time of an effect, so that other code can synchronise with them.</summary>
[EffectPart]
public sealed class EventTime : Component
{
    [Bound]
    public sealed class Element
    {
        [Bound] public string name = "";
        [Bound] public float time;
    }

    [Bound] public Element[] eventElements = [];
}
