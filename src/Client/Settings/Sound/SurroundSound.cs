/// <summary>
/// An ambient sound that always plays at a position on the map, for example at water or a portal. Sounds whose names end in _DAY or _NIGHT
/// play only by day or by night.
/// </summary>
[EffectPart]
public sealed class SurroundSound : Component
{
    /// <summary>Kind of map marker that defines the position and the name of an ambient sound.</summary>
    const string Kind = "sound";
    const string Daily = "_DAY", Nightly = "_NIGHT";

    [Bound] public string clip = "";

    /// <summary>Distance in metres within which the sound is heard.</summary>
    [Bound] public float range = 10;

    AudioSource _source = null!;

    public static void Create(SceneObject map, MapGround ground)
    {
        foreach (var place in ground.Find(Kind))
        {
            var thing = new SceneObject(place.Name, map);
            thing.Transform.LocalPosition = place.Position;
            thing.Add(new SurroundSound { clip = place.Name, range = place.Size.X });
        }
    }

    /// <summary>Adds a continuous sound to an object, if the sound exists.</summary>
    public static void AddTo(SceneObject thing, string clip, float range)
    {
        if (AssetBundleManager.instance.Exists(clip) && thing.Get<SurroundSound>() is null)
            thing.Add(new SurroundSound { clip = clip, range = range });
    }

    protected override void OnCreate() =>
        _source = Object.Add(new AudioSource { Loop = true, SpatialBlend = 1, MinDistance = 2, MaxDistance = range });

    protected override void OnStart() => AssetBundleManager.instance.LoadAssetBundleObject((_, sound) =>
    {
        if (!this.Exists() || sound is not AudioClip loop)
            return;
        _source.Clip = loop;
        // Starts each sound at a random time within the clip, so that the same sound at two positions is not synchronous.
        _source.Time = GameRandom.Range(0, loop.Length);
        _source.Play();
    }, clip, cacheLifeTime: AssetBundleManager.CacheLifeTime.Scene);

    protected override void OnUpdate()
    {
        var settings = SoundManager.instance.soundConfig;
        _source.Mute = settings.isMuteSe;
        _source.Volume = settings.seVolume * Share;
    }

    float Share
    {
        get
        {
            var night = Math.Min(1, SceneSettings.Daylight.Stars);
            return clip.EndsWith(Daily, StringComparison.Ordinal) ? 1 - night : clip.EndsWith(Nightly, StringComparison.Ordinal) ? night : 1;
        }
    }
}
