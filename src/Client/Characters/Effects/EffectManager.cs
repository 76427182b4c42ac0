/// <summary>Shows the effects of the field. There are none yet.</summary>
public sealed partial class EffectManager : SingletonBehaviour<EffectManager>
{
    /// <summary>The quality was changed; the next field loads its effects anew.</summary>
    public static bool needChangeEffectQuality;

    public static TaskHandle LoadShadowEffect(Action<string?> callback) => instance.StartTask(Nothing(() => callback(null)));

    public static TaskHandle LoadSystemEffectStart(Action<string> callback, Action<int, int>? progress) => instance.StartTask(Nothing(() =>
    {
        progress?.Invoke(1, 1);
        callback("");
    }));

    /// <summary>An effect that shows at once, if it is loaded.</summary>
    public EffectController? GetEffectObject(string effectId) => null;

    /// <summary>The same after a while and for a while.</summary>
    public EffectController? GetEffectObject(string effectId, float stayTime, float startTime, float speed) => null;
    public EffectController? GetEffectObject(EffectElement? element, float stayTime, float startTime, float speed) => null;

    public EffectController? GetEffectObject(
        EffectElement? element, Vector3 position, Quaternion rotation, float stayTime, float startTime, float speed, SceneObject? target) => null;

    /// <summary>An effect that ends with the conditions of a character.</summary>
    public EffectController? MakeConditionEffect(string effectId, SceneObject target, FieldPlayerController targetController,
        Vector3 position, Quaternion rotation, float stayTime, float startTime, float speed) => null;

    /// <summary>Calls back with an effect once it is loaded, or with none.</summary>
    public TaskHandle StartEffect(Action<EffectController?>? callback, string effectId, float stayTime, float startTime = 0) =>
        StartTask(Nothing(() => callback?.Invoke(null)));

    public void RemoveEffect(EffectController? controller)
    {
    }

    /// <summary>The shadow below a character.</summary>
    public SceneObject? SetShadowObject(SceneObject target) => null;
    public SceneObject? GetWaterRippleObject() => null;
    public SceneObject? GetWaterSplashObject() => null;

    /// <summary>An effect that is always in memory; whoever takes it owns it.</summary>
    public SceneObject? GetSystemEffectObjectByID(string effectId) => null;

    public void Reset()
    {
    }

    static System.Collections.IEnumerator Nothing(Action done)
    {
        done();
        yield break;
    }
}
