namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Increases of the limits of bag, storage and cases, by the kind of items that raise them.</summary>
    public Dictionary<ItemElement.NewItemSubKind, int> Expansions = [];
}
