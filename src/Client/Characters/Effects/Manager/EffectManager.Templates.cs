using System.Collections;
using static AssetBundleManager;

public partial class EffectManager
{
    readonly EffectTemplateCache templates = new();

    static int effectPrehabCacheMax => GlobalResources.instance.constData.effectCashCount;

    public void ClearResidentCache() => templates.ClearResident();
    public void ClearTransientCache() => templates.ClearTransient();

    public void ClearCache()
    {
        ClearResidentCache();
        ClearTransientCache();
    }

    /// <summary>Loads an effect before it is needed. Returns null if the effect has no path.</summary>
    public TaskHandle? LoadEffectResource(EffectElement? element, bool isResident) =>
        element is null or { effect_path: "" } ? null : StartTask(LoadEffectResource(null, element, isResident));

    /// <summary>Loads the template of an effect. The callback receives the template, or null if it cannot be loaded.</summary>
    public IEnumerator LoadEffectResource(Action<SceneObject?>? dest, EffectElement? element, bool isResident)
    {
        var path = element is null ? "" : GetEffectPath(element, SceneManager.inst.graphicConfig.quality_Effect);
        if (path.Length == 0)
        {
            dest?.Invoke(null);
            yield break;
        }
        var key = element!.effect_id;
        while (templates.Find(key) is { } known)
        {
            if (known.Template.Exists())
            {
                dest?.Invoke(known.Template);
                yield break;
            }
            if (known.Template is not null)
                templates.Remove(key);
            else
                yield return null;
        }
        templates.Add(key, null, isResident);
        EngineObject? asset = null;
        var isOver = false;
        try
        {
            yield return AssetBundleManager.instance.LoadAssetBundleObject((_, loaded) => asset = loaded, GameConstants.RESOURCE_PATH_EFFECT + path,
                LoadPriority.Height, isResident ? CacheLifeTime.Transient : OPCManager.inst is { IsPvpField: true } ? CacheLifeTime.Resident : CacheLifeTime.Scene);
            isOver = true;
        }
        finally
        {
            // A lost connection can stop this coroutine. Others would then wait forever for the effect.
            if (!isOver && templates.Find(key) is { Template: null })
                templates.Remove(key);
        }
        // Discards the effect if the map has changed while it was loading, because the new map does not need it.
        if (templates.Find(key) is not { Template: null })
            asset = null;
        else if (asset is SceneObject template)
            templates.Add(key, template, isResident);
        else
            templates.Remove(key);
        dest?.Invoke(asset as SceneObject);
    }

    /// <summary>Path of an effect's file for a quality level; empty if the effect is not shown at this level.</summary>
    static string GetEffectPath(EffectElement element, GraphicConfig.QualityType quality) => quality switch
    {
        GraphicConfig.QualityType.Low => element.low_effect_path,
        GraphicConfig.QualityType.Middle => element.effect_path + GameConstants.LOW_QUALITY_SUFFIX,
        GraphicConfig.QualityType.High => element.effect_path,
        _ => "",
    };
}
