public static class BinaryStreamUtil
{
    public static byte[] ChangeByteOrder(byte[] buffer, int offset, int blockSize, int arraySize)
    {
        for (var i = 0; i < arraySize; i++)
            Array.Reverse(buffer, offset + i * blockSize, blockSize);
        return buffer;
    }
}
