namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The characters whom it does not want to meet, in the order in which it had enough of them.</summary>
    public List<int> BlackList = [];
}
