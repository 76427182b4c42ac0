// Plays the music. Two audio sources take turns, so that one track fades out while the next one fades in.
public partial class SoundManager
{
    const string BgmFolder = "bgm/";
    const string TitleBgm = "001_BGM_TITLE";
    const float CrossFadeTime = 1;

    public enum BgmState { Wait, FadeIn, FadeOut, Playing }

    AudioSource _bgmAudioSource2 = null!;
    double bgmFadeStartTime;
    float bgmFadeTime;

    /// <summary>Audio source that plays the newest track.</summary>
    public AudioSource bgmAudioSource { get; private set; } = null!;

    public BgmState bgmState { get; private set; }

    /// <summary>Plays a music track by its name, without a folder.</summary>
    public void PlayBgm(string name, bool checkSameClip) => BgmFadeIn(0, name, checkSameClip);

    public void PlayBgm(AudioClip? clip, bool checkSameClip) => BgmFadeIn(0, clip, checkSameClip);

    public void PlayTitleBgm() => BgmFadeIn(0, TitleBgm, checkSameClip: true);

    public void BgmFadeIn(float fadeTime, string name, bool checkSameClip)
    {
        if (checkSameClip && CheckSameAudio(name))
            return;
        AssetBundleManager.instance.LoadAssetBundleObject((_, music) => BgmFadeIn(fadeTime, music as AudioClip, checkSameClip), BgmFolder + name,
            AssetBundleManager.LoadPriority.Interrupt);
    }

    public void BgmFadeIn(float fadeTime, AudioClip? clip, bool checkSameClip)
    {
        if (clip is null || checkSameClip && CheckSameAudio(clip.Name))
            return;
        Begin(clip, fadeTime);
    }

    /// <summary>Loads a track by its full path, and crossfades to it from the current track.</summary>
    public TaskHandle BgmCrossFade(string path, float fadeTime = CrossFadeTime) =>
        AssetBundleManager.instance.LoadAssetBundleObject((_, music) => BgmCrossFade(fadeTime, music as AudioClip), path,
            AssetBundleManager.LoadPriority.Interrupt, AssetBundleManager.CacheLifeTime.Scene);

    public void BgmCrossFade(AudioClip? clip) => BgmCrossFade(CrossFadeTime, clip);

    public void BgmCrossFade(float fadeTime, AudioClip? clip)
    {
        if (clip is null || CheckSameAudio(clip.Name))
            return;
        (bgmAudioSource, _bgmAudioSource2) = (_bgmAudioSource2, bgmAudioSource);
        Begin(clip, fadeTime);
    }

    /// <summary>Fades the music out over some seconds.</summary>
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

    // Mutes both audio sources, because players who have switched the music off would otherwise hear each transition between tracks.
    void OnBgmSettingChanged(bool isMute, float volume)
    {
        bgmAudioSource.Volume = volume;
        bgmAudioSource.Mute = isMute;
        _bgmAudioSource2.Mute = isMute;
    }

    // Whether this track is already playing. A track that is fading out does not count, so it is started again.
    bool CheckSameAudio(string? name) => bgmState is BgmState.FadeIn or BgmState.Playing && bgmAudioSource.Clip?.Name == name;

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
        var isFadingOut = bgmState == BgmState.FadeOut;
        var left = (1 - share) * soundConfig.bgmVolume;
        // Limits the start volume of the fade-out. The old track may still have been fading in, or already have been fading out, and must
        // not become louder again.
        _bgmAudioSource2.Volume = Math.Min(_bgmAudioSource2.Volume, left);
        bgmAudioSource.Volume = isFadingOut ? Math.Min(bgmAudioSource.Volume, left) : share * soundConfig.bgmVolume;
        if (Clock.Now <= bgmFadeStartTime + bgmFadeTime)
            return;
        End(_bgmAudioSource2);
        if (isFadingOut)
            End(bgmAudioSource);
        bgmState = isFadingOut ? BgmState.Wait : BgmState.Playing;
    }

    static void End(AudioSource source)
    {
        source.Stop();
        source.Clip = null;
    }
}
