/// <summary>
/// Target for bytes, which DataOutputStream both wraps and implements.
/// </summary>
public interface OutputStream
{
    void write(int byteValue);
    void write(byte[] bytes, int offset, int length);
}
