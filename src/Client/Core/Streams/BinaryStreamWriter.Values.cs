public sealed partial class BinaryStreamWriter
{
    public void WriteBool(bool val) => Write(val);
    public void WriteByte(byte val) => Write(val);
    public void WriteSByte(sbyte val) => Write(val);
    public void WriteChar(char val) => Write(val);
    public void WriteShort(short val) => Write(val);
    public void WriteUshort(ushort val) => Write(val);
    public void WriteInt(int val) => Write(val);
    public void WriteUInt(uint val) => Write(val);
    public void WriteLong(long val) => Write(val);
    public void WriteULong(ulong val) => Write(val);
    public void WriteFloat(float val) => Write(val);
    public void WriteDouble(double val) => Write(val);
    public void WriteString(string val, bool isLongLen) => Write(val, isLongLen);
    public void WriteVector3(Vector3 val) => Write(val);

    public void WriteBools(bool[] val) => Write(val);
    public void WriteBytes(byte[] val) => Write(val);
    public void WriteSBytes(sbyte[] val) => Write(val);
    public void WriteChars(char[] val) => Write(val);
    public void WriteShorts(short[] val) => Write(val);
    public void WriteUShorts(ushort[] val) => Write(val);
    public void WriteInts(int[] val) => Write(val);
    public void WriteUInts(uint[] val) => Write(val);
    public void WriteLongs(long[] val) => Write(val);
    public void WriteUlongs(ulong[] val) => Write(val);
    public void WriteFloats(float[] val) => Write(val);
    public void WriteDoubles(double[] val) => Write(val);
}
