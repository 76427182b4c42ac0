using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Sounds of 16 bits a sample as bundles hold them: how much each step from one to the next differs from the step before, the low bytes
/// of all first. They pack to two thirds of the room so, and come back as they were.
/// </summary>
static class PackedSound
{
    public const string Ending = ".steps";

    public static byte[] Pack(byte[] file)
    {
        var packed = (byte[])file.Clone();
        var samples = MemoryMarshal.Cast<byte, short>(file.AsSpan());
        var high = packed.AsSpan(samples.Length);
        var last = 0;
        var step = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var next = samples[i] - last;
            var change = (short)(next - step);
            // The sign comes last, so that small changes have empty high bytes.
            var code = change << 1 ^ change >> 15;
            packed[i] = (byte)code;
            high[i] = (byte)(code >> 8);
            last = samples[i];
            step = next;
        }
        return packed;
    }

    public static byte[] Unpack(byte[] packed)
    {
        var file = (byte[])packed.Clone();
        var samples = MemoryMarshal.Cast<byte, short>(file.AsSpan());
        var high = packed.AsSpan(samples.Length);
        var last = 0;
        var step = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var code = packed[i] | high[i] << 8;
            step += code >> 1 ^ -(code & 1);
            last = (short)(last + step);
            samples[i] = (short)last;
        }
        return file;
    }
}
