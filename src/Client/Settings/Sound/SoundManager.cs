using System.Collections;
using Config;

/// <summary>Plays the music and the sounds of the field.</summary>
public sealed partial class SoundManager : Component
{
    AudioSource _bgmAudioSource = null!;
    double _fadeTime;

    public static SoundManager instance { get; private set; } = null!;

    public SoundConfig soundConfig { get; } = new();
    public AudioSource bgmAudioSource => _bgmAudioSource;

    /// <summary>From here the distance of sounds is measured.</summary>
    public Transform? audioListenerTransform { get; set; }

    public void PlayBgm(AudioClip? clip, bool checkSameClip)
    {
        if (clip == null || checkSameClip && _bgmAudioSource.Clip == clip && _bgmAudioSource.IsPlaying)
            return;
        (_bgmAudioSource.Clip, _bgmAudioSource.Loop, _fadeTime) = (clip, true, 0);
        ApplyVolume(soundConfig.isMuteBgm, soundConfig.bgmVolume);
        _bgmAudioSource.Play();
    }

    /// <summary>Plays music by its name. There are no recordings yet.</summary>
    public void PlayBgm(string clipName, bool checkSameClip) => PlayBgm(GetAudioClip(clipName), checkSameClip);

    public void PlayTitleBgm() => PlayBgm("001_BGM_TITLE", checkSameClip: true);

    public AudioClip? GetAudioClip(string clipName) => null;

    public TaskHandle GetAudioClipWithLoad(Action<(AudioClip? clip, bool isLoaded)> callback, string clipName)
    {
        return StartTask(Load());

        IEnumerator Load()
        {
            callback((GetAudioClip(clipName), false));
            yield break;
        }
    }

    /// <summary>Lets the music die away over some seconds.</summary>
    public void BgmFadeOut(float seconds)
    {
        if (seconds > 0)
            _fadeTime = seconds;
        else
            _bgmAudioSource.Stop();
    }

    protected override void OnCreate()
    {
        instance = this;
        _bgmAudioSource = Object.GetOrAdd<AudioSource>();
        soundConfig.bgmDataChanged += ApplyVolume;
    }

    protected override void OnUpdate()
    {
        if (_fadeTime <= 0)
            return;
        _bgmAudioSource.Volume -= (float)(soundConfig.bgmVolume * Clock.Delta / _fadeTime);
        if (_bgmAudioSource.Volume > 0)
            return;
        _fadeTime = 0;
        _bgmAudioSource.Stop();
    }

    void ApplyVolume(bool isMute, float volume) => (_bgmAudioSource.Mute, _bgmAudioSource.Volume) = (isMute, volume);
}
