using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Compact form of 16-bit sounds in bundles. It stores how much each step between two samples differs from the step before, and all low
/// bytes ahead of the high ones. That compresses to two thirds of the size without any loss.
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
            // The sign moves to the lowest bit, so that small changes have empty high bytes.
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
