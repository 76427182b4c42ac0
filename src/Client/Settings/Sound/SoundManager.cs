using System.Collections;

/// <summary>Plays the music and the sounds of the field.</summary>
public sealed class SoundManager : Component
{
    public static SoundManager instance { get; private set; } = null!;

    public SoundConfig soundConfig { get; } = new();

    /// <summary>From here the distance of sounds is measured.</summary>
    public Transform? audioListenerTransform { get; set; }

    /// <summary>Forgets what only the last field needed.</summary>
    public void Reset() => ResetSeCache();

    protected override void OnCreate()
    {
        instance = this;
        bgmAudioSource = Object.GetOrAdd<AudioSource>();
        _bgmAudioSource2 = Object.Add<AudioSource>();
        OnBgmSettingChanged(soundConfig.isMuteBgm, soundConfig.bgmVolume);
        soundConfig.bgmDataChanged += OnBgmSettingChanged;
    }

    protected override void OnUpdate()
    {
        RemoveSilentSounds();
        FadeBgm();
        SceneManager.voiceSoundMnaager?.DeleteResourceCheck();
    }

    // Music: two sources take turns, so that one track dies away while the next one begins.

    const string BgmFolder = "bgm/";
    const string TitleBgm = "001_BGM_TITLE";
    const float CrossFadeTime = 1;

    public enum BgmState { Wait, FadeIn, FadeOut, Playing }

    AudioSource _bgmAudioSource2 = null!;
    double bgmFadeStartTime;
    float bgmFadeTime;

    /// <summary>Carries the newest track.</summary>
    public AudioSource bgmAudioSource { get; private set; } = null!;

    public BgmState bgmState { get; private set; }

    /// <summary>Plays a track by its name, without a folder.</summary>
    public void PlayBgm(string name, bool checkSameClip) => BgmFadeIn(0, name, checkSameClip);

    public void PlayBgm(AudioClip? clip, bool checkSameClip) => BgmFadeIn(0, clip, checkSameClip);

    public void PlayTitleBgm() => BgmFadeIn(0, TitleBgm, checkSameClip: true);

    public void BgmFadeIn(float fadeTime, string name, bool checkSameClip)
    {
        if (checkSameClip && bgmAudioSource.Clip?.Name == name)
            return;
        AssetBundleManager.instance.LoadAssetBundleObject((_, music) => BgmFadeIn(fadeTime, music as AudioClip, checkSameClip), BgmFolder + name,
            AssetBundleManager.LoadPriority.Interrupt);
    }

    public void BgmFadeIn(float fadeTime, AudioClip? clip, bool checkSameClip)
    {
        if (clip is null || checkSameClip && CheckSameAudio(clip))
            return;
        Begin(clip, fadeTime);
    }

    /// <summary>Loads a track by its whole path and lets it take the place of the one that sounds.</summary>
    public TaskHandle BgmCrossFade(string path, float fadeTime = CrossFadeTime) =>
        AssetBundleManager.instance.LoadAssetBundleObject((_, music) => BgmCrossFade(fadeTime, music as AudioClip), path,
            AssetBundleManager.LoadPriority.Interrupt, AssetBundleManager.CacheLifeTime.Scene);

    public void BgmCrossFade(AudioClip? clip) => BgmCrossFade(CrossFadeTime, clip);

    public void BgmCrossFade(float fadeTime, AudioClip? clip)
    {
        if (clip is null || CheckSameAudio(clip))
            return;
        (bgmAudioSource, _bgmAudioSource2) = (_bgmAudioSource2, bgmAudioSource);
        Begin(clip, fadeTime);
    }

    /// <summary>Lets the music die away over some seconds.</summary>
    public void BgmFadeOut(float fadeTime)
    {
        bgmFadeTime = fadeTime;
        bgmFadeStartTime = Clock.Now;
        bgmState = BgmState.FadeOut;
    }

    public void BgmTimeSet(float time)
    {
        if (time < bgmAudioSource.Clip?.Length)
            bgmAudioSource.Time = time;
    }

    // Both sources are muted: else a muted player would hear each cross-fade.
    void OnBgmSettingChanged(bool isMute, float volume)
    {
        bgmAudioSource.Volume = volume;
        bgmAudioSource.Mute = isMute;
        _bgmAudioSource2.Mute = isMute;
    }

    // A track that dies away is not the same: to ask for it means to hear it again.
    bool CheckSameAudio(AudioClip clip) => bgmState is BgmState.FadeIn or BgmState.Playing && bgmAudioSource.Clip?.Name == clip.Name;

    void Begin(AudioClip clip, float fadeTime)
    {
        bgmAudioSource.Clip = clip;
        bgmAudioSource.Loop = true;
        bgmAudioSource.Volume = 0;
        bgmAudioSource.Play();
        bgmFadeTime = fadeTime;
        bgmFadeStartTime = Clock.Now;
        bgmState = BgmState.FadeIn;
    }

    void FadeBgm()
    {
        if (bgmState is BgmState.Wait or BgmState.Playing)
            return;
        var share = bgmFadeTime > 0 ? (float)Math.Clamp((Clock.Now - bgmFadeStartTime) / bgmFadeTime, 0, 1) : 1;
        bgmAudioSource.Volume = (bgmState == BgmState.FadeOut ? 1 - share : share) * soundConfig.bgmVolume;
        _bgmAudioSource2.Volume = (1 - share) * soundConfig.bgmVolume;
        if (Clock.Now <= bgmFadeStartTime + bgmFadeTime)
            return;
        var silent = bgmState == BgmState.FadeOut ? bgmAudioSource : _bgmAudioSource2;
        silent.Stop();
        silent.Clip = null;
        bgmState = bgmState == BgmState.FadeOut ? BgmState.Wait : BgmState.Playing;
    }

