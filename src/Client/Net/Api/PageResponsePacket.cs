/// <summary>One page of a list that is too long for one message.</summary>
public abstract class PageResponsePacket<T> : ResponsePacket
{
    /// <summary>How much the container of the list holds.</summary>
    public int capacity;

    /// <summary>The number of pages.</summary>
    public int maxSplit;

    /// <summary>Which page this is, from 0.</summary>
    public int splitIdx;

    public T[] dataS = [];
}
