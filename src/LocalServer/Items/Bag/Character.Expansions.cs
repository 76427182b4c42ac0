namespace LocalServer;

public sealed partial class Character
{
    /// <summary>By how much its bag, garage and cases have grown, by the kind of things that do that.</summary>
    public Dictionary<ItemElement.NewItemSubKind, int> Expansions = [];
}
