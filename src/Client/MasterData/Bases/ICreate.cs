public interface ICreate
{
    /// <summary>
    /// Replaces the current content with that of a file. Without a file, the content becomes empty and the method returns false.
    /// </summary>
    bool Create(byte[]? bytes);
}

public interface IClear
{
    void Clear();
}
