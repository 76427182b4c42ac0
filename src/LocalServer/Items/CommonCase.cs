/*
 * Moves items into and out of the common case and marks which of them count in a special case. A
 * mark is an entry in an item's Marks, from the InventoryType of the special case to a slot; the
 * item itself stays in the common case. The client's load request sets HasCaseOpen, and PutIn,
 * PutOut, Mark and Unmark refuse to work before that or after an unload. The usual order is load,
 * PutIn, Mark, Unmark, PutOut.
 */
using static ServerApiResult;

namespace LocalServer;

/// <summary>Keeps what gives something to its owner without being worn. Clients load it before they do anything with it.</summary>
public sealed class CommonCase : Feature
{
    public const int SlotsOfACase = 10;

    public CommonCase(Server server) : base(server)
    {
        OnPlayer<CommonCaseInventoryLoadRequest>((player, _) =>
        {
            player.HasCaseOpen = true;
            player.Session.Send(new CommonCaseInventoryLoadResponsePacket { result = GAMEAPIRESULT_OK });
        });
        OnPlayer<CommonCaseInventoryUnloadRequest>((player, _) =>
        {
            player.HasCaseOpen = false;
            player.Session.Send(new CommonCaseInventoryUnloadResponsePacket { result = GAMEAPIRESULT_OK });
        });
        OnPlayer<CommonCaseLoadCheckRequest>((player, _) => player.Session.Send(new CommonCaseLoadCheckResponsePacket
        {
            result = player.HasCaseOpen ? GAMEAPIRESULT_OK : GAMEAPIRESULT_COMMON_CASE_NOT_LOAD,
        }));
        OnPlayer<CommonCaseByPageRequest>((player, request) => player.Session.Send(
            ItemRecords.Page<CommonCaseByPageResponsePacket>(request, In(player), Bag.Capacity, server)));
        OnPlayer<CommonCasePutInRequest>((player, request) => player.Session.Send(new CommonCasePutInResponsePacket { result = PutIn(player, request.itemUid) }));
        OnPlayer<CommonCasePutOutRequest>((player, request) => player.Session.Send(new CommonCasePutOutResponsePacket
        {
            result = PutOut(player, request.itemUid, request.dstType),
        }));
        // Nobody here has ever had one of the older cases.
        OnPlayer<CommonCaseReplaceFromOldCrystalCaseRequest>((player, _) =>
            player.Session.Send(new CommonCaseReplaceFromOldCrystalCaseResponsePacket { result = GAMEAPIRESULT_OK }));
        OnPlayer<CommonCaseReplaceFromOldElementCaseRequest>((player, _) =>
            player.Session.Send(new CommonCaseReplaceFromOldElementCaseResponsePacket { result = GAMEAPIRESULT_OK }));
    }

    /// <summary>
    /// Everything in the common case, marked or not. The overloads with a view return only the
    /// items marked for it, sorted by slot.
    /// </summary>
    public static List<Item> In(Player player) => player.Session.Server.Items.In((int)InventoryType.COMMON_CASE, player.Character);

    /// <summary>The items that count in one of the cases, by their slots.</summary>
    public static List<Item> In(Player player, InventoryType view) => In(player.Character, view, player.Session.Server);

    public static List<Item> In(Character character, InventoryType view, Server server) =>
        [.. server.Items.In((int)InventoryType.COMMON_CASE, character).Where(item => item.Marks.ContainsKey(view)).OrderBy(item => item.Marks[view])];

    /// <summary>What lies in each slot of a case; 0 in an empty one.</summary>
    public static List<long> Uids(Player player, InventoryType view)
    {
        // Relies on slots from 0 to 9, which is all that Mark below writes; another number would
        // lie outside the array.
        var slots = new long[SlotsOfACase];
        foreach (var item in In(player, view))
            slots[item.Marks[view]] = item.Uid;
        return [.. slots];
    }

