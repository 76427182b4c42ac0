using System.Collections;
using static AssetBundleManager;

/// <summary>Models by their names, the newest first. They stay as they are: copies of them are shown.</summary>
sealed class ModelCache(Func<string, string> pathOf)
{
    // One without a model is on its way.
    readonly List<(string Name, SceneObject? Model)> _models = [];

    /// <summary>The model of a name if it is in memory.</summary>
    public SceneObject? Find(string name) => name.Length == 0 ? null
        : _models.Find(entry => entry.Name == name).Model is { IsDestroyed: false } known ? known
        : AssetBundleManager.instance.LoadAssetBundleObjectFromCache(pathOf(name)) as SceneObject;

    public void Add(string name, SceneObject model)
    {
        _models.RemoveAll(entry => entry.Name == name);
        _models.Insert(0, (name, model));
    }

    /// <summary>Ends when the model is there, or cannot be had.</summary>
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
            // If the cache was emptied meanwhile, the model is not wanted any more.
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
