using NVorbis;

namespace Engine;

/// <summary>
/// A sound with 16 bits for each sample. Long sounds stay compressed in memory and are decoded piece by piece while they play.
/// </summary>
public sealed class AudioClip : EngineObject
{
    /// <summary>Tag in an Ogg Vorbis file with the sample at which a looping sound continues after its end.</summary>
    public const string LoopTag = "LOOPSTART";

    const double LongestUnpacked = 5, PieceLength = 0.1;

    readonly short[] _samples = [];
    readonly byte[]? _file;

    /// <summary>Creates a sound with one or two channels. The samples of two channels alternate.</summary>
    public AudioClip(string name, short[] samples, int channels, int rate)
    {
        Name = name;
        _samples = samples;
        Channels = channels;
        Rate = rate;
        Frames = samples.Length / channels;
    }

    AudioClip(string name, byte[] file)
    {
        using var reader = new VorbisReader(new MemoryStream(file));
        Name = name;
        Channels = Math.Min(2, reader.Channels);
        Rate = reader.SampleRate;
        Frames = (int)reader.TotalSamples;
        IsLoop = reader.Tags.All.ContainsKey(LoopTag);
        var beginning = new AudioStream(this, file, Length > LongestUnpacked ? (int)(Rate * PieceLength) : Frames);
        if (beginning.Damage is { } damage)
            throw new InvalidDataException(damage);
        if (beginning.End < Frames)
            _file = file;
        else
            _samples = beginning.Samples[..^Channels].ToArray();
    }

    /// <summary>Number of channels, 1 or 2.</summary>
    public int Channels { get; }

    /// <summary>Samples per second in each channel.</summary>
    public int Rate { get; }

    /// <summary>Number of samples in each channel.</summary>
    public int Frames { get; }

    /// <summary>Length in seconds.</summary>
    public float Length => (float)Frames / Rate;

    /// <summary>Whether the sound's file marks the sound as looping.</summary>
    public bool IsLoop { get; init; }

    /// <summary>All samples of a short sound; empty for a long one, which is decoded while it plays.</summary>
    internal ReadOnlySpan<short> Samples => _samples;

    /// <summary>Reads an Ogg Vorbis or a WAV file.</summary>
    public static AudioClip Read(string name, byte[] file)
    {
        try
        {
            return file.AsSpan().StartsWith("OggS"u8) ? new AudioClip(name, file) : WaveFile.Read(name, file);
        }
        catch (Exception e) when (e is InvalidDataException or ArgumentException or EndOfStreamException)
        {
            throw new InvalidDataException($"The sound '{name}' cannot be read: {e.Message}", e);
        }
    }

    /// <summary>Starts to decode a long sound from its beginning.</summary>
    internal AudioStream Open() => new(this, _file!, (int)(Rate * PieceLength));
}
