/*
 * Registers a use handler for the expansion item of each size in BagSize.All and CaseSize.All.
 */
using static InventoryUseResponsePacket;

namespace LocalServer;

/// <summary>Items that raise the limits of bag, storage and cases.</summary>
public sealed class Expansions : Feature
{
    public Expansions(Server server) : base(server)
    {
        foreach (var size in BagSize.All)
            Add(size.Expansion, size.Grow);
        foreach (var size in CaseSize.All)
            Add(size.Expansion, size.Grow);
    }

    /// <summary>
    /// The item's generalValue1 is the step; Grow stores the new limit itself, and also refuses
    /// steps below 1.
    /// </summary>
    void Add(ItemElement.NewItemSubKind subKind, Func<Character, int, Server, bool> grow) => Server.Get<ItemUse>().Add(subKind, (player, used) =>
        grow(player.Character, used.Kind.generalValue1, Server) ? Result.OK : Result.NG_MAX_EXPAND);
}
