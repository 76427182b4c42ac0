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

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static int[] Read(BinaryReader from, string name)
    {
        var packed = MeshFile.ReadBlock<byte>(from, name);
        var numbers = new int[packed.Length / Bytes];
        var last = 0;
        var low = Part(0);
        var second = Part(1);
        var third = Part(2);
        var high = Part(3);
        for (var i = 0; i < numbers.Length; i++)
        {
            var code = (uint)(low[i] | second[i] << 8 | third[i] << 16 | high[i] << 24);
            last += (int)(code >> 1) ^ -(int)(code & 1);
            numbers[i] = last;
        }
        return numbers;

        ReadOnlySpan<byte> Part(int part) => packed.AsSpan(part * numbers.Length, numbers.Length);
    }
}
