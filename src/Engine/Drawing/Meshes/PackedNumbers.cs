using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Compact format for numbers that differ little from one to the next. It stores only the differences, with the lowest bytes of all numbers
/// before the higher ones, so that the file compresses well.
/// </summary>
static class PackedNumbers
{
    const int Bytes = 4;

    // Optimised from the first call on: a single call handles hundreds of thousands of numbers, long before the runtime would optimise by
    // itself.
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
            // Moves the sign to the lowest bit, so that small negative differences also have high bytes of zero.
            var code = step << 1 ^ step >> 31;
            for (var part = 0; part < Bytes; part++)
                packed[part * count + i] = (byte)(code >> part * 8);
        }
        to.Write(packed.Length);
        to.Write(packed);
    }

    /// <summary>Reads a list of numbers. The name is that of their mesh, for error messages.</summary>
    public static int[] Read(BinaryReader from, string name)
    {
        var packed = MeshFile.ReadBytes(from, name);
        var numbers = GC.AllocateUninitializedArray<int>(CountIn(packed));
        Unpack(packed, numbers, step: 1);
        return numbers;
    }

    public static int CountIn(ReadOnlySpan<byte> packed) => packed.Length / Bytes;

    /// <summary>Reads numbers into every n-th element of an array, for example all x coordinates of a mesh.</summary>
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
