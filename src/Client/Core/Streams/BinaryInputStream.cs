using System.Text;

/// <summary>Reads the values of a message one after the other.</summary>
public sealed class BinaryInputStream(DataInputStream stream)
{
    public readonly DataInputStream mStream = stream;

    public bool EndOfStream() => mStream.eof();
    public byte ReadByte() => mStream.readByte();
    public int ReadByteAsInt() => mStream.readByteAsInt();
    public short ReadByteAsShort() => mStream.readByteAsShort();
    public bool ReadByteAsBool() => mStream.readByteAsBool();
    public bool ReadBool() => mStream.readBool();
    public short ReadShort() => mStream.readShort();
    public int ReadShortAsInt() => mStream.readShortAsInt();
    public int ReadInt() => mStream.readInt();
    public long ReadLongLong() => mStream.readLongLong();
    public float ReadFloat() => mStream.readFloat();
    public float ReadJavaFloat() => mStream.readFloat();
    public int ReadString(byte[] buffer, int bufferLen) => mStream.read(buffer, 0, bufferLen);

    /// <summary>
    /// Reads a text. If the data ends within the text, the result has the expected length but consists of NUL characters. If reading fails,
    /// the result is empty.
    /// </summary>
    public string ReadStdString(bool lengthUseTwoBytes)
    {
        try
        {
            var bytes = new byte[lengthUseTwoBytes ? ReadShortAsInt() : ReadByteAsInt()];
            if (bytes.Length > 0)
                ReadString(bytes, bytes.Length);
            return Encoding.UTF8.GetString(bytes);
        }
        catch (IOException)
        {
            return "";
        }
    }
}
