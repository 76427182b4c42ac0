using static ServerApiResult;
using ItemRecord = InventoryListResponsePacket.Bag;

namespace LocalServer;

// What rules take for it.
public sealed partial class Improvement
{
    /// <summary>Uses up so many of an item, from wherever they lie; false when there are too few that nobody would miss.</summary>
    public bool Use(int itemNo, int count)
    {
        var piles = player.Bag.Free(itemNo).FindAll(pile => pile.Uid != Item.Uid && !Materials.Exists(material => material.pile.Uid == pile.Uid));
        if (piles.Sum(pile => pile.Count) < count)
            return false;
        Materials.AddRange(Bag.Part(piles, count));
        return true;
    }

    /// <summary>Uses up what the player chose for it: so many stones, or a single thing that is made for this and serves the level of the equipment.</summary>
    public ServerApiResult Pay(int itemNo, ItemElement.NewItemSubKind tool, int stoneNo, int stones)
    {
        if (player.Session.Server.Tables.itemData.Find(itemNo) is not { } kind)
            return GAMEAPIRESULT_INVAILD_COSTITEM;
        var isTool = kind is { isWeapon: false, isArmor: false } && kind.itemsubKind == tool && Equip.EquipUpgradeUtil.ServesLevel(kind, Kind);
        return itemNo != stoneNo && !isTool ? GAMEAPIRESULT_INVAILD_COSTITEM
            : Use(itemNo, itemNo == stoneNo ? stones : 1) ? GAMEAPIRESULT_OK
            : GAMEAPIRESULT_TOO_LOW_COSTITEM;
    }

    /// <summary>Takes one of the named materials after the other until there is no room for more. The rest stays with its owner.</summary>
    /// <param name="room">How much the thing can still take in.</param>
    /// <param name="isMaterial">Whether it can be fed with that.</param>
    /// <param name="worthOf">What one piece gives.</param>
    /// <param name="gained">What it gets.</param>
    public ServerApiResult Feed(long room, Predicate<ItemRecord> isMaterial, Func<ItemRecord, long> worthOf, out long gained)
    {
        gained = 0;
        for (var i = 0; i < Materials.Count; i++)
        {
            var (pile, count) = Materials[i];
            var material = ItemRecords.Of(pile, player.Session.Server);
            if (!isMaterial(material))
                return GAMEAPIRESULT_INVAILD_COSTITEM;
            var worth = worthOf(material);
            var used = (int)Math.Clamp((room - gained + worth - 1) / worth, 0, count);
            Materials[i] = (pile, used);
            gained += worth * used;
        }
        return gained == 0 ? GAMEAPIRESULT_TOO_LOW_COSTITEM : GAMEAPIRESULT_OK;
    }
}
