using ItemRecord = InventoryListResponsePacket.Bag;
using static ServerApiResult;

namespace LocalServer;

/// <summary>
/// An improvement of a player's item, paid for with other items and gold. All such requests go through <see cref="Run"/>. It finds the item
/// and the materials, calls the request's own rule, and then either makes all changes or none.
/// </summary>
public sealed class Improvement
{
    readonly Player _player;
    readonly bool _isWorn;

    Improvement(Player player, Item item, ItemElement kind) => (_player, Item, Kind, _isWorn) = (player, item, kind, player.Bag.IsWorn(item));

    /// <summary>The item to improve. Its changes are saved if the rule succeeds.</summary>
    public Item Item { get; }
    public ItemElement Kind { get; }
    public Character Owner => _player.Character;

    /// <summary>Stacks that are used up. At first these are the ones that the player selected; the rule may change them.</summary>
    public List<(Item pile, int count)> Materials { get; } = [];

    public long Price { get; set; }

    /// <summary>New items that the player receives from the improvement, such as a stone that was taken out of gear.</summary>
    public List<(ItemElement kind, int count)> Gains { get; } = [];

    /// <summary>Items that are returned with their levels and experience, such as beads from the slots of gear.</summary>
    public List<Item> Returned { get; } = [];

    /// <summary>Body parts whose gear is taken off, because it does not fit together with the improved item.</summary>
    public List<EquipListResponsePacket.EquipParts> TakenOff { get; } = [];

    /// <summary>Whether the improvement changes the appearance of the character for other players.</summary>
    public bool ChangesLooks { get; set; }

    /// <param name="player">Player who improves the item.</param>
    /// <param name="uid">Unique ID of the item, which may be in the bag, the storage or the common case.</param>
    /// <param name="costs">Stacks with which the player pays. If one is missing, in use or locked, nothing happens.</param>
    /// <param name="rule">Changes the item and sets the price. If that is not possible, returns the reason.</param>
    /// <param name="reply">Creates the response. The player's new status is sent after it.</param>
    public static void Run(Player player, long uid, AmountStackInfo[]? costs, Func<Improvement, ServerApiResult> rule, Func<ServerApiResult, ResponsePacket> reply)
    {
        var result = Begin(player, uid, out var improvement);
        if (result == GAMEAPIRESULT_OK)
            result = Take(player, costs ?? [], improvement!.Materials, except: uid);
        if (result == GAMEAPIRESULT_OK)
            result = rule(improvement!);
        if (result == GAMEAPIRESULT_OK)
            result = improvement!.Finish();
        player.Session.Send(reply(result));
        if (result == GAMEAPIRESULT_OK)
            improvement!.Tell();
    }

    static ServerApiResult Begin(Player player, long uid, out Improvement? improvement)
    {
        improvement = null;
        var server = player.Session.Server;
        if (server.Items.Find(player.Character, uid) is not { Count: 1 } item || server.Tables.itemData.Find(item.No) is not { } kind
            || (InventoryType)item.Place is not (InventoryType.BAG or InventoryType.GARAGE or InventoryType.COMMON_CASE))
            return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
        if (item.Place == (int)InventoryType.COMMON_CASE && !player.HasCaseOpen)
            return GAMEAPIRESULT_COMMON_CASE_NOT_LOAD;
        if (item.BoundTo != 0 && item.BoundTo != player.Character.No)
            return GAMEAPIRESULT_INVALID_CHARACTER_TO_EQUIP;
        // In rooms where players may not change their gear, worn gear cannot be improved either.
        if (player.Bag.IsHeld(item) && !Equipping.MayChange(player))
            return GAMEAPIRESULT_INVAILD_STATE;
        improvement = new(player, item, kind);
        return GAMEAPIRESULT_OK;
    }

