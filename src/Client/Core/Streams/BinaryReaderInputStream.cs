/// <summary>Reads from a BinaryReader, and passes on its exceptions at the end of the data.</summary>
public sealed class BinaryReaderInputStream(BinaryReader reader) : InputStream
{
    readonly BinaryReader m_data = reader;

    public int read() => m_data.ReadByte();

    public int read(byte[] data, int index, int length)
    {
        m_data.BaseStream.ReadExactly(data, index, length);
        return length;
    }

    public int available() => 0;

    public int skip(int x)
    {
        if (!m_data.BaseStream.CanSeek)
            return m_data.ReadBytes(x).Length;
        m_data.BaseStream.Seek(x, SeekOrigin.Current);
        return x;
    }

    public bool seek(int pos)
    {
        if (!m_data.BaseStream.CanSeek)
            return false;
        m_data.BaseStream.Position = pos;
        return true;
    }

    public int length() => (int)m_data.BaseStream.Length;
}
