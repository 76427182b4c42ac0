namespace Engine;

/// <summary>
/// Mixes all sounds that are playing. The sound card requests the samples. Without a sound card, the game's clock advances the play
/// positions.
/// </summary>
public static class AudioMixer
{
    /// <summary>Samples per second for each of the two speakers.</summary>
    public const int Rate = 48000;

    const int MostAudible = 48;

    internal static readonly Lock Gate = new();

    static readonly List<AudioVoice> Voices = [];

    /// <summary>Whether there is a sound card that requests samples.</summary>
    public static bool HasCard { get; set; }

    /// <summary>Volume of the whole game, 0 to 1.</summary>
    public static float Volume { get; set; } = 1;

    /// <summary>
    /// Updates the positions and volumes of all sounds, once a frame. Without a sound card, it also advances their play positions.
    /// </summary>
    public static void Update()
    {
        lock (Gate)
        {
            if (Voices.Count > MostAudible)
                Voices.Sort(static (a, b) => (a.Source?.Priority ?? 0).CompareTo(b.Source?.Priority ?? 0));
            for (var i = 0; i < Voices.Count; i++)
            {
                var voice = Voices[i];
                var gain = voice.Source is null || i >= MostAudible ? Vector2.Zero : voice.Source.Hear(voice.Volume) * Volume;
                voice.WantedLeft = gain.X;
                voice.WantedRight = gain.Y;
                voice.Pitch = voice.Source?.Pitch ?? voice.Pitch;
                if (voice.Damage is { } damage && voice.Source is not null)
                {
                    Log.Warning("sound", $"The rest of '{voice.Clip.Name}' cannot be played: {damage}");
                    voice.Source = null;
                }
                if (!HasCard)
                    voice.Advance(Clock.Delta);
                // Only sounds that are already playing fade to their new volume. New sounds start at full volume.
                if (voice.IsFresh)
                {
                    voice.Left = gain.X;
                    voice.Right = gain.Y;
                    voice.IsFresh = false;
                }
            }
            Sweep();
        }
    }

    /// <summary>Fills the buffer with pairs of left and right samples. Can be called from the sound card's thread.</summary>
    public static void Mix(Span<float> output)
    {
        output.Clear();
        lock (Gate)
        {
            foreach (var voice in Voices)
            {
                if (!voice.IsFresh)
                    voice.Mix(output, Rate);
            }
            Sweep();
        }
        foreach (ref var sample in output)
            sample = Soften(sample);
    }

    // Rounds off peaks when many sounds play at once, because peaks that are cut off would crackle.
    static float Soften(float sample)
    {
        const float knee = 0.8f;
        var over = MathF.Abs(sample) - knee;
        return over <= 0 ? sample : MathF.CopySign(knee + (1 - knee) * MathF.Tanh(over / (1 - knee)), sample);
    }

    internal static AudioVoice Start(AudioClip clip, AudioSource source, float volume, double position = 0, double delay = 0, bool isLooping = false)
    {
        var voice = new AudioVoice(clip, source, volume, position, delay, isLooping);
        lock (Gate)
            Voices.Add(voice);
        return voice;
    }

    internal static void StopAll(AudioSource source)
    {
        lock (Gate)
            foreach (var voice in Voices)
            {
                if (voice.Source == source)
                    voice.Source = null;
            }
    }

    internal static bool Has(AudioSource source)
    {
        lock (Gate)
            return Voices.Exists(voice => voice.Source == source);
    }

    static void Sweep()
    {
        for (var i = Voices.Count - 1; i >= 0; i--)
        {
            var voice = Voices[i];
            var hasFaded = voice.Source is null && (!HasCard || voice is { Left: 0, Right: 0 });
            if (!voice.IsOver && !hasFaded)
                continue;
            voice.Source = null;
            Voices.RemoveAt(i);
        }
    }
}
