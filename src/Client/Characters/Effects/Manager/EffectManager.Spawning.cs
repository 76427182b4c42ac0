using System.Collections;

public partial class EffectManager
{
    /// <summary>Default duration of an effect in seconds.</summary>
    public const float UsualStayTime = 10;

    /// <summary>
    /// Creates an effect that begins in the next frame. If the effect is not loaded yet, it is not shown this time, but loaded for its next
    /// use.
    /// </summary>
    public EffectController? GetEffectObject(string effectId) => GetEffectObject(GlobalResources.instance.effectData.Find(effectId));

    public EffectController? GetEffectObject(string effectId, float stayTime, float startTime, float speed) =>
        GetEffectObject(GlobalResources.instance.effectData.Find(effectId), stayTime, startTime, speed);

    /// <summary>Creates an effect with a delay and a duration, both in seconds.</summary>
    public EffectController? GetEffectObject(EffectElement? element, float stayTime, float startTime, float speed)
    {
        if (GetEffectObject(element) is not { } effect)
            return null;
        effect.stayTime = stayTime;
        effect.startTime = startTime;
        if (speed != 1)
            effect.SetSpeed(speed);
        return effect;
    }

    /// <summary>
    /// Creates an effect at a position. If there is a target, the effect follows it, and the position is relative to the target.
    /// </summary>
    public EffectController? GetEffectObject(
        EffectElement? element, Vector3 position, Quaternion rotation,
        float stayTime, float startTime, float speed, SceneObject? target)
    {
        if (GetEffectObject(element, stayTime, startTime, speed) is not { } effect)
            return null;
        effect.Transform.Position = position;
        effect.Transform.Rotation = rotation * effect.Transform.Rotation;
        if (target.Exists())
            effect.Bind(target, position, effect.Transform.Rotation);
        return effect;
    }

    public EffectController? MakeEffect(
        EffectElement? element, SceneObject? target, Vector3 position, Quaternion rotation,
        float stayTime, float startTime, float speed) =>
        GetEffectObject(element, position, rotation, stayTime, startTime, speed, target);

    public EffectController? MakeEffect(string effectId, SceneObject? target, Vector3 position, Quaternion rotation, float stayTime, float startTime, float speed) =>
        MakeEffect(GlobalResources.instance.effectData.Find(effectId), target, position, rotation, stayTime, startTime, speed);

    /// <summary>Creates an effect that ends when its owner dies.</summary>
    public EffectController? MakeEffect(EffectElement? element, SceneObject? target, FieldPlayerController? targetController,
        Vector3 position, Quaternion rotation, float stayTime, float startTime, float speed)
    {
        var effect = MakeEffect(element, target, position, rotation, stayTime, startTime, speed);
        effect?.SetTargetController(targetController);
        return effect;
    }

    public EffectController? MakeEffect(string effectId, SceneObject? target, FieldPlayerController? targetController,
        Vector3 position, Quaternion rotation, float stayTime, float startTime, float speed) =>
        MakeEffect(GlobalResources.instance.effectData.Find(effectId), target, targetController, position, rotation, stayTime, startTime, speed);

    public EffectController? MakeEffect(string effectId, Vector3 position, Quaternion rotation, SceneObject? target) =>
        MakeEffect(effectId, target, position, rotation, UsualStayTime, 0, 1);

    /// <summary>Creates an effect that ends when its owner has no more status conditions, such as buffs.</summary>
    public EffectController? MakeConditionEffect(string effectId, SceneObject? target, FieldPlayerController? targetController,
        Vector3 position, Quaternion rotation, float stayTime, float startTime, float speed)
    {
        var effect = MakeEffect(effectId, target, position, rotation, stayTime, startTime, speed);
        effect?.SetTargetController(targetController, isCondition: true);
        return effect;
    }

    /// <summary>Loads an effect and then creates it. The callback receives null if the effect cannot be loaded.</summary>
    public TaskHandle StartEffect(Action<EffectController?>? callback, string effectId, float stayTime, float startTime = 0) =>
        StartTask(StartEffectTask(callback, effectId, stayTime, startTime));

    IEnumerator StartEffectTask(Action<EffectController?>? callback, string effectId, float stayTime, float startTime)
    {
        SceneObject? template = null;
        yield return LoadEffectResource(loaded => template = loaded, GlobalResources.instance.effectData.Find(effectId), isResident: false);
        var effect = template.Exists() ? AddSpownEffect(template.Clone()) : null;
        if (effect is not null)
        {
            effect.stayTime = stayTime;
            effect.startTime = startTime;
        }
        callback?.Invoke(effect);
    }

    EffectController? GetEffectObject(EffectElement? element)
    {
        if (element is null)
            return null;
        if (MakeByPath(element.effect_path) is { } system)
            return AddSpownEffect(system);
        return LoadEffectPrehabTry(element) is { } template ? AddSpownEffect(template.Clone()) : null;
    }

    SceneObject? LoadEffectPrehabTry(EffectElement element)
    {
        if (templates.Find(element.effect_id)?.Template is { } known && known.Exists())
            return known;
        var path = GetEffectPath(element, SceneManager.inst.graphicConfig.quality_Effect);
        if (path.Length == 0)
            return null;
        if (AssetBundleManager.instance.LoadAssetBundleObjectFromCache(GameConstants.RESOURCE_PATH_EFFECT + path) is SceneObject cached)
            return cached;
        LoadEffectResource(element, isResident: false);
        return null;
    }
}
