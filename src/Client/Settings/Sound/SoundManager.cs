/// <summary>Plays the music and the sounds of the game world.</summary>
public sealed partial class SoundManager : Component
{
    public static SoundManager instance { get; private set; } = null!;

    public SoundConfig soundConfig { get; } = new();

    /// <summary>Position from which the distance of sounds is measured.</summary>
    public Transform? audioListenerTransform { get; set; }

    /// <summary>Unloads the sounds of the previous map.</summary>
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
}