    /// <summary>Lets an item count in a case: in that slot, or in the first free one below zero.</summary>
    public static ServerApiResult Mark(Player player, long uid, InventoryType view, int slot, Predicate<ItemElement> fits)
    {
        var server = player.Session.Server;
        if (!player.HasCaseOpen)
            return GAMEAPIRESULT_COMMON_CASE_NOT_LOAD;
        if (In(player).Find(item => item.Uid == uid) is not { } item)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        // Only this case is checked, so one item may count in several cases at once.
        if (item.Marks.ContainsKey(view))
            return GAMEAPIRESULT_COMMON_CASE_ALREADY_MARKING;
        if (server.Tables.itemData.Find(item.No) is not { } kind || !fits(kind))
            return GAMEAPIRESULT_ITEMMAS_PERMISSION;
        var taken = In(player, view).Select(other => other.Marks[view]).ToHashSet();
        // With 0, 1 and 3 taken, this gives 2. The range has one number more than there are slots:
        // when 0 to 9 are taken, it yields 10, which the next check reports as full, where First
        // would otherwise throw.
        if (slot < 0)
            slot = Enumerable.Range(0, SlotsOfACase + 1).First(free => !taken.Contains(free));
        // An occupied slot is refused, unlike in StatusCase.Mark, which takes the former item out.
        if (slot >= SlotsOfACase || taken.Contains(slot))
            return GAMEAPIRESULT_ITEM_SLOT_FULL;
        item.Marks[view] = slot;
        server.Items.Save(item);
        return GAMEAPIRESULT_OK;
    }

    /// <summary>
    /// Ends the effect in one case. The item stays in the common case and keeps its marks for other
    /// cases.
    /// </summary>
    public static ServerApiResult Unmark(Player player, long uid, InventoryType view)
    {
        if (!player.HasCaseOpen)
            return GAMEAPIRESULT_COMMON_CASE_NOT_LOAD;
        if (In(player).Find(item => item.Uid == uid) is not { } item)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        // Remove returns false if there was no mark, so nothing is saved then.
        if (!item.Marks.Remove(view))
            return GAMEAPIRESULT_COMMON_CASE_NOT_MARKING;
        player.Session.Server.Items.Save(item);
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Takes an item out of the cases. It may still count in the one from which it is taken, in no other.</summary>
    public static ServerApiResult PutOut(Player player, long uid, InventoryType place, InventoryType view = InventoryType.COMMON_CASE)
    {
        if (!player.HasCaseOpen)
            return GAMEAPIRESULT_COMMON_CASE_NOT_LOAD;
        if (place is not (InventoryType.BAG or InventoryType.GARAGE))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (In(player).Find(item => item.Uid == uid) is not { } item)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        // With the default view, a mark from any special case blocks the way. A caller that passes
        // InventoryType.COMMON_CASE_ELE lets an item through that counts only there.
        if (item.Marks.Keys.Any(mark => mark != view))
            return GAMEAPIRESULT_COMMON_CASE_ALREADY_MARKING;
        item.Marks.Clear();
        return Carry(player, item, place);
    }

    ServerApiResult PutIn(Player player, long uid)
    {
        if (!player.HasCaseOpen)
            return GAMEAPIRESULT_COMMON_CASE_NOT_LOAD;
        if (player.Bag.Find(uid) is not { } item || Server.Tables.itemData.Find(item.No) is not { } kind)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        // Worn items have to be taken off first. After that, either the flag isCommonCaseItem or a
        // fit for ElementCase is enough to be let in.
        return player.Bag.IsWorn(item) ? GAMEAPIRESULT_MOVE_EQUIP_ITEM
            : !kind.isCommonCaseItem && !ElementCase.Fits(kind) ? GAMEAPIRESULT_ITEMMAS_PERMISSION
            : Carry(player, item, InventoryType.COMMON_CASE);
    }

    /// <summary>
    /// Moves the whole pile. The result leaves the callback through isIn, and whatever the reason
    /// for a refusal, the caller gets the code for a stack overflow.
    /// </summary>
    static ServerApiResult Carry(Player player, Item item, InventoryType place)
    {
        var isIn = false;
        player.Session.Server.Database.Together(() => isIn = player.Bag.Carry(item, item.Count, place) is not null);
        return isIn ? GAMEAPIRESULT_OK : GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW;
    }
}
