using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

/// <summary>Calculates the checksum of files in a zip archive. The standard library does not check it when it reads them.</summary>
static class ZipChecksum
{
    const uint Polynomial = 0xEDB88320;
    const int Bytes = 256;

    /// <summary>
    /// Lookup tables for the checksum: the effect of each byte value if it is the last byte, and if one to seven further bytes follow.
    /// </summary>
    static readonly uint[] Steps = MakeSteps();

    // Handles eight bytes at a time, which is four times as fast. Tables have millions of bytes.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static uint Of(ReadOnlySpan<byte> bytes)
    {
        var steps = Steps.AsSpan(0, Bytes * sizeof(ulong));
        var sum = ~0u;
        foreach (var word in MemoryMarshal.Cast<byte, ulong>(bytes))
        {
            var mixed = word ^ sum;
            sum = steps[Bytes * 7 + (byte)mixed] ^ steps[Bytes * 6 + (byte)(mixed >> 8)]
                ^ steps[Bytes * 5 + (byte)(mixed >> 16)] ^ steps[Bytes * 4 + (byte)(mixed >> 24)]
                ^ steps[Bytes * 3 + (byte)(mixed >> 32)] ^ steps[Bytes * 2 + (byte)(mixed >> 40)]
                ^ steps[Bytes + (byte)(mixed >> 48)] ^ steps[(byte)(mixed >> 56)];
        }
        foreach (var rest in bytes[(bytes.Length & -sizeof(ulong))..])
            sum = steps[(byte)sum ^ rest] ^ sum >> 8;
        return ~sum;
    }

    static uint[] MakeSteps()
    {
        var steps = new uint[Bytes * sizeof(ulong)];
        for (var value = 0; value < Bytes; value++)
        {
            var step = (uint)value;
            for (var bit = 0; bit < 8; bit++)
                step = (step & 1) != 0 ? Polynomial ^ step >> 1 : step >> 1;
            steps[value] = step;
        }
        for (var i = Bytes; i < steps.Length; i++)
            steps[i] = steps[(byte)steps[i - Bytes]] ^ steps[i - Bytes] >> 8;
        return steps;
    }
}
