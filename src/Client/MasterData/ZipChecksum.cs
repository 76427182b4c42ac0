using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

/// <summary>The sum by which a zip archive knows its files. The base library reads them without looking at it.</summary>
static class ZipChecksum
{
    const uint Polynomial = 0xEDB88320;
    const int Bytes = 256;

    /// <summary>What each value of a byte does to the sum, then what it does when one to seven bytes follow it.</summary>
    static readonly uint[] Steps = MakeSteps();

    // Tables have millions of bytes: eight at a time go four times as fast as one after the other.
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
