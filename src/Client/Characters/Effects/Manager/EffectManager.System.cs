using System.Collections;
using static AssetBundleManager;

// Effects that may be needed at any moment. They are loaded when the game starts and stay in memory until it ends.
public partial class EffectManager
{
    const int maxTryCount = 3;

    /// <summary>System effects, keyed by the path of their highest quality level.</summary>
    static readonly Dictionary<string, SystemEffect> sysEffectPrehabTable = [];

    sealed class SystemEffect
    {
        public SceneObject? template;
        public bool isFailed;
    }

    /// <summary>Whether the player has changed the quality of effects, so that the effects must be loaded again for the next map.</summary>
    public static bool needChangeEffectQuality;

    /// <summary>Loads the shadow that is shown below all characters.</summary>
    public static TaskHandle LoadShadowEffect(Action<string?> callback) =>
        instance.StartTask(LoadSystemEffect(callback, GlobalResources.instance.effectData.Find(m_ShadowID)));

    /// <summary>
    /// Loads all system effects in parallel. The callback receives the path of an effect that could not be loaded, or an empty string.
    /// </summary>
    public static TaskHandle LoadSystemEffectStart(Action<string> callback, Action<int, int>? progress) =>
        instance.StartTask(LoadSystemEffects(callback, progress));

    /// <summary>Creates the system effect with this ID; null if there is none. The caller must remove the effect.</summary>
    public SceneObject? GetSystemEffectObjectByID(string effectId) => Make(effectId);

    public SceneObject? GetSystemEffectObject(string path) => MakeByPath(path);

    static SceneObject? Make(string effectId) => GlobalResources.instance.effectData.Find(effectId) is { } element ? MakeByPath(element.effect_path) : null;

    static SceneObject? MakeByPath(string path)
    {
        if (!sysEffectPrehabTable.TryGetValue(path, out var known) || !known.template.Exists())
            return null;
        var effect = known.template.Clone();
        effect.Active = true;
        foreach (var animator in effect.GetAllBelow<Animator>())
            animator.Enabled = true;
        return effect;
    }

    /// <summary>Reloads all system effects in the current quality. The game cannot continue without them.</summary>
    public IEnumerator ChangeSystemEffectQualityTask()
    {
        foreach (var path in sysEffectPrehabTable.Keys)
        {
            foreach (var suffix in (string[])["", GameConstants.LOW_QUALITY_SUFFIX])
                AssetBundleManager.instance.RemoveMemoryCache(GameConstants.RESOURCE_PATH_EFFECT + path + suffix, unloadAllLoadedObjects: true);
        }
        sysEffectPrehabTable.Clear();
        var error = "";
        yield return LoadShadowEffect(failed => error = failed ?? "");
        if (error.Length == 0)
            yield return LoadSystemEffectStart(failed => error = failed, null);
        if (error.Length == 0)
        {
            needChangeEffectQuality = false;
            yield break;
        }
        Log.Error("effects", $"'{error}' cannot be had in the new quality; the game ends.");
        yield return CommonUtil.MessageBoxTask($"{StringTable.SystemUI4}\n\n{StringTable.SystemUI1}\n{StringTable.SystemUI5}");
        Services.ApplicationQuit(true);
    }

    static IEnumerator LoadSystemEffects(Action<string> callback, Action<int, int>? progress)
    {
        var effects = GlobalResources.instance.effectData.GetSystemEffects();
        var done = 0;
        var failed = "";
        if (effects.Count == 0)
            progress?.Invoke(1, 1);
        foreach (var effect in effects)
            instance.StartTask(LoadSystemEffect(path =>
            {
                done++;
                failed = string.IsNullOrEmpty(path) ? failed : path;
            }, effect));
        while (done < effects.Count && failed.Length == 0)
        {
            progress?.Invoke(effects.Count, done);
            yield return null;
        }
        callback(failed);
    }

    // Loads a system effect. The callback receives the effect's path if it could not be loaded, otherwise null.
    static IEnumerator LoadSystemEffect(Action<string?> callback, EffectElement? element)
    {
        if (element is not { is_sys_effect: true })
        {
            callback(null);
            yield break;
        }
        var path = element.effect_path;
        if (sysEffectPrehabTable.TryGetValue(path, out var known))
        {
            while (known is { template: null, isFailed: false })
                yield return null;
            callback(known.isFailed ? path : null);
            yield break;
        }
        var effect = sysEffectPrehabTable[path] = new();
        for (var tries = 0; tries < maxTryCount && effect.template is null; tries++)
            yield return AssetBundleManager.instance.LoadAssetBundleObject((error, asset) => effect.template = string.IsNullOrEmpty(error) ? asset as SceneObject : null,
                GameConstants.RESOURCE_PATH_EFFECT + path + SceneManager.inst.graphicConfig.LowEffectSuffix,
                element.is_load_first ? LoadPriority.Interrupt : LoadPriority.Height, CacheLifeTime.Transient);
        effect.isFailed = effect.template is null;
        callback(effect.isFailed ? path : "");
    }
}
