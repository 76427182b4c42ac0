using static ServerApiResult;

namespace LocalServer;

/// <summary>Stacks that a player offers as materials for making an item.</summary>
public sealed class Materials(long[] uids, bool ignoresLocks)
{
    public List<(Item pile, int count)> Picked { get; } = [];

    /// <summary>
    /// Chooses the materials that a recipe needs, in the order in which the player selected them. Stacks that no longer exist are ignored.
    /// If the recipe melts gear down, the gear must have no beads in its slots, and related items are accepted as materials too.
    /// </summary>
    public ServerApiResult Pick(Player player, ClientRecipesElement recipe, bool fromGarage)
    {
        var server = player.Session.Server;
        var piles = uids.Distinct().Select(uid => server.Items.Find(player.Character, uid)).OfType<Item>()
            .Where(pile => pile.Place == (int)InventoryType.BAG || fromGarage && pile.Place == (int)InventoryType.GARAGE).ToArray();
        foreach (var same in recipe.usedMaterials.GroupBy(material => material.item_no))
        {
            var needed = same.Sum(row => row.need_count);
            var level = same.Max(row => row.item_level);
            var goesIntoIt = recipe.taking && Picked.Count > 0;
            var fitting = piles.Where(pile => goesIntoIt
                ? !Picked.Exists(other => other.pile.Uid == pile.Uid) && RecipeUtil.IsMaterial(ItemRecords.Of(pile, server), server.Tables.itemData.Find(same.Key)!, level)
                : pile.No == same.Key && pile.Level >= level).ToArray();
            var free = fitting.Where(pile => (ignoresLocks || !pile.IsLocked) && !player.Bag.IsHeld(pile)
                && !(recipe.taking && !goesIntoIt && Array.Exists(pile.Slots, content => content is not null))).ToArray();
            if (free.Sum(pile => pile.Count) < needed)
                return fitting.Sum(pile => pile.Count) < needed ? GAMEAPIRESULT_TOO_LOW_COSTITEM
                    : Array.Exists(fitting, player.Bag.IsHeld) ? GAMEAPIRESULT_MOVE_EQUIP_ITEM
                    : GAMEAPIRESULT_ITEM_LOCKED;
            Picked.AddRange(Bag.Choose(free, needed));
        }
        return GAMEAPIRESULT_OK;
    }
}
