using static ItemElement;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// A case whose items take effect without being worn. Its items are marked, but stay in the bag or in the common case. While marked, they
/// can be neither worn nor used up.
/// </summary>
public sealed class StatusCase
{
    public static readonly StatusCase Runes = new(InventoryType.COMMON_CASE_CRY, "Crystal", NewItemSubKind.CRYSTALCASE_FRAME_EXPAND, kind => kind.isRuneFlg);
    public static readonly StatusCase Elements = new(InventoryType.COMMON_CASE_ELE, "Element", NewItemSubKind.ELEMENTCASE_FRAME_EXPAND, kind => kind.isAstra);
    public static readonly StatusCase Protections =
        new(InventoryType.COMMON_CASE_BADST_RES, "BadStatusResist", NewItemSubKind.BADSTATUS_RESIST_CASE_FRAME_EXPAND, kind => kind.badStatusResistCaseInFlg);

    readonly Predicate<ItemElement> _fits;

    internal StatusCase(InventoryType view, string name, NewItemSubKind expansion, Predicate<ItemElement> fits)
    {
        View = view;
        Size = new(name, expansion);
        _fits = fits;
    }

    public InventoryType View { get; }
    public CaseSize Size { get; }

    /// <summary>Returns one page of the list of items in this case.</summary>
    public T Page<T>(Player player, InventoryPageRequestAbstract request) where T : ItemPageResponsePacket, new()
    {
        var character = player.Character;
        var server = player.Session.Server;
        return ItemRecords.Page<T>(request, In(character, server), Size.Of(character, server), server);
    }

    /// <summary>Items in this case, ordered by slot.</summary>
    public List<Item> In(Character character, Server server) =>
        [.. server.Items.Marked(character).Where(item => item.Marks.ContainsKey(View)).OrderBy(item => item.Marks[View])];

    /// <summary>Unique IDs of the items in each slot; 0 for an empty slot.</summary>
    public List<long> Uids(Character character, Server server)
    {
        var uids = new long[CaseSize.MostPlaces];
        foreach (var item in In(character, server))
            uids[item.Marks[View]] = item.Uid;
        return [.. uids];
    }

    /// <summary>Puts an item into a slot of this case and takes out the former one. A negative slot means the first free one.</summary>
    public ServerApiResult Mark(Player player, long uid, int place)
    {
        var character = player.Character;
        var server = player.Session.Server;
        if (Find(player, uid) is not { } item || server.Tables.itemData.Find(item.No) is not { } kind)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        // Items in a case strengthen their owner as gear does, so they cannot be changed where changing gear is not allowed.
        if (!Equipping.MayChange(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (item.Marks.Count > 0)
            return GAMEAPIRESULT_COMMON_CASE_ALREADY_MARKING;
        if (player.Bag.IsWorn(item))
            return GAMEAPIRESULT_MOVE_EQUIP_ITEM;
        if (!_fits(kind))
            return GAMEAPIRESULT_ITEMMAS_PERMISSION;
        if (item.BoundTo != 0 && item.BoundTo != character.No)
            return GAMEAPIRESULT_INVALID_CHARACTER_TO_EQUIP;
        var others = In(character, server);
        var former = others.Find(other => other.Marks[View] == place);
        if (former is not null)
            others.Remove(former);
        var result = Size.Choose(character, server, kind.caseCapacitySize,
            others.ConvertAll(other => (other.Marks[View], server.Tables.itemData.Find(other.No)?.caseCapacitySize ?? 1)), ref place);
        if (result != GAMEAPIRESULT_OK)
            return result;
        server.Database.Transact(() =>
        {
            if (former?.Marks.Remove(View) is true)
                server.Items.Save(former);
            item.Marks[View] = place;
            server.Items.Save(item);
        });
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Takes an item out of this case.</summary>
    /// <param name="player">Owner of the item.</param>
    /// <param name="uid">Unique ID of the item.</param>
    /// <param name="to">Inventory to which the item is moved; null to leave it where it is.</param>
    public ServerApiResult Unmark(Player player, long uid, InventoryType? to = null)
    {
        var server = player.Session.Server;
        if (to is not (null or InventoryType.BAG or InventoryType.COMMON_CASE))
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        if (Find(player, uid) is not { } item)
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        if (!Equipping.MayChange(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        if (!item.Marks.ContainsKey(View))
            return GAMEAPIRESULT_COMMON_CASE_NOT_MARKING;
        return server.Database.TryTransact(() =>
        {
            item.Marks.Remove(View);
            server.Items.Save(item);
            return to is not { } place || (int)place == item.Place || player.Bag.Carry(item, item.Count, place) is not null;
        }) ? GAMEAPIRESULT_OK : player.Bag.Refusal;
    }

    static Item? Find(Player player, long uid) =>
        player.Session.Server.Items.Find(player.Character, uid) is { Place: (int)InventoryType.BAG or (int)InventoryType.COMMON_CASE } item ? item : null;
}
