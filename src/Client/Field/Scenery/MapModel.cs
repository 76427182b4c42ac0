/// <summary>Loads a model from its file and adds it to its object.</summary>
[EffectPart]
public sealed class MapModel : Component
{
    [Bound] string _path = "";

    protected override void OnStart() => AssetBundleManager.instance?.LoadAssetBundleObject((_, thing) =>
    {
        if (this.Exists() && thing is SceneObject model)
            model.Clone(Object);
    }, _path, cacheLifeTime: AssetBundleManager.CacheLifeTime.Scene);
}
