using System.Collections;
using static AssetBundleManager;

/// <summary>Models by name, newest first. The models themselves are never shown or changed; only copies of them are.</summary>
sealed class ModelCache(Func<string, string> pathOf)
{
    // An entry without a model is still being loaded.
    readonly List<(string Name, SceneObject? Model)> _models = [];

    /// <summary>The model with this name, or null if it is not in memory.</summary>
    public SceneObject? Find(string name) => name.Length == 0 ? null
        : _models.Find(entry => entry.Name == name).Model is { IsDestroyed: false } known ? known
        : AssetBundleManager.instance.LoadAssetBundleObjectFromCache(pathOf(name)) as SceneObject;

    public void Add(string name, SceneObject model)
    {
        _models.RemoveAll(entry => entry.Name == name);
        _models.Insert(0, (name, model));
    }

    /// <summary>Waits until the model is loaded or has failed to load.</summary>
    public IEnumerator Load(string name)
    {
        if (name.Length == 0)
            yield break;
        while (_models.Exists(entry => entry.Name == name))
        {
            if (Find(name) is not null)
                yield break;
            yield return null;
        }
        _models.Insert(0, (name, null));
        SceneObject? loaded = null;
        try
        {
            yield return AssetBundleManager.instance.LoadAssetBundleObject(
                (_, asset) => loaded = asset as SceneObject,
                pathOf(name), LoadPriority.Height, CacheLifeTime.Scene);
        }
        finally
        {
            // Discards the model if the cache has been cleared while it was loading.
            if (_models.RemoveAll(entry => entry.Name == name) > 0 && loaded is not null)
                _models.Insert(0, (name, loaded));
        }
    }

    public void Trim(int most)
    {
        if (_models.Count > most)
            _models.RemoveRange(most, _models.Count - most);
    }

    public void Clear() => _models.Clear();
}
