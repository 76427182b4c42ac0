using System.Buffers.Binary;

namespace Engine;

/// <summary>Reads uncompressed WAV files with 8, 16, 24 or 32 bits for each sample, as integers or floating-point numbers.</summary>
static class WaveFile
{
    const int Fractions = 3, Extended = 0xFFFE;

    public static AudioClip Read(string name, ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8))
            throw new InvalidDataException("it is neither Ogg Vorbis nor WAV");

        int format = 0, channels = 0, rate = 0, bits = 0;
        for (var rest = file[12..]; rest.Length >= 8;)
        {
            var length = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]), (uint)rest.Length - 8);
            var chunk = rest.Slice(8, length);
            if (rest.StartsWith("fmt "u8) && length >= 16)
            {
                format = BinaryPrimitives.ReadUInt16LittleEndian(chunk);
                channels = BinaryPrimitives.ReadUInt16LittleEndian(chunk[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]);
                bits = BinaryPrimitives.ReadUInt16LittleEndian(chunk[14..]);
                if (format == Extended && length >= 26)
                    format = BinaryPrimitives.ReadUInt16LittleEndian(chunk[24..]);
            }
            else if (rest.StartsWith("data"u8))
            {
                if (channels is < 1 or > 2 || rate <= 0 || format is not (1 or Fractions) || bits is not (8 or 16 or 24 or 32))
                    throw new InvalidDataException($"its form (kind {format}, {channels} channels, {bits} bits, {rate} Hz) is not supported");
                return new AudioClip(name, Convert(chunk, bits / 8, format == Fractions, channels), channels, rate);
            }
            rest = rest[Math.Min(rest.Length, 8 + length + (length & 1))..];
        }
        throw new InvalidDataException("it holds no samples");
    }

    static short[] Convert(ReadOnlySpan<byte> data, int size, bool isFraction, int channels)
    {
        var samples = new short[data.Length / size / channels * channels];
        for (var i = 0; i < samples.Length; i++)
        {
            var sample = data.Slice(i * size, size);
            samples[i] =
                isFraction ? (short)(Math.Clamp(BinaryPrimitives.ReadSingleLittleEndian(sample), -1, 1) * short.MaxValue)
                : size == 1 ? (short)(sample[0] - 128 << 8)
                : BinaryPrimitives.ReadInt16LittleEndian(sample[(size - 2)..]);
        }
        return samples;
    }
}
