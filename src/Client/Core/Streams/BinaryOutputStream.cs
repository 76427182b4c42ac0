using System.Text;

/// <summary>Writes the values of a message one after the other.</summary>
public sealed class BinaryOutputStream(DataOutputStream stream)
{
    public readonly DataOutputStream mStream = stream;

    public void WriteBool(bool b) => mStream.writeBool(b);
    public void WriteByte(int c) => mStream.writeByte(c);
    public void WriteShort(int s) => mStream.writeShort(s);
    public void WriteInt(int i) => mStream.writeInt(i);
    public void WriteLongLong(long l) => mStream.writeLongLong(l);
    public void WriteJavaFloat(float f) => mStream.writeFloat(f);
    public void WriteDouble(double d) => mStream.writeDouble(d);
    public void WriteBytes(byte[] buffer) => WriteBytes(buffer, 0, buffer.Length);
    public void WriteBytes(byte[] buffer, int pos, int bufferLen) => mStream.write(buffer, pos, bufferLen);

    public void WriteStdString(string str, bool lengthUseTwoBytes)
    {
        if (!lengthUseTwoBytes)
        {
            mStream.writeUtf8Len1(str);
            return;
        }
        var bytes = Encoding.UTF8.GetBytes(str);
        if (bytes.Length > ushort.MaxValue)
            throw new ArgumentException($"A text of {bytes.Length} bytes does not fit a message: {ushort.MaxValue} at most.");
        WriteShort(bytes.Length);
        WriteBytes(bytes);
    }
}
