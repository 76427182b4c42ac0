/*
 * Encodes numbers, flags and short UTF-8 texts and passes the bytes on to another OutputStream.
 * Multi-byte numbers are split in Write, floating-point ones after their bits have been taken over
 * into an integer. A change with setReverse affects only the numbers written after it.
 */
using System.Text;

/// <summary>Writes typed values to a stream of bytes. The values are big-endian unless the byte order is switched.</summary>
public sealed class DataOutputStream(OutputStream o_stm) : OutputStream
{
    readonly OutputStream o_stream = o_stm;
    bool _is_reverse = true;
    readonly byte[] value = new byte[8];

    public void write(int data) => o_stream.write(data);
    public void write(byte[] bytes, int offset, int length) => o_stream.write(bytes, offset, length);
    public void setReverse(bool rev) => _is_reverse = rev;

    public void writeBool(bool value) => write(value ? 1 : 0);
    public void writeByte(int value) => write(value);
    public void writeShort(int value) => Write(value, 2);
    public void writeInt(int value) => Write(value, 4);
    public void writeLongLong(long value) => Write(value, 8);
    public void writeFloat(float value) => Write(BitConverter.SingleToInt32Bits(value), 4);
    public void writeDouble(double value) => Write(BitConverter.DoubleToInt64Bits(value), 8);

    public void writeUtf8Len1(string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        // The length has to fit into one byte, so only the first 255 bytes of a longer text are
        // written.
        var kept = Math.Min(bytes.Length, byte.MaxValue);
        write(kept);
        write(bytes, 0, kept);
    }

    void Write(long number, int size)
    {
        // The lowest byte is taken first and placed last for big-endian order: 258 with size 4
        // becomes 00 00 01 02. Bits above the given size are dropped.
        for (var i = 0; i < size; i++, number >>= 8)
            value[_is_reverse ? size - 1 - i : i] = (byte)number;
        write(value, 0, size);
    }
}
