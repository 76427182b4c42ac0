using System.Collections;

public partial class EffectManager
{
    /// <summary>In seconds.</summary>
    public const float UsualStayTime = 10;

    /// <summary>Makes an effect that begins with the next frame. One that was never loaded is not shown this time, but the next.</summary>
    public EffectController? GetEffectObject(string effectId) => GetEffectObject(GlobalResources.instance.effectData.Find(effectId));

    public EffectController? GetEffectObject(string effectId, float stayTime, float startTime, float speed) =>
        GetEffectObject(GlobalResources.instance.effectData.Find(effectId), stayTime, startTime, speed);

    /// <summary>Makes an effect that begins after a while and then stays for a while.</summary>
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

    /// <summary>The same at a place, or following an object; then the place is counted from it.</summary>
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

    /// <summary>An effect that ends when its owner dies.</summary>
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

    /// <summary>An effect that ends with the conditions of its owner.</summary>
    public EffectController? MakeConditionEffect(string effectId, SceneObject? target, FieldPlayerController? targetController,
        Vector3 position, Quaternion rotation, float stayTime, float startTime, float speed)
    {
        var effect = MakeEffect(effectId, target, position, rotation, stayTime, startTime, speed);
        effect?.SetTargetController(targetController, isCondition: true);
        return effect;
    }

    /// <summary>Loads an effect and makes it; calls back with none when it cannot be had.</summary>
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
