public sealed class ByteArrayOutputStream : OutputStream
{
    readonly MemoryStream m_data = new();

    public void write(int byteValue) => m_data.WriteByte((byte)byteValue);

    public void write(byte[] bytes, int offset, int length) => m_data.Write(bytes, offset, length);

    public int size() => (int)m_data.Length;

    public byte[] toByteArray() => m_data.ToArray();

    /// <summary>The internal buffer, which is usually longer than <see cref="size"/>.</summary>
    public byte[] getBuffer() => m_data.GetBuffer();
}
