/// <summary>
/// Source of bytes with a position, which DataInputStream both wraps and implements.
/// </summary>
public interface InputStream
{
    int read();
    int read(byte[] data, int index, int length);
    int available();
    int skip(int x);
    bool seek(int pos);
    int length();
}
