using NVorbis;

namespace Engine;

/// <summary>Decodes a long sound piece by piece while it plays. Only one thread at a time may use it.</summary>
sealed class AudioStream
{
    readonly AudioClip _clip;
    readonly byte[] _file;
    readonly float[] _unpacked = new float[4096];
    readonly short[] _samples, _opening;
    VorbisReader _reader;

    /// <summary>Decodes the first piece of a sound. The length of a piece is given in samples for each channel.</summary>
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

    /// <summary>Index of the first sample in the decoded piece.</summary>
    public int First { get; private set; }

    /// <summary>Index of the sample after the decoded piece.</summary>
    public int End { get; private set; }

    /// <summary>
    /// Samples of the decoded piece, and one more for each channel: the next sample of the sound, or at its end the first one.
    /// </summary>
    public ReadOnlySpan<short> Samples => Piece;

    /// <summary>Error in the sound's file; null if none was found so far.</summary>
    public string? Damage { get; private set; }

    Span<short> Piece => _samples.AsSpan(0, (End - First + 1) * _clip.Channels);

    /// <summary>Number of samples that have to be decoded to get from the current piece to this sample.</summary>
    public int WayTo(int frame) => frame < First ? frame : Math.Max(0, frame - End);

    /// <summary>Decodes the piece that begins with this sample.</summary>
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

    // Samples that are missing in a damaged file become silence.
    void Unpack(int frame, Span<short> samples)
    {
        var own = _clip.Channels;
        var stored = _reader.Channels;
        try
        {
            // The decoder can only move forward, so going back requires opening the file again.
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
