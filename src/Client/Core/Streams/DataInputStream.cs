/*
 * Decodes numbers, flags and length-prefixed UTF-8 texts from another InputStream, which holds the
 * position. Multi-byte numbers pass through Read, which assembles them in the chosen byte order,
 * and the public methods then cast or reinterpret the bits. Texts pass through Text after their
 * length has been read. Values carry no type marks, so the calls must follow the order in which
 * the data was written.
 */
using System.Globalization;
using System.Text;

/// <summary>Reads typed values from a stream of bytes. The values are big-endian unless the byte order is switched.</summary>
public sealed class DataInputStream(InputStream ist) : InputStream
{
    readonly InputStream i_stream = ist;
    bool _is_reverse = true;
    /// <summary>
    /// Reused by each call of Read to avoid an allocation per number; 8 bytes fit the largest type.
    /// </summary>
    readonly byte[] value = new byte[8];

    public int read() => i_stream.read();
    public int read(byte[] data) => read(data, 0, data.Length);
    public int read(byte[] data, int index, int length) => i_stream.read(data, index, length);
    public int available() => i_stream.available();
    public int skip(int x) => i_stream.skip(x);
    public bool seek(int pos) => i_stream.seek(pos);
    public int length() => i_stream.length();
    public bool eof() => available() < 1;
    public void setReverse(bool rev) => _is_reverse = rev;

    public byte readByte() => (byte)read();
    public bool readBool() => readByte() != 0;
    public bool readByteAsBool() => readBool();
    public int readByteAsInt() => readByte();
    public short readByteAsShort() => readByte();
    public short readShort() => (short)Read(2);
    /// <summary>
    /// Unlike readShort, this keeps the value unsigned: the bytes FF FE give 65534 here and -2
    /// there.
    /// </summary>
    public int readShortAsInt() => (ushort)Read(2);
    public int readInt() => (int)Read(4);
    public long readLongLong() => Read(8);
    public float readFloat() => BitConverter.Int32BitsToSingle((int)Read(4));
    public double readDouble() => BitConverter.Int64BitsToDouble(Read(8));

    public string readUtf8Len1() => Text(readByte());

    public string readUtf8Len2() => Text(readShort());

    /// <summary>
    /// The text is consumed even if it is not a number, so the next read starts after it in either
    /// case.
    /// </summary>
    public int readUtf8Len1AsInt(int default_value) =>
        int.TryParse(readUtf8Len1(), CultureInfo.InvariantCulture, out var number) ? number : default_value;

    public float readUtf8Len1AsFloat(float default_value) =>
        float.TryParse(readUtf8Len1(), CultureInfo.InvariantCulture, out var number) ? number : default_value;

    public void skipUtf8Len1() => skip(readByte());

    // Reads an integer. If the data ends within it, the missing bytes are 0.
    long Read(int size)
    {
        // Without this, bytes of the previous number would remain if the source delivers fewer
        // than size bytes.
        Array.Clear(value);
        i_stream.read(value, 0, size);
        long result = 0;
        // Each step shifts the earlier bytes up by 8 bits. The bytes 00 00 01 02 give 258, or
        // 0x02010000 if the order is switched.
        for (var i = 0; i < size; i++)
            result = result << 8 | value[_is_reverse ? i : size - 1 - i];
        return result;
    }

    string Text(int size)
    {
        if (size < 1)
            return "";
        var bytes = new byte[size];
        // An incomplete text is given up as a whole instead of being returned in part.
        return read(bytes) == size ? Encoding.UTF8.GetString(bytes) : "";
    }
}
