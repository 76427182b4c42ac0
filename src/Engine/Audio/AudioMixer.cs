namespace Engine;

/// <summary>Adds up all that sounds. A sound card asks for samples; without one the game's clock moves the play positions.</summary>
public static class AudioMixer
{
    /// <summary>Samples a second that go out on each of the two sides.</summary>
    public const int Rate = 48000;

    const int MostAudible = 48;

    internal static readonly Lock Gate = new();

    static readonly List<AudioVoice> Voices = [];

    /// <summary>Whether a card takes the samples.</summary>
    public static bool HasCard { get; set; }

    /// <summary>Volume of everything, 0 to 1.</summary>
    public static float Volume { get; set; } = 1;

    /// <summary>Once a frame: places and volumes as they are now, and the time when there is no card.</summary>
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
                // Only what goes on is faded; a new sound keeps its full attack.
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

    /// <summary>Fills pairs of left and right samples; the card's own thread may call it.</summary>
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

    // Where much sounds at once, peaks bend instead of breaking off.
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