    /// <summary>Finds the stacks with which a player wants to pay, if they belong to the player and may be used up.</summary>
    /// <param name="player">Player who pays.</param>
    /// <param name="costs">Stacks and amounts that the player has selected.</param>
    /// <param name="piles">Receives the stacks.</param>
    /// <param name="except">Unique ID of an item that must not be among the stacks.</param>
    public static ServerApiResult Take(Player player, AmountStackInfo[] costs, List<(Item pile, int count)> piles, long except = 0)
    {
        foreach (var cost in costs)
        {
            if (cost.item_uid == except || piles.Exists(other => other.pile.Uid == cost.item_uid))
                return GAMEAPIRESULT_INVAILD_COSTITEM;
            if (player.Session.Server.Items.Find(player.Character, cost.item_uid) is not { Place: (int)InventoryType.BAG or (int)InventoryType.GARAGE } pile)
                return GAMEAPIRESULT_ITEM_NOTFOUND_UID;
            if (pile.IsLocked)
                return GAMEAPIRESULT_ITEM_LOCKED;
            if (player.Bag.IsInUse(pile))
                return GAMEAPIRESULT_MOVE_EQUIP_ITEM;
            if (cost.item_amount < 1 || cost.item_amount > pile.Count)
                return GAMEAPIRESULT_INVENTRY_STACK_TOO_LOW;
            piles.Add((pile, cost.item_amount));
        }
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult Finish()
    {
        if (_player.Character.Money < Price)
            return GAMEAPIRESULT_TOO_LOW_MONEY;
        var server = _player.Session.Server;
        return server.Database.TryTransact(() =>
        {
            server.Items.Save(Item);
            foreach (var item in Returned)
            {
                if (!_player.Bag.Restore(item))
                    return false;
            }
            if (_isWorn && ChangesLooks)
                Equipping.Refit(_player.Character, Item, server);
            TakenOff.ForEach(part => _player.Character.Worn.Remove(part));
            if (TakenOff.Count > 0)
                server.Characters.Save(_player.Character);
            return _player.Bag.Trade(Materials, Gains, Price) is not null;
        }) ? GAMEAPIRESULT_OK : _player.Bag.Refusal;
    }

    void Tell()
    {
        if (_isWorn && ChangesLooks || TakenOff.Count > 0)
            Equipping.Show(_player);
        else
            _player.ShowStatus();
        foreach (var no in Materials.Select(material => material.pile.No).Distinct())
            Quests.CountItem(_player, no);
        Deeds.Note(_player, AchieveType.EquipUpgrade, Item.No);
    }

    // Methods with which the rules of single improvements use up materials.

    /// <summary>
    /// Uses up a number of items from any free stacks. Returns false if there are too few. Locked, used and upgraded items do not count.
    /// </summary>
    public bool Use(int itemNo, int count)
    {
        var piles = _player.Bag.Free(itemNo).FindAll(pile => pile.Uid != Item.Uid && !Materials.Exists(material => material.pile.Uid == pile.Uid));
        if (piles.Sum(pile => pile.Count) < count)
            return false;
        Materials.AddRange(Bag.Choose(piles, count));
        return true;
    }

    /// <summary>Uses up the payment that the player chose: a number of stones, or a single special item for gear of this level.</summary>
    public ServerApiResult Pay(int itemNo, ItemElement.NewItemSubKind tool, int stoneNo, int stones)
    {
        if (_player.Session.Server.Tables.itemData.Find(itemNo) is not { } kind)
            return GAMEAPIRESULT_INVAILD_COSTITEM;
        var isTool = kind is { isWeapon: false, isArmor: false } && kind.itemsubKind == tool && Equip.EquipUpgradeUtil.ServesLevel(kind, Kind);
        return itemNo != stoneNo && !isTool ? GAMEAPIRESULT_INVAILD_COSTITEM
            : Use(itemNo, itemNo == stoneNo ? stones : 1) ? GAMEAPIRESULT_OK
            : GAMEAPIRESULT_TOO_LOW_COSTITEM;
    }

    /// <summary>
    /// Uses up the selected materials one by one, until the item can gain no more experience. The player keeps the remaining ones.
    /// </summary>
    /// <param name="room">Experience that the item can still gain.</param>
    /// <param name="isMaterial">Whether an item is suitable as material.</param>
    /// <param name="worthOf">Experience from one piece of a material.</param>
    /// <param name="gained">Receives the total experience.</param>
    public ServerApiResult Feed(long room, Predicate<ItemRecord> isMaterial, Func<ItemRecord, long> worthOf, out long gained)
    {
        gained = 0;
        for (var i = 0; i < Materials.Count; i++)
        {
            var (pile, count) = Materials[i];
            var material = ItemRecords.Of(pile, _player.Session.Server);
            if (!isMaterial(material))
                return GAMEAPIRESULT_INVAILD_COSTITEM;
            var worth = worthOf(material);
            var used = (int)Math.Clamp((room - gained + worth - 1) / worth, 0, count);
            Materials[i] = (pile, used);
            gained += worth * used;
        }
        return gained == 0 ? GAMEAPIRESULT_TOO_LOW_COSTITEM : GAMEAPIRESULT_OK;
    }

    // Methods with which the rules of single improvements check conditions and the materials of recipes.

    /// <summary>Whether the player has reached the level at which this improvement becomes available.</summary>
    public bool IsReleased(Func<ConstData, int> level) => _player.Character.Level >= level(_player.Session.Server.Tables.constData);

    /// <summary>
    /// Uses exactly the materials of a recipe from the stacks that the player selected; returns false if there are too few.
    /// </summary>
    /// <param name="rows">Item, amount and minimum upgrade level for each material.</param>
    public bool Spend(IEnumerable<(int itemNo, int count, int level)> rows)
    {
        var server = _player.Session.Server;
        var spent = new List<(Item pile, int count)>();
        foreach (var (itemNo, count, level) in rows)
        {
            if (server.Tables.itemData.Find(itemNo) is not { } wanted)
                return false;
            var need = count;
            for (var i = 0; i < Materials.Count && need > 0; i++)
            {
                var (pile, rest) = Materials[i];
                if (rest < 1 || !RecipeUtil.IsMaterial(ItemRecords.Of(pile, server), wanted, level))
                    continue;
                var part = Math.Min(rest, need);
                Materials[i] = (pile, rest - part);
                spent.Add((pile, part));
                need -= part;
            }
            if (need > 0)
                return false;
        }
        Materials.Clear();
        Materials.AddRange(spent);
        return true;
    }
}
