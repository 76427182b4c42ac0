/// <summary>What always sounds at a place: water, wind, a portal. Birds are heard by day, crickets by night: their names say so.</summary>
public sealed class SurroundSound : Component
{
    /// <summary>The kind of place at which a map names a sound.</summary>
    const string Kind = "sound";
    const string Daily = "_DAY", Nightly = "_NIGHT";

    [Bound] public string clip = "";

    /// <summary>How far it is heard, in metres.</summary>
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

    /// <summary>Lets a thing be heard for as long as it is there, if there is such a sound.</summary>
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
        // The same water at two places must not sound as one.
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
