using Equip;
using static InventoryListResponsePacket;
using ItemRecord = InventoryListResponsePacket.Bag;
using OrbGrowth = InventoryListResponsePacket.GrowSoulOrbData;

namespace LocalServer;

/// <summary>Converts items to the format sent to clients, with all changes since the player received them.</summary>
static class ItemRecords
{
    public static ItemRecord Of(Item item, Server server)
    {
        var kind = server.Tables.itemData.Find(item.No);
        var worth = ItemWorth.Of(item, server);
        var slots = kind?.slot_cap ?? 0;
        var isGear = kind is { isWeapon: true } or { isArmor: true };
        var isSplit = server.Tables.constData.enableSplitEquipSpecialUpgrade;
        var canAwaken = kind is not null && EquipArousalUtil.IsPossible(kind);
        var record = new ItemRecord
        {
            tables = server.Tables,
            itemUniqueNo = item.Uid,
            itemNo = item.No,
            itemCount = item.Count,
            locked = item.IsLocked,
            getDate = item.GotAt.UtcDateTime,
            upgrade_count = item.Level,
            exp = item.Exp,
            arousal_count = item.Arousals > 0 ? (byte)item.Arousals : null,
            monster_type = item.Race,
            _originElement = item.ElementItem,
            _released_character_no = item.BoundTo,
            rift_release_character_no = EarlyWearerOf(item, server),
            additional_status_array = [.. ItemWorth.OptionsOf(item, kind)
                .Select(option => new AdditionalStatus_New { status_type = option.Kind, status_value = option.Value })],
            slot_cap = slots,
            slot_cnt = item.OpenSlots,
            slot_item_no = [.. ContentOf(item, slots).Select(content => content?.No ?? 0)],
            slot_item_uid = [.. ContentOf(item, slots).Select(content => content?.Uid ?? 0)],
            limitOverData = { isEnableLimitOver = isGear && (isSplit ? kind!.isLimitoverCase : canAwaken), limitOverLevel = item.LimitOverLevel, limitOverExp = item.LimitOverExp },
            refineData = { isEnableRefine = isGear && (isSplit ? kind!.isRefineCase : canAwaken), refineLevel = item.RefineLevel },
            growSoulOrbData = OrbOf(item.No, item.OrbLevel, item.OrbExp, server),
            enable_trade = kind is { isTradeMaster: true },
            enable_mail_attach = kind is { enable_mail_attach: true },
            sellHistoryData = { sellTotalPrice = item.SoldFor, sellDate = item.SoldAt.UtcDateTime },
            commonCaseData =
            {
                crystalCaseMarkingChr = MarkedFor(InventoryType.COMMON_CASE_CRY),
                elementCaseMarkingChr = MarkedFor(InventoryType.COMMON_CASE_ELE),
                badStatusResistCaseMarkingChr = MarkedFor(InventoryType.COMMON_CASE_BADST_RES),
            },
        };
        if (kind is { isWeapon: true })
        {
            record.atkToPlayer = worth.addAtkToPlayer;
            record.atkToMob = worth.addAtkToMob;
            record.matkToPlayer = worth.addMatkToPlayer;
            record.matkToMob = worth.addMatkToMob;
        }
        else if (kind is { isArmor: true })
        {
            record.defToPlayer = worth.addDefToPlayer;
            record.defToMob = worth.addDefToMob;
            record.mdefToPlayer = worth.addMdefToPlayer;
            record.mdefToMob = worth.addMdefToMob;
        }
        return record;

        string[] MarkedFor(InventoryType view) => item.Marks.ContainsKey(view) && server.Characters.Find(item.Owner) is { } owner ? [owner.Name] : [];
    }

    // The permission to wear an item below its level belongs to one character. It is kept when the item is given away, in case the item
    // comes back. The character's ID is only sent to players of the same account, because clients of other players do not know its name.
    static int EarlyWearerOf(Item item, Server server) => server.Characters.Find(item.LiftedFor) is { } wearer
        && server.Characters.Find(item.Owner) is { } owner && owner.Account != wearer.Account ? 0 : item.LiftedFor;

    /// <summary>Returns the message with the full details of a single item. Its type depends on the kind of item.</summary>
    public static ItemInfoResponsePacket InfoOf(Item? item, long uid, Server server)
    {
        var kind = item is null ? null : server.Tables.itemData.Find(item.No);
        if (item is null || kind is not ({ isWeapon: true } or { isArmor: true }))
            return item is null || server.Tables.growSoulOrbData.Find(item.No) is null ? new ItemInfoUnkownResponsePacket { inUniqueNo = uid }
                : new ItemInfoCustomizedResponsePacket
                {
                    inUniqueNo = uid, growSoulOrbData = OrbOf(item.No, item.OrbLevel, item.OrbExp, server), getDate = item.GotAt.UtcDateTime,
                };
        ItemInfoEquipmentResponsePacket info = kind.isWeapon ? new ItemInfoWeaponResponsePacket() : new ItemInfoClothingResponsePacket();
        info.SetInfo(Of(item, server));
        info.slotOrbs = [.. item.Slots.OfType<SlotContent>().Where(content => content.Uid != 0)
            .Select(content => new SlotOrb { uid = content.Uid, data = OrbOf(content.No, content.OrbLevel, content.OrbExp, server) })];
        return info;
    }

    /// <summary>Fills the requested page of an item list, in the format that the client can read.</summary>
    public static T Page<T>(InventoryPageRequestAbstract request, List<Item> items, int capacity, Server server) where T : ItemPageResponsePacket, new()
    {
        Item[][] pages = [.. Pages(items, server)];
        return Page<T>(request, pages.ElementAtOrDefault(request.page) ?? [], pages.Length, capacity, server);
    }

    /// <summary>Fills a page of an item list whose items are already chosen.</summary>
    public static T Page<T>(InventoryPageRequestAbstract request, IEnumerable<Item> items, int pages, int capacity, Server server)
        where T : ItemPageResponsePacket, new() => new()
    {
        version = Math.Clamp(request.version, 0, ItemPageResponsePacket.NewestLayout),
        capacity = capacity,
        splitIdx = request.page,
        maxSplit = Math.Max(pages, 1),
        dataS = [.. items.Select(item => Of(item, server))],
    };

    public static IEnumerable<Item[]> Pages(List<Item> items, Server server) => items.Chunk(Math.Max(server.Tables.constData.inventoryOnePageQuantity, 1));

    static IEnumerable<SlotContent?> ContentOf(Item item, int slots) => Enumerable.Range(0, slots).Select(item.Slots.ElementAtOrDefault);

    static OrbGrowth OrbOf(int no, int level, long exp, Server server) =>
        server.Tables.itemData.Find(no) is { } kind ? Equip.GrowSoulOrbUtil.GetEffectInfo(kind, level, exp) : default;
}
