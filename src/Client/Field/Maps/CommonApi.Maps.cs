using System.Collections;

public partial class CommonApi
{
    /// <summary>Opens a map; calls back with its root, or with none when it cannot be read.</summary>
    public static IEnumerator LoadMapScene(Action<SceneObject?> dst, string path)
    {
        MapScene? map = null;
        yield return AssetBundleManager.LoadMapBundle((_, loaded) => map = loaded, path);
        if (map == null)
        {
            Log.Error("field", $"The map '{path}' cannot be opened.");
            dst(null);
            yield break;
        }
        FieldMap.Open(map);
        var root = map.Create();
        map.ApplyLight();
        dst(root);
    }

    /// <summary>Loads what a field needs at once; calls back with the things by their paths, none for those that are missing.</summary>
    public static IEnumerator LoadMapResourceStart(Action<Dictionary<string, EngineObject?>> dst, MobfieldInResponse mobfieldin, params string[] add_resource_paths)
    {
        var music = GlobalResources.instance.fieldData.Find(mobfieldin.inFieldGeometryNumber)?.bgm_name;
        var loaded = new Dictionary<string, EngineObject?>();
        foreach (var path in add_resource_paths.Prepend(music ?? "").Where(path => path.Length > 0).Distinct())
            yield return AssetBundleManager.instance.LoadAssetBundleObject((_, thing) => loaded[path] = thing, path,
                AssetBundleManager.LoadPriority.Height, AssetBundleManager.CacheLifeTime.Scene);
        dst(loaded);
    }
}
