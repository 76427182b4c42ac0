using System.Collections;

namespace GachaDirection;

/// <summary>Base class for players that show a film over the interface. A film must be loaded first, and unloaded afterwards.</summary>
public abstract class MoviePlayerBase : Component
{
    bool prevPlaying;

    /// <summary>Called once, in the frame after the film has ended or was stopped.</summary>
    public Action? OnPlayEnd { get; set; }

    protected VideoPlayer? videoPlayer { get; set; }

    public virtual bool isPlaying => videoPlayer is { isPlaying: true };

    public static MoviePlayerBase Create() => new SceneObject("MoviePlayer").Add<MoviePlayer_CreateFromFile>();

    /// <summary>Loads a film. The callback receives true if the film exists.</summary>
    public abstract IEnumerator Load(Action<bool> callback, string path);

    public virtual void Play() => Film?.Play(CanvasManager.instance);

    public virtual void Stop() => Film?.Stop();

    public virtual void SetVolume(bool isMute, float volume) => Film?.SetVolume(isMute, volume);

    public virtual void Unload()
    {
        Film?.Object.Destroy();
        videoPlayer = null;
    }

    protected override void OnUpdate()
    {
        if (prevPlaying && !isPlaying)
            OnPlayEnd?.Invoke();
        prevPlaying = isPlaying;
    }

    protected override void OnDestroy() => Unload();

    /// <summary>Finds the film's player component in a loaded object, and prepares it.</summary>
    protected IEnumerator Take(SceneObject? film)
    {
        Unload();
        videoPlayer = film?.Get<VideoPlayer>();
        if (videoPlayer is not null)
            yield return videoPlayer.Prepare();
    }

    VideoPlayer? Film => videoPlayer.Exists() ? videoPlayer : null;
}
