/*
 * Reads big-endian integers from a byte array at a given index, and throws if too few bytes follow
 * it.
 */
using System.Buffers.Binary;

public static class BitConverterBe
{
    public static int ToInt32(byte[] value, int startIndex) =>
        BinaryPrimitives.ReadInt32BigEndian(value.AsSpan(startIndex));

    public static short ToInt16(byte[] value, int startIndex) =>
        BinaryPrimitives.ReadInt16BigEndian(value.AsSpan(startIndex));
}
