/// <summary>Reads from a part of a byte array. After the end of that part, all bytes are 0 and the position no longer changes.</summary>
public sealed class ByteArrayInputStream(byte[] data, int pos, int length) : InputStream
{
    int m_index = pos;
    readonly byte[] m_data = data;
    /// <summary>
    /// Index just after the last readable byte, not a count: a part of 20 bytes that starts at 10
    /// ends at 30.
    /// </summary>
    readonly int m_length = pos + length;

    public ByteArrayInputStream(byte[] data, int length) : this(data, 0, length)
    {
    }

    public int read() => available() > 0 ? m_data[m_index++] : 0;

    public int read(byte[] data, int index, int length)
    {
        // A negative length asks for as many bytes as fit into the target from the index on.
        if (length < 0)
            length = data.Length - index;
        // A block is copied completely or not at all. If 3 bytes are left and 4 are wanted, the
        // result is 0 and the position stays.
        if (length > available())
            return 0;
        Array.Copy(m_data, m_index, data, index, length);
        m_index += length;
        return length;
    }

    public int readInt()
    {
        if (available() < 4)
            return 0;
        m_index += 4;
        return BinUtil.GetIntBe(m_data, m_index - 4);
    }

    public int available() => m_length - m_index;

    public int skip(int x)
    {
        var skipped = Math.Min(x, available());
        m_index += Math.Max(skipped, 0);
        return skipped;
    }

    public bool seek(int pos)
    {
        // The position is an index into the whole array, not relative to the start of the part.
        m_index = Math.Min(pos, m_length);
        return true;
    }

    public int length() => m_length;
}
