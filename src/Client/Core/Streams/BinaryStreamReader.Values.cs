public sealed partial class BinaryStreamReader
{
    public bool ReadBool() => ReadByte() != 0;
    public byte ReadByte() => Read<byte>(stream);
    public sbyte ReadSByte() => Read<sbyte>(stream);
    public char ReadChar() => Read<char>(stream);
    public short ReadShort() => Read<short>(stream);
    public ushort ReadUShort() => Read<ushort>(stream);
    public int ReadInt() => Read<int>(stream);
    public uint ReadUInt() => Read<uint>(stream);
    public long ReadLong() => Read<long>(stream);
    public ulong ReadULong() => Read<ulong>(stream);
    public float ReadFloat() => Read<float>(stream);
    public double ReadDouble() => Read<double>(stream);
    public Vector3 ReadVector3() => new(ReadFloat(), ReadFloat(), ReadFloat());
    public Color32 ReadColor32() => new(ReadByte(), ReadByte(), ReadByte(), ReadByte());

    public bool[] ReadBools() => Array.ConvertAll(ReadBytes(), b => b != 0);
    public byte[] ReadBytes() => ReadArray<byte>(stream);
    public sbyte[] ReadSBytes() => ReadArray<sbyte>(stream);
    public char[] ReadChars() => ReadArray<char>(stream);
    public short[] ReadShorts() => ReadArray<short>(stream);
    public ushort[] ReadUShorts() => ReadArray<ushort>(stream);
    public int[] ReadInts() => ReadArray<int>(stream);
    public uint[] ReadUInts() => ReadArray<uint>(stream);
    public long[] ReadLongs() => ReadArray<long>(stream);
    public ulong[] ReadULongs() => ReadArray<ulong>(stream);
    public float[] ReadFloats() => ReadArray<float>(stream);
    public double[] ReadDoubles() => ReadArray<double>(stream);

    public string? ReadShortString() => ReadString(isLongLen: false);
    public string? ReadString() => ReadString(isLongLen: true);

    /// <summary>A text with its byte count in front; null when the stream ends within it.</summary>
    public string? ReadString(bool isLongLen)
    {
        int count = isLongLen ? ReadUShort() : ReadByte();
        if (count == 0)
            return "";
        Span<byte> bytes = count <= 1024 ? stackalloc byte[count] : new byte[count];
        return stream.ReadAtLeast(bytes, count, throwOnEndOfStream: false) < count ? null : encoding.GetString(bytes);
    }

    public void SkipShortString() => SkipString(isLongLen: false);
    public void SkipString() => SkipString(isLongLen: true);
    public void SkipString(bool isLongLen) => Skip(isLongLen ? ReadUShort() : ReadByte());
}
