/// <summary>
/// A film that consists of animated objects and a sound. The objects move over the whole interface for some seconds. The film is inactive
/// until it is played.
/// </summary>
[EffectPart]
public sealed class VideoPlayer : Component
{
    // Converts the film's units to canvas units. One unit of a film is half the height of the screen, which is 540 canvas units.
    const float Scale = 540;

    [Bound] public float length = 5;

    /// <summary>Asset path of the film's sound.</summary>
    [Bound] public string track = "";

    AudioClip? _clip;
    AudioSource? _sound;
    double _end;

    public bool isPlaying => this.Exists() && Clock.Now < _end;

    /// <summary>Loads the sound in advance, so that it starts together with the pictures.</summary>
    public TaskHandle Prepare() => AssetBundleManager.instance.LoadAssetBundleObject((_, sound) => _clip = sound as AudioClip, track);

    public void Play(CanvasManager canvas)
    {
        Stop();
        Object.SetParent(canvas.GetLayer(CanvasManager.Layer.UIEffect), keepWorld: false);
        Transform.LocalScale = new(Scale);
        CommonApiBase.SetLayer(Transform, Layers.Ui);
        foreach (var part in Object.GetAllBelow<BillBoardObject>())
            part.TargetCamera = canvas.uiCamera;
        Object.Active = true;
        Sound.Clip = _clip;
        Sound.Play();
        _end = Clock.Now + length;
    }

    public void Stop()
    {
        _end = 0;
        Object.Active = false;
    }

    public void SetVolume(bool isMute, float volume)
    {
        Sound.Mute = isMute;
        Sound.Volume = volume;
    }

    AudioSource Sound => _sound ??= Object.GetOrAdd<AudioSource>();

    protected override void OnUpdate()
    {
        if (!isPlaying)
            Stop();
    }
}
