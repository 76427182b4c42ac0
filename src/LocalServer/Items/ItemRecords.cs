using ItemRecord = InventoryListResponsePacket.Bag;

namespace LocalServer;

/// <summary>Tells clients of items.</summary>
static class ItemRecords
{
    /// <summary>Nothing is improved yet, so that every item is worth what its table says.</summary>
    public static ItemRecord Of(Item item, Server server)
    {
        var kind = server.Tables.itemData.Find(item.No);
        var record = new ItemRecord
        {
            itemUniqueNo = item.Uid,
            itemNo = item.No,
            itemCount = item.Count,
            locked = item.IsLocked,
            slot_cap = kind?.slot_cap ?? 0,
            enable_trade = kind is { isTradeMaster: true },
            enable_mail_attach = kind is { enable_mail_attach: true },
            sellHistoryData = { historyIndex = (int)item.Uid, sellTotalPrice = item.SoldFor, sellDate = item.SoldAt.UtcDateTime },
            commonCaseData =
            {
                elementCaseMarkingChr = item.Marks.ContainsKey(InventoryType.COMMON_CASE_ELE) ? ["*"] : [],
                badStatusResistCaseMarkingChr = item.Marks.ContainsKey(InventoryType.COMMON_CASE_BADST_RES) ? ["*"] : [],
            },
        };
        (record.slot_item_no, record.slot_item_uid) = (new int[record.slot_cap], new long[record.slot_cap]);
        if (kind is { isWeapon: true })
            (record.atkToPlayer, record.atkToMob, record.matkToPlayer, record.matkToMob) = (kind.atkToPlayer, kind.atkToMob, kind.matkToPlayer, kind.matkToMob);
        else if (kind is { isArmor: true })
            (record.defToPlayer, record.mdefToPlayer, record.defToMob, record.mdefToMob) = (kind.defToPlayer, kind.mdefToPlayer, kind.defToMob, kind.mdefToMob);
        return record;
    }

    /// <summary>Fills the page that a client asked for, in the layout that it can read.</summary>
    public static T Page<T>(InventoryPageRequestAbstract request, List<Item> items, int capacity, Server server) where T : ItemPageResponsePacket, new()
    {
        var length = Math.Max(server.Tables.constData.inventoryOnePageQuantity, 1);
        return new()
        {
            version = Math.Clamp(request.version, 0, ItemPageResponsePacket.NewestLayout),
            capacity = capacity,
            splitIdx = request.page,
            maxSplit = Math.Max((items.Count + length - 1) / length, 1),
            dataS = [.. items.Skip((int)Math.Min(Math.Max(request.page, 0) * (long)length, int.MaxValue)).Take(length).Select(item => Of(item, server))],
        };
    }
}
