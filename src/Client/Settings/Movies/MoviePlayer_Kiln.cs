using System.Collections;

namespace GachaDirection;

/// <summary>Plays films that are loaded from asset bundles, like all other content.</summary>
public sealed class MoviePlayer_Kiln : MoviePlayerBase
{
    string? moviePath;

    public override IEnumerator Load(Action<bool> callback, string path)
    {
        moviePath = null;
        SceneObject? movie = null;
        yield return AssetBundleManager.instance.LoadAssetBundleObject((_, asset) => movie = asset as SceneObject, path,
            AssetBundleManager.LoadPriority.Interrupt, AssetBundleManager.CacheLifeTime.Scene);
        if (movie is not null)
        {
            yield return Take(movie.Clone(Object));
            moviePath = path;
        }
        callback(movie is not null);
    }

    public override void Unload()
    {
        base.Unload();
        if (moviePath is not null && AssetBundleManager.isInitialized)
            AssetBundleManager.instance.RemoveMemoryCache(moviePath, unloadAllLoadedObjects: true);
        moviePath = null;
    }
}
