using System.Collections;
using static AssetBundleManager;

public sealed partial class MobManager
{
    /// <summary>Calls back with the model of a kind of monster, which stays as it is: copies of it are shown.</summary>
    public IEnumerator GetMonsterMeshOrLoad(string msh_name, Action<SceneObject>? found)
    {
        if (msh_name.Length == 0)
            yield break;
        yield return AssetBundleManager.instance.LoadAssetBundleObject((_, asset) =>
        {
            if (asset is SceneObject model)
                found?.Invoke(model);
        }, msh_name + SceneManager.inst.graphicConfig.LowMonsterSuffix, LoadPriority.Normal, CacheLifeTime.Scene);
    }

    public IEnumerator LoadMonsterResourceToCache(string msh_name) => GetMonsterMeshOrLoad(msh_name, null);
}
