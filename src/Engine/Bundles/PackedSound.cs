using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Compact format for 16-bit sounds in bundles. Instead of the samples, it stores the differences between their differences, with all low
/// bytes before the high ones. Compressed, this takes two thirds of the space, without any loss.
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
            // Moves the sign to the lowest bit, so that small negative numbers also have a high byte of zero, which compresses well.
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
