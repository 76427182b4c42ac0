using System.Collections;

/// <summary>Plays the short sounds of the interface. Few are heard all the time and stay; the others are loaded when they are needed.</summary>
public sealed partial class UISoundManager : Component
{
    const float PlayDelayTimeMax = 0.3f;

    static UISoundManager? _instance;

    readonly List<LoadedSound> loadedList = [];
    AudioSource audioSource = null!;
    double nextUnloadCheckTime;

    sealed class LoadedSound(SoundType type)
    {
        public readonly SoundType type = type;

        /// <summary>None while it is being loaded.</summary>
        public AudioClip? clip;

        /// <summary>When it may be forgotten, if ever.</summary>
        public double? unloadTime;
    }

    public static bool isPlaying => _instance.Exists() && _instance.audioSource.IsSounding;

    public UISoundConfig soundConfig => SceneManager.inst.uiSoundConfig;

    public static void PlaySound(SoundType type)
    {
        if (_instance.Exists())
            _instance.Play(type);
    }

    public void Play(SoundType type)
    {
        if (soundConfig.isMuteUi || !resourcePathDic.TryGetValue(type, out var setting))
            return;
        if (loadedList.Find(sound => sound.type == type) is { } known)
        {
            if (PlayClip(known.clip))
                known.unloadTime = Clock.Now + setting.unloadTime;
            return;
        }
        var requestTime = Clock.Now;
        Load(type, setting, sound =>
        {
            // A click that is heard late belongs to nothing any more.
            if (Clock.Now < requestTime + PlayDelayTimeMax)
                PlayClip(sound.clip);
            sound.unloadTime = Clock.Now + setting.unloadTime;
        });
    }

    /// <summary>Plays a sound once, beside what sounds already.</summary>
    public bool PlayClip(AudioClip? clip)
    {
        if (soundConfig.isMuteUi || clip is null)
            return false;
        audioSource.PlayOnce(clip, soundConfig.uiVolume);
        return true;
    }

    /// <summary>Loads the sounds that are heard most.</summary>
    public IEnumerator LoadSystem2DSound()
    {
        if (soundConfig.isMuteUi)
            yield break;
        foreach (var (type, setting) in resourcePathDic)
        {
            if (setting.unloadTime is null && !loadedList.Exists(sound => sound.type == type))
                Load(type, setting, _ => { });
        }
    }

    protected override void OnCreate()
    {
        _instance = this;
        audioSource = Object.Add<AudioSource>();
    }

    protected override void OnUpdate()
    {
        if (Clock.Now <= nextUnloadCheckTime)
            return;
        loadedList.RemoveAll(sound => sound.clip is not null && sound.unloadTime < Clock.Now);
        nextUnloadCheckTime = Clock.Now + 1;
    }

    void Load(SoundType type, SettingPack setting, Action<LoadedSound> onLoaded)
    {
        var sound = new LoadedSound(type);
        loadedList.Add(sound);
        AssetBundleManager.instance.LoadAssetBundleObject((_, clip) =>
        {
            sound.clip = clip as AudioClip;
            if (sound.clip is null)
                loadedList.Remove(sound);
            else
                onLoaded(sound);
        }, setting.path);
    }
}
