using NVorbis;

namespace Engine;

/// <summary>Unpacks a sound piece by piece, where it is heard. The mixer's lock guards what sounds.</summary>
sealed class AudioStream
{
    readonly AudioClip _clip;
    readonly byte[] _file;
    readonly float[] _unpacked = new float[4096];
    readonly short[] _samples, _opening;
    VorbisReader _reader;

    /// <summary>Begins with the first piece; all have so many frames.</summary>
    public AudioStream(AudioClip clip, byte[] file, int length)
    {
        _clip = clip;
        _file = file;
        _reader = Read(file);
        End = length;
        _samples = new short[(length + 1) * clip.Channels];
        Unpack(0, _samples);
        _opening = _samples[..clip.Channels];
    }

    /// <summary>The first frame that is unpacked now.</summary>
    public int First { get; private set; }

    /// <summary>The frame after the last one.</summary>
    public int End { get; private set; }

    /// <summary>Their samples, then those of the frame that follows: after the last one of the clip that is its first.</summary>
    public ReadOnlySpan<short> Samples => Piece;

    /// <summary>What is wrong with the file, found on the way.</summary>
    public string? Damage { get; private set; }

    Span<short> Piece => _samples.AsSpan(0, (End - First + 1) * _clip.Channels);

    /// <summary>Unpacks the piece that begins with a frame.</summary>
    public void MoveTo(int frame)
    {
        var known = frame == End ? Piece[^_clip.Channels..] : [];
        known.CopyTo(_samples);
        First = frame;
        End = Math.Min(frame + _samples.Length / _clip.Channels - 1, _clip.Frames);
        var ending = End == _clip.Frames ? _opening : [];
        ending.CopyTo(Piece[^ending.Length..]);
        Unpack(frame + known.Length / _clip.Channels, Piece[known.Length..^ending.Length]);
    }

    // What the file lacks is silent.
    void Unpack(int frame, Span<short> samples)
    {
        var own = _clip.Channels;
        var stored = _reader.Channels;
        try
        {
            // The reader only finds its way forwards.
            if (_reader.SamplePosition > frame)
                _reader = Read(_file);
            while (_reader.SamplePosition < frame && ReadFrames(frame - _reader.SamplePosition) > 0) { }
            while (samples.Length > 0 && ReadFrames(samples.Length / own) is > 0 and var count)
            {
                for (var i = 0; i < count; i++)
                {
                    for (var c = 0; c < own; c++)
                        samples[i * own + c] = (short)(Math.Clamp(_unpacked[i * stored + c], -1, 1) * short.MaxValue);
                }
                samples = samples[(count * own)..];
            }
        }
        catch (Exception e)
        {
            Damage = e.Message;
        }
        samples.Clear();
    }

    int ReadFrames(long most) =>
        _reader.ReadSamples(_unpacked, 0, (int)Math.Min(_unpacked.Length / _reader.Channels, most) * _reader.Channels) / _reader.Channels;

    static VorbisReader Read(byte[] file) => new(new MemoryStream(file), closeOnDispose: true);
}
