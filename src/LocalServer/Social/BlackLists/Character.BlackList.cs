namespace LocalServer;

public sealed partial class Character
{
    /// <summary>IDs of blocked characters, in the order in which they were blocked.</summary>
    public List<int> BlackList = [];
}