    // Sounds of the field stay in memory until the next one.

    // Without a clip: it is on its way.
    readonly Dictionary<string, (AudioClip? clip, bool isLoop)> audioClipCache = [];

    /// <summary>The sound of a path if it was loaded before; else none, and it is loaded for the next time.</summary>
    public AudioClip? GetAudioClip(string clipName)
    {
        AudioClip? clip = null;
        GetAudioClipWithLoad(loaded => clip = loaded.clip, clipName);
        return clip;
    }

    public TaskHandle GetAudioClipWithLoad(Action<(AudioClip? clip, bool isLoop)> callback, string clipName) => StartTask(LoadAudioClipInternal(callback, clipName));

    public void ResetSeCache() => audioClipCache.Clear();

    IEnumerator LoadAudioClipInternal(Action<(AudioClip? clip, bool isLoop)> callback, string clipName)
    {
        while (audioClipCache.TryGetValue(clipName, out var known))
        {
            if (known.clip is not null)
            {
                callback(known);
                yield break;
            }
            yield return null;
        }
        audioClipCache[clipName] = default;
        AudioClip? clip = null;
        yield return AssetBundleManager.instance.LoadAssetBundleObject((_, sound) => clip = sound as AudioClip, clipName,
            AssetBundleManager.LoadPriority.Height, AssetBundleManager.CacheLifeTime.Scene);
        // The field may have changed in the meantime.
        if (!audioClipCache.Remove(clipName) || clip is null)
            callback(default);
        else
            callback(audioClipCache[clipName] = (clip, clip.IsLoop));
    }

    // Sounds that come from a place. Too many at once would only be noise.

    const int maxSeNum = 10;
    const int maxSameSeNum = 3;
    const float maxSeDistanceMax = 25;
    const float sqrSeDistanceMax = maxSeDistanceMax * maxSeDistanceMax;

    /// <summary>Up to here it is the own character that is heard, in metres.</summary>
    const float ownReach = 0.5f;

    /// <summary>In seconds. Ears take what comes closer together for one.</summary>
    const double echoTime = 0.12;

    readonly List<SoundController> soundCtrlList = [];

    public bool isSoundPlayMax => soundCtrlList.Count >= maxSeNum;

    public bool IsSameSoundPlayMax(string clipName) => soundCtrlList.Count(sound => sound.Exists() && sound.clipName == clipName) >= maxSameSeNum;

    // Twelve who strike together would only be louder than one, and leave no room for anything else.
    bool IsEcho(string clipName) =>
        soundCtrlList.Exists(sound => sound.Exists() && sound.clipName == clipName && Clock.Now < sound.calledAt + echoTime);

    /// <summary>Plays a sound at a place. Gives its player if the sound was loaded already, to stop it by.</summary>
    public SoundController? AddSound(string clipName, Vector3 position, float delay = 0)
    {
        SoundController? added = null;
        AddSound(sound => added = sound, clipName, position, delay);
        return added;
    }

    /// <summary>Plays a sound at a place, over and over if it is to; that one sounds until it is removed.</summary>
    public void AddSound(Action<SoundController>? callback, string clipName, Vector3 position, float delay = 0, bool isLoopPlay = false) =>
        Add(clipName, position, sound =>
        {
            sound.isLoop = isLoopPlay;
            callback?.Invoke(sound);
        }, (sound, clip) => sound.CallSound(clip, position, delay, soundConfig.seVolume, maxSeDistanceMax));

    /// <summary>Plays a sound that is heard on both sides alike, for characters in windows.</summary>
    public void AddSound2D(Action<SoundController>? callback, string clipName, Vector3 position, float delay = 0) =>
        Add(clipName, position, sound => callback?.Invoke(sound), (sound, clip) => sound.CallSound2D(clip, position, delay, soundConfig.seVolume));

    /// <summary>Lets the own character be heard at work of which otherwise only a window would tell.</summary>
    public static void AddWorkSound(string clipName)
    {
        if (instance.Exists() && PlayerController.inst.Exists())
            instance.AddSound(static sound => sound.Vary(0.05f), clipName, PlayerController.inst.Transform.Position);
    }

    public void RemoveSound(SoundController? sound)
    {
        if (sound is null || !soundCtrlList.Remove(sound))
            return;
        if (sound.Exists())
            sound.Object.Destroy();
    }

    void Add(string clipName, Vector3 position, Action<SoundController> callback, Action<SoundController, AudioClip> play)
    {
        if (!NetManager.inst.Exists() || !NetManager.inst.isLogin || audioListenerTransform is not { } ears || soundConfig.isMuteSe)
            return;
        GetAudioClipWithLoad(loaded =>
        {
            var distance = Vector3.DistanceSquared(ears.Position, position);
            if (loaded.clip is not { } clip || isSoundPlayMax || IsSameSoundPlayMax(clip.Name) || distance > sqrSeDistanceMax
                || distance > ownReach * ownReach && IsEcho(clip.Name))
                return;
            if (Templates.Create("Sound/AudioSourcePrefab", Object)?.Get<SoundController>() is not { } sound)
                return;
            play(sound, clip);
            soundCtrlList.Add(sound);
            callback(sound);
        }, clipName);
    }

    void RemoveSilentSounds()
    {
        for (var i = soundCtrlList.Count - 1; i >= 0; i--)
        {
            var sound = soundCtrlList[i];
            if (sound.Exists() && sound.isSePlaying)
                continue;
            soundCtrlList.RemoveAt(i);
            if (sound.Exists())
                sound.Object.Destroy();
        }
    }
}
