namespace Engine;

/// <summary>Plays sounds from the position of its object.</summary>
public sealed class AudioSource : Component
{
    [Bound] AudioClip? _clip;
    [Bound] bool _isLooping;
    AudioVoice? _voice;
    double _start;

    /// <summary>The sound to play. Setting another one stops the current sound.</summary>
    public AudioClip? Clip
    {
        get => _clip;
        set
        {
            if (_clip == value)
                return;
            Stop();
            _clip = value;
        }
    }

    /// <summary>Whether the sound repeats.</summary>
    public bool Loop
    {
        get => _isLooping;
        set
        {
            _isLooping = value;
            lock (AudioMixer.Gate)
                if (IsPlaying)
                    _voice!.IsLooping = value;
        }
    }

    /// <summary>Volume of this source, 0 to 1.</summary>
    [field: Bound] public float Volume { get; set; } = 1;

    /// <summary>Speed and pitch of the sound; 1 is as recorded.</summary>
    [field: Bound] public float Pitch { get; set; } = 1;

    /// <summary>Whether the source is silent. Its sounds continue to play without being heard.</summary>
    [field: Bound] public bool Mute { get; set; }

    /// <summary>Influence of the position on the sound: at 0 it sounds the same everywhere, at 1 it comes only from its position.</summary>
    [field: Bound] public float SpatialBlend { get; set; }

    /// <summary>Distance up to which the sound has its full volume.</summary>
    [field: Bound] public float MinDistance { get; set; } = 1;

    /// <summary>
    /// Distance from which on the sound is silent. Between <see cref="MinDistance"/> and this distance, its volume falls evenly.
    /// </summary>
    [field: Bound] public float MaxDistance { get; set; } = 500;

    /// <summary>Priority when too many sounds play at once: sounds with the highest numbers are left out.</summary>
    [field: Bound] public int Priority { get; set; } = 128;

    /// <summary>Whether the clip is playing. This is also true during its delay and while it is paused.</summary>
    public bool IsPlaying => _voice?.Source == this;

    /// <summary>Whether any sound of this source is playing, including those started by <see cref="PlayOnce"/>.</summary>
    public bool IsSounding => AudioMixer.Has(this);

    /// <summary>Play position in seconds. It can be set before playing.</summary>
    public float Time
    {
        get
        {
            lock (AudioMixer.Gate)
                return (float)(IsPlaying ? _voice!.Position / _voice.Clip.Rate : _start);
        }
        set
        {
            lock (AudioMixer.Gate)
                if (IsPlaying)
                    _voice!.MoveTo(Math.Max(0, value) * _voice.Clip.Rate);
                else
                    _start = Math.Max(0, value);
        }
    }

    /// <summary>Plays the clip after a delay in seconds. If the clip is already playing, it starts again.</summary>
    public void Play(double delay = 0)
    {
        var start = _start;
        Stop();
        if (_clip is { } clip && IsActive)
            _voice = AudioMixer.Start(clip, this, volume: 1, start * clip.Rate, delay, _isLooping);
    }

    /// <summary>Plays another clip once, in addition to the sounds that are already playing.</summary>
    public void PlayOnce(AudioClip clip, float volume = 1)
    {
        if (IsActive)
            AudioMixer.Start(clip, this, volume);
    }

    /// <summary>Stops the clip; the next call to play starts at its beginning.</summary>
    public void Stop()
    {
        lock (AudioMixer.Gate)
            if (IsPlaying)
                _voice!.Source = null;
        _voice = null;
        _start = 0;
    }

    protected override void OnDisable()
    {
        AudioMixer.StopAll(this);
        Stop();
    }

    /// <summary>Volume for the left and the right ear.</summary>
    internal Vector2 Hear(float volume)
    {
        volume *= Mute ? 0 : Volume;
        if (SpatialBlend <= 0 || volume <= 0 || AudioListener.Current is not { } ears)
            return new(volume);
        var way = Transform.Position - ears.Transform.Position;
        var distance = way.Length();
        var near = 1 - Math.Clamp((distance - MinDistance) / Math.Max(0.001f, MaxDistance - MinDistance), 0, 1);
        // A sound at the listener's own position comes equally from both sides.
        var side = distance < 0.001f ? 0 : Vector3.Dot(way / Math.Max(distance, MinDistance), ears.Transform.Right) * SpatialBlend;
        return new Vector2(MathF.Sqrt(1 - side), MathF.Sqrt(1 + side)) * (volume * float.Lerp(1, near, SpatialBlend));
    }
}
