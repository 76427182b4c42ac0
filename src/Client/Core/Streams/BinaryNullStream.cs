using System.Text;

/// <summary>Counts the bytes that would be written, without storing them.</summary>
public sealed class BinaryNullStream
{
    int write_size;

    public int Size => write_size;

    public void WriteBool(bool b) => write_size += 4;
    public void WriteByte(int c) => write_size += TypeSize.BYTE_SIZE;
    public void WriteShort(int s) => write_size += TypeSize.SHORT_SIZE;
    public void WriteInt(int i) => write_size += TypeSize.INT_SIZE;
    public void WriteUInt(uint i) => write_size += TypeSize.INT_SIZE;
    public void WriteJavaFloat(float f) => write_size += TypeSize.FLOAT_SIZE;
    public void WriteLongLong(long l) => write_size += TypeSize.LONG_SIZE;
    public void WriteDouble(double d) => write_size += TypeSize.DOUBLE_SIZE;
    public void WriteBytes(byte[] buffer) => write_size += buffer.Length;
    public void WriteBytes(byte[] buffer, int pos, int bufferLen) => write_size += bufferLen;
    public void writeString(string str) => write_size += Encoding.UTF8.GetByteCount(str) + 2;
    public void WriteStdString(string str, bool lengthUseTwoBytes) => writeString(str);
    public void WriteVector3(Vector3 v) => write_size += 3 * TypeSize.FLOAT_SIZE;
}
