using NVorbis;

namespace Engine;

/// <summary>A sound in memory, 16 bits a sample. Long ones are still being unpacked while they already play.</summary>
public sealed class AudioClip : EngineObject
{
    const double UnpackedAtOnce = 5;

    readonly short[] _samples;
    volatile int _ready;
    volatile string? _damage;

    /// <summary>A sound of one or two channels, their samples in turn.</summary>
    public AudioClip(string name, short[] samples, int channels, int rate)
    {
        (Name, _samples, Channels, Rate) = (name, samples, channels, rate);
        _ready = Frames;
    }

    AudioClip(string name, VorbisReader reader)
    {
        (Name, Channels, Rate) = (name, Math.Min(2, reader.Channels), reader.SampleRate);
        _samples = new short[reader.TotalSamples * Channels];
    }

    public int Channels { get; }

    /// <summary>Samples a second of each channel.</summary>
    public int Rate { get; }

    /// <summary>Samples of each channel.</summary>
    public int Frames => _samples.Length / Channels;

    /// <summary>Length in seconds.</summary>
    public float Length => (float)Frames / Rate;

    /// <summary>Whether its file says that it begins anew at its end.</summary>
    public bool IsLoop { get; init; }

    /// <summary>What is wrong with its file, found while it was unpacked.</summary>
    internal string? Damage => _damage;

    /// <summary>Reads an Ogg Vorbis or a WAV file.</summary>
    public static AudioClip Read(string name, byte[] file)
    {
        try
        {
            return file.AsSpan().StartsWith("OggS"u8) ? ReadVorbis(name, file) : WaveFile.Read(name, file);
        }
        catch (Exception e) when (e is InvalidDataException or ArgumentException or EndOfStreamException)
        {
            throw new InvalidDataException($"The sound '{name}' cannot be read: {e.Message}", e);
        }
    }

    /// <summary>The samples that are there: fewer than the whole while a long sound is being unpacked.</summary>
    internal ReadOnlySpan<short> Samples => _samples.AsSpan(0, _ready * Channels);

    static AudioClip ReadVorbis(string name, byte[] file)
    {
        var reader = new VorbisReader(new MemoryStream(file), closeOnDispose: true);
        var clip = new AudioClip(name, reader);
        if (clip.Length <= UnpackedAtOnce)
            clip.Unpack(reader);
        else
            Task.Run(() => clip.Unpack(reader));
        return clip;
    }

    void Unpack(VorbisReader reader)
    {
        try
        {
            using var _ = reader;
            var part = new float[reader.SampleRate / 4 * reader.Channels];
            for (int count, at = 0; (count = reader.ReadSamples(part, 0, part.Length) / reader.Channels) > 0 && at < Frames; _ready = at)
            {
                for (var i = 0; i < count && at < Frames; i++, at++)
                {
                    for (var c = 0; c < Channels; c++)
                        _samples[at * Channels + c] = (short)(Math.Clamp(part[i * reader.Channels + c], -1, 1) * short.MaxValue);
                }
            }
        }
        catch (Exception e)
        {
            _damage = e.Message;
        }
    }
}
