/// <summary>
/// Sizes of the basic types in bytes; a char takes 2, as a UTF-16 unit.
/// </summary>
public static class TypeSize
{
    public const int BYTE_SIZE = 1;
    public const int CHAR_SIZE = 2;
    public const int SHORT_SIZE = 2;
    public const int INT_SIZE = 4;
    public const int LONG_SIZE = 8;
    public const int FLOAT_SIZE = 4;
    public const int DOUBLE_SIZE = 8;
}
