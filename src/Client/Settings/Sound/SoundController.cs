/// <summary>A single sound that comes from a position in the game world.</summary>
public sealed class SoundController : Component
{
    const int Priority = 128;

    public AudioSource audioSource { get; private set; } = null!;

    public string clipName => audioSource.Clip?.Name ?? "";
    public bool isSePlaying => audioSource.IsPlaying;

    /// <summary>Time at which the sound begins.</summary>
    public double startsAt { get; private set; }

    public bool isLoop
    {
        get => audioSource.Loop;
        set => audioSource.Loop = value;
    }

    public void CallSound(AudioClip clip, Vector3 position, float delay, float volume, float maxDistance)
    {
        audioSource.MaxDistance = maxDistance;
        Call(clip, position, delay, volume);
    }

    public void CallSound2D(AudioClip clip, Vector3 position, float delay, float volume)
    {
        audioSource.SpatialBlend = 0;
        Call(clip, position, delay, volume);
    }

    /// <summary>Changes the pitch slightly at random, because a repeated sound would become tiring if it were always the same.</summary>
    public void Vary(float spread, float pitch = 1) => audioSource.Pitch = pitch * GameRandom.Range(1 - spread, 1 + spread);

    protected override void OnCreate() => audioSource = Object.GetOrAdd<AudioSource>();

    void Call(AudioClip clip, Vector3 position, float delay, float volume)
    {
        startsAt = Clock.Now + delay;
        audioSource.Clip = clip;
        audioSource.Priority = Priority;
        audioSource.Volume = volume;
        Transform.Position = position;
        Transform.Rotation = Quaternion.Identity;
        audioSource.Play(delay);
    }
}
