/// <summary>What always sounds at a place of the map: water, wind.</summary>
public sealed class SurroundSound : Component
{
    /// <summary>The kind of place at which a map names a sound.</summary>
    const string Kind = "sound";

    AudioSource _source = null!;

    public static void Create(SceneObject map, MapGround ground)
    {
        foreach (var place in ground.Find(Kind))
        {
            var thing = new SceneObject(place.Name, map);
            thing.Transform.LocalPosition = place.Position;
            thing.Add<SurroundSound>()._source.MaxDistance = place.Size.X;
        }
    }

    protected override void OnCreate() =>
        _source = Object.Add(new AudioSource { Loop = true, SpatialBlend = 1, MinDistance = 2 });

    protected override void OnStart() => AssetBundleManager.instance.LoadAssetBundleObject((_, clip) =>
    {
        if (!this.Exists())
            return;
        _source.Clip = clip as AudioClip;
        _source.Play();
    }, Object.Name, cacheLifeTime: AssetBundleManager.CacheLifeTime.Scene);

    protected override void OnUpdate() => (_source.Mute, _source.Volume) = (SoundManager.instance.soundConfig.isMuteSe, SoundManager.instance.soundConfig.seVolume);
}
