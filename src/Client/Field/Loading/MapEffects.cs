/// <summary>Effects that run permanently at fixed positions of a map, such as smoke, leaves or embers.</summary>
public static class MapEffects
{
    /// <summary>Type of the marker by which a map requests an effect at a position.</summary>
    const string Kind = "effect";

    public static void Create(SceneObject map, MapGround ground)
    {
        foreach (var place in ground.Find(Kind))
            AssetBundleManager.instance.LoadAssetBundleObject((_, effect) => Show(effect as SceneObject, place, map), $"effect/{place.Name}",
                cacheLifeTime: AssetBundleManager.CacheLifeTime.Scene);
    }

    static void Show(SceneObject? effect, MapPlace place, SceneObject map)
    {
        if (effect is null || !map.Exists())
            return;
        var shown = effect.Clone(map);
        shown.Transform.LocalPosition = place.Position;
        shown.Transform.LocalRotation = Angles.Yaw(place.Yaw);
        shown.Active = true;
    }
}
