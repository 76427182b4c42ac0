/// <summary>Response with one page of a list that is too long for a single message.</summary>
public abstract class PageResponsePacket<T> : ResponsePacket
{
    /// <summary>Number of entries that the player can store in this list.</summary>
    public int capacity;

    /// <summary>Total number of pages.</summary>
    public int maxSplit;

    /// <summary>Index of this page, beginning with 0.</summary>
    public int splitIdx;

    public T[] dataS = [];
}
