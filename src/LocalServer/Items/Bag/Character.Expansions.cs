namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Increases of the limits of bag, storage and cases, by the kind of item that raises them.</summary>
    public Dictionary<ItemElement.NewItemSubKind, int> Expansions = [];
}
