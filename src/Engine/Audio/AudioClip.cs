using NVorbis;

namespace Engine;

/// <summary>A sound, 16 bits a sample. Long ones stay packed in memory, and each sounding unpacks what is heard next.</summary>
public sealed class AudioClip : EngineObject
{
    /// <summary>Names the sample with which an Ogg Vorbis file goes on after its end.</summary>
    public const string LoopTag = "LOOPSTART";

    const double LongestUnpacked = 5, PieceLength = 0.1;

    readonly short[] _samples = [];
    readonly byte[]? _file;

    /// <summary>A sound of one or two channels, their samples in turn.</summary>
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

    /// <summary>1 or 2.</summary>
    public int Channels { get; }

    /// <summary>Samples a second of each channel.</summary>
    public int Rate { get; }

    /// <summary>Samples of each channel.</summary>
    public int Frames { get; }

    /// <summary>Length in seconds.</summary>
    public float Length => (float)Frames / Rate;

    /// <summary>Whether its file says that it begins anew at its end.</summary>
    public bool IsLoop { get; init; }

    /// <summary>All samples of a short sound, none of a long one.</summary>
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

    /// <summary>Unpacks a long sound from its beginning.</summary>
    internal AudioStream Open() => new(this, _file!, (int)(Rate * PieceLength));
}
