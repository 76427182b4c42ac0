using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Numbers that differ little from one to the next, laid so that a packed file becomes small: only the differences, and the lowest
/// bytes of all before the next higher ones.
/// </summary>
static class PackedNumbers
{
    const int Bytes = 4;

    // Hundreds of thousands pass in one call, here and below, before the runtime would find out that it pays.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Write(BinaryWriter to, ReadOnlySpan<int> numbers)
    {
        var count = numbers.Length;
        var packed = new byte[count * Bytes];
        var last = 0;
        for (var i = 0; i < count; i++)
        {
            var step = numbers[i] - last;
            last = numbers[i];
            // The sign comes last, so that small steps down have empty high bytes, too.
            var code = step << 1 ^ step >> 31;
            for (var part = 0; part < Bytes; part++)
                packed[part * count + i] = (byte)(code >> part * 8);
        }
        to.Write(packed.Length);
        to.Write(packed);
    }

    /// <summary>Reads numbers that belong together.</summary>
    public static int[] Read(BinaryReader from, string name)
    {
        var packed = MeshFile.ReadBytes(from, name);
        var numbers = GC.AllocateUninitializedArray<int>(CountIn(packed));
        Unpack(packed, numbers, step: 1);
        return numbers;
    }

    public static int CountIn(ReadOnlySpan<byte> packed) => packed.Length / Bytes;

    /// <summary>Lays the numbers at equal steps, among others.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Unpack(ReadOnlySpan<byte> packed, Span<int> to, int step)
    {
        var count = CountIn(packed);
        var low = packed[..count];
        var second = packed.Slice(count, count);
        var third = packed.Slice(count * 2, count);
        var high = packed.Slice(count * 3, count);
        var last = 0;
        var place = 0;
        for (var i = 0; i < low.Length; i++)
        {
            var code = (uint)(low[i] | second[i] << 8 | third[i] << 16 | high[i] << 24);
            last += (int)(code >> 1) ^ -(int)(code & 1);
            to[place] = last;
            place += step;
        }
    }
}
