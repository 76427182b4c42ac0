using System.Buffers.Binary;

/// <summary>Reads and writes big-endian numbers in byte arrays.</summary>
public static class BinUtil
{
    public static void SetIntBe(byte[] bin, int offset, int val) =>
        BinaryPrimitives.WriteInt32BigEndian(bin.AsSpan(offset), val);

    public static void SetShortBe(byte[] bin, int offset, int val) =>
        BinaryPrimitives.WriteInt16BigEndian(bin.AsSpan(offset), (short)val);

    public static int GetIntBe(byte[] bin, int offset) => BitConverterBe.ToInt32(bin, offset);

    public static short GetShortBe(byte[] bin, int offset) => BitConverterBe.ToInt16(bin, offset);
}
