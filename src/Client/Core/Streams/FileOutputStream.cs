/// <summary>
/// Passes bytes on to a file stream that stays with the caller, who has to flush and close it.
/// </summary>
public sealed class FileOutputStream(FileStream file) : OutputStream
{
    readonly FileStream m_data = file;

    public void write(int byteValue) => m_data.WriteByte((byte)byteValue);

    public void write(byte[] bytes, int offset, int length) => m_data.Write(bytes, offset, length);

    public FileStream getFileStream() => m_data;
}
