public interface ICreate
{
    /// <summary>Replaces the content by that of a file. Without a file the content is empty and the answer false.</summary>
    bool Create(byte[]? bytes);
}

public interface IClear
{
    void Clear();
}
