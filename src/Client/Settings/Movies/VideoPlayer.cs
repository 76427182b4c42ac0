/// <summary>A film: drawn things that move over the whole interface for a while, and what is heard with them. It sleeps until it is played.</summary>
public sealed class VideoPlayer : Component
{
    // Things of a film are measured in halves of the screen's height.
    const float Scale = 540;

    [Bound] public float length = 5;

    /// <summary>The path of what is heard.</summary>
    [Bound] public string track = "";

    AudioClip? _clip;
    AudioSource? _sound;
    double _end;

    public bool isPlaying => this.Exists() && Clock.Now < _end;

    /// <summary>Loads what is heard, so that it begins with the pictures.</summary>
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
