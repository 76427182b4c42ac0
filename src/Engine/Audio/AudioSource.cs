namespace Engine;

/// <summary>Plays a clip from where its object stands.</summary>
public sealed class AudioSource : Component
{
    [Bound] AudioClip? _clip;
    [Bound] bool _isLooping;
    AudioVoice? _voice;
    double _start;

    /// <summary>What it plays. Another clip ends the one that sounds and begins at its start.</summary>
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

    /// <summary>Whether it begins anew at its end.</summary>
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

    /// <summary>From 0 to 1.</summary>
    [field: Bound] public float Volume { get; set; } = 1;

    /// <summary>How fast it plays, and how high it sounds; 1 is as recorded.</summary>
    [field: Bound] public float Pitch { get; set; } = 1;

    /// <summary>Silent, but it plays on.</summary>
    [field: Bound] public bool Mute { get; set; }

    /// <summary>0 is heard everywhere alike, 1 from its place only.</summary>
    [field: Bound] public float SpatialBlend { get; set; }

    /// <summary>Up to this distance it is as loud as it can be.</summary>
    [field: Bound] public float MinDistance { get; set; } = 1;

    /// <summary>From this distance on it is silent; in between its volume falls evenly.</summary>
    [field: Bound] public float MaxDistance { get; set; } = 500;

    /// <summary>When too many sounds play at once, the highest numbers are left out.</summary>
    [field: Bound] public int Priority { get; set; } = 128;

    /// <summary>True from the call that plays it to its end, during a delay and a pause too.</summary>
    public bool IsPlaying => _voice?.Source == this;

    /// <summary>Whether anything sounds from here, also what is only played once.</summary>
    public bool IsSounding => AudioMixer.Has(this);

    /// <summary>The play position in seconds; it can be set before playing.</summary>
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

    /// <summary>Plays the clip after some seconds; what this source plays already begins anew.</summary>
    public void Play(double delay = 0)
    {
        var start = _start;
        Stop();
        if (_clip is { } clip && IsActive)
            _voice = AudioMixer.Start(clip, this, volume: 1, start * clip.Rate, delay, _isLooping);
    }

    /// <summary>Plays another clip once, beside whatever sounds already.</summary>
    public void PlayOnce(AudioClip clip, float volume = 1)
    {
        if (IsActive)
            AudioMixer.Start(clip, this, volume);
    }

    /// <summary>Ends the clip; the next play begins at its start.</summary>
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

    /// <summary>How loud it is at the left and the right ear.</summary>
    internal Vector2 Hear(float volume)
    {
        volume *= Mute ? 0 : Volume;
        if (SpatialBlend <= 0 || volume <= 0 || AudioListener.Current is not { } ears)
            return new(volume);
        var way = Transform.Position - ears.Transform.Position;
        var distance = way.Length();
        var near = 1 - Math.Clamp((distance - MinDistance) / Math.Max(0.001f, MaxDistance - MinDistance), 0, 1);
        // A sound inside the head has no side.
        var side = distance < 0.001f ? 0 : Vector3.Dot(way / Math.Max(distance, MinDistance), ears.Transform.Right) * SpatialBlend;
        return new Vector2(MathF.Sqrt(1 - side), MathF.Sqrt(1 + side)) * (volume * float.Lerp(1, near, SpatialBlend));
    }
}
